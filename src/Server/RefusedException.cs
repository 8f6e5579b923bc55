using System.Text.Json.Nodes;

namespace Vantor.Server;

/// <summary>The server doesn't do what a call asks for. The error is one of the texts that the game knows.</summary>
internal sealed class RefusedException(string error, string message) : Exception(message)
{
    /// <summary>A batch holds what no honest game does.</summary>
    public static RefusedException InvalidActions(string message) => new("INVALID_ACTIONS", message);

    /// <summary>A field of the call can't be used as it is.</summary>
    public static RefusedException MalformedData(string message) => new("MALFORMED_DATA", message);

    /// <summary>The call names something that doesn't exist.</summary>
    public static RefusedException NotFound(string message) => new("DOCUMENT_NOT_FOUND", message);

    /// <summary>The game sends again later, and tells the player.</summary>
    public static RefusedException DiskFull() =>
        new(BackendErrorTexts.TextOf(BackendResponseError.CouchbaseException), BackendErrorTexts.DiskFull);

    public JsonObject ToReply() =>
        new()
        {
            ["success"] = 0,
            ["error"] = error,
            ["message"] = Message,
        };
}
