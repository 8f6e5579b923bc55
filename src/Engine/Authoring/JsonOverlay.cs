using System.Text.Json;
using System.Text.Json.Serialization;

namespace Tessaro.Engine;

/// <summary>
/// Changes some values of an authored record by a JSON object that names them. The JSON comes from a server, so it reaches
/// only what a data file could set, and of that only plain values: texts, numbers, switches, lists and records of them.
/// </summary>
public static class JsonOverlay
{
    private static readonly JsonSerializerOptions Options = new()
    {
        IncludeFields = true,
        Converters = { new JsonStringEnumConverter() },
    };

    /// <summary>Names may have a leading underscore. Unknown ones are skipped: they may be meant for a newer game.</summary>
    /// <exception cref="JsonException">It is no JSON object, or a value doesn't fit. The record is unchanged then.</exception>
    public static void Apply(object record, string json)
    {
        using var document = JsonDocument.Parse(json);
        var changes = new List<Action>();
        try
        {
            Collect(record, document.RootElement, changes);
        }
        catch (InvalidOperationException exception) // for a name with half an emoji in it
        {
            throw new JsonException(exception.Message, exception);
        }

        changes.ForEach(change => change());
    }

    /// <summary>The record's plain values, in the form that <see cref="Apply"/> reads.</summary>
    public static string Write(object record) =>
        JsonSerializer.Serialize(
            AuthoredClass
                .Of(record.GetType())
                .Members.Where(member => IsPlain(member.Type))
                .ToDictionary(member => member.Name, member => member.Get(record)),
            Options
        );

    private static void Collect(object record, JsonElement values, List<Action> changes)
    {
        if (values.ValueKind != JsonValueKind.Object)
            throw new JsonException($"The values of {record.GetType().Name} must be a JSON object.");

        foreach (var given in values.EnumerateObject())
        {
            if (AuthoredClass.Of(record.GetType()).Find(AuthoredMember.NameInFiles(given.Name)) is not { } member)
                continue;

            if (IsPlain(member.Type))
            {
                var value = given.Value.Deserialize(member.Type, Options);
                if (value is null && !member.AllowsNull)
                    throw new JsonException($"\"{given.Name}\" can't be null.");

                changes.Add(() => member.Set(record, value));
            }
            else if (member.Get(record) is { } inner and not (DataAsset or Component)) // others share those
            {
                Collect(inner, given.Value, changes);
            }
        }
    }

    private static bool IsPlain(Type type) =>
        type.IsValueType || type == typeof(string) || (AuthoredMember.EntryTypeOf(type) is { } entry && IsPlain(entry));
}
