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

    public override string ToString() => string.Join('&', values.OrderBy(field => field.Key, StringComparer.Ordinal));
}
