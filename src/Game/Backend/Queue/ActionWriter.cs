/*
 * Turns a batch of actions into one JSON array, each element holding a type name, the action's
 * public fields and whether a response is wanted. No actions give "[]".
 */
using System.Reflection;
using System.Text.Encodings.Web;
using System.Text.Json;
using System.Text.Json.Serialization.Metadata;

namespace Vantor;

/// <summary>Writes actions as the game server reads them: the name of their type and their public fields.</summary>
public static class ActionWriter
{
    private static readonly JsonSerializerOptions FieldsOnly = new()
    {
        IncludeFields = true,
        Encoder = JavaScriptEncoder.UnsafeRelaxedJsonEscaping,
        TypeInfoResolver = new DefaultJsonTypeInfoResolver { Modifiers = { RemoveProperties } },
    };

    public static string Write(IEnumerable<IAction> actions) => "[" + string.Join(",", actions.Select(Write)) + "]";

    public static bool WantsResponse(IAction action) => action is IBackendAction { requiresResponse: true };

    /// <summary>
    /// The runtime type is passed because serializing as IAction would leave out the fields of the
    /// action's own class.
    /// </summary>
    private static string Write(IAction action) =>
        $"{{\"name\":\"{action.GetType().Name}\",\"data\":{JsonSerializer.Serialize(action, action.GetType(), FieldsOnly)},"
        + $"\"requiresResponse\":{(WantsResponse(action) ? "true" : "false")}}}";

    private static void RemoveProperties(JsonTypeInfo type)
    {
        // Runs backwards, so that a removal doesn't shift the entries still to be checked.
        for (var i = type.Properties.Count - 1; i >= 0; i--)
            if (type.Properties[i].AttributeProvider is not FieldInfo)
                type.Properties.RemoveAt(i);
    }
}
