using System.Reflection;
using System.Text.Encodings.Web;
using System.Text.Json;
using System.Text.Json.Serialization.Metadata;

namespace Vantor;

/// <summary>An action as the game server reads it: the name of its type, and its public fields.</summary>
public readonly struct ActionRequestPayload(IAction action)
{
    private static readonly JsonSerializerOptions FieldsOnly = new()
    {
        IncludeFields = true,
        Encoder = JavaScriptEncoder.UnsafeRelaxedJsonEscaping,
        TypeInfoResolver = new DefaultJsonTypeInfoResolver { Modifiers = { RemoveProperties } },
    };

    public readonly string name = action.GetType().Name;

    /// <summary>Its type is <c>object</c> because only then the fields of the action's own class are written.</summary>
    public readonly object data = action;

    public readonly bool requiresResponse = action is IBackendAction { requiresResponse: true };

    public static string Write(IEnumerable<IAction> actions) =>
        JsonSerializer.Serialize(actions.Select(static action => new ActionRequestPayload(action)), FieldsOnly);

    private static void RemoveProperties(JsonTypeInfo type)
    {
        for (var i = type.Properties.Count - 1; i >= 0; i--)
            if (type.Properties[i].AttributeProvider is not FieldInfo)
                type.Properties.RemoveAt(i);
    }
}
