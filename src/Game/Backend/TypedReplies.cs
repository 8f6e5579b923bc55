using System.Diagnostics.CodeAnalysis;
using System.Text.Json;

namespace Vantor;

/// <summary>Reads replies into records, so that one of another form is noticed in one place.</summary>
public static class TypedReplies
{
    private static readonly JsonSerializerOptions Strict = new()
    {
        RespectNullableAnnotations = true,
        RespectRequiredConstructorParameters = true,
    };

    /// <returns>False if the data lack something that the record needs, or hold it in another type.</returns>
    public static bool TryRead<T>(this JsonElement data, [NotNullWhen(true)] out T? result)
    {
        try
        {
            result = data.Deserialize<T>(Strict);
        }
        catch (JsonException)
        {
            result = default;
        }

        return result is not null;
    }
}
