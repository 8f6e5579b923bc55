using System.Text.Json.Nodes;

namespace Vantor.Server;

/// <summary>The server doesn't do what a call asks for. The error is one of the texts that the game knows.</summary>
internal sealed class RefusedException(string error, string message) : Exception(message)
{
    /// <summary>A batch holds what no honest game does.</summary>
    public static RefusedException InvalidActions(string message) => new("INVALID_ACTIONS", message);

    public JsonObject ToReply() =>
        new()
        {
            ["success"] = 0,
            ["error"] = error,
            ["message"] = Message,
        };
}
