using System.Globalization;

namespace Vantor.Server;

/// <summary>What a call brings along.</summary>
internal sealed class CallFields(IReadOnlyDictionary<string, string> values)
{
    /// <exception cref="RefusedException">The call lacks the field.</exception>
    public string this[string name] =>
        values.TryGetValue(name, out var value)
            ? value
            : throw new RefusedException("MISSING_PARAMETERS", $"The call has no '{name}'");

    public string Get(string name, string otherwise = "") => values.GetValueOrDefault(name, otherwise);

    /// <returns>Null where the field is missing or no whole number from 0 on.</returns>
    public int? Number(string name) =>
        int.TryParse(Get(name), NumberStyles.None, CultureInfo.InvariantCulture, out var number) ? number : null;

    /// <summary>The field's number, kept between 0 and the most; 0 where it is none.</summary>
    public int Number(string name, int most) => Math.Min(Number(name) ?? 0, most);

    public override string ToString() => string.Join('&', values.OrderBy(field => field.Key, StringComparer.Ordinal));
}
