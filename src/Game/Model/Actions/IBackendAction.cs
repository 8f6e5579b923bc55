using System.Text.Json;

namespace Vantor;

/// <summary>An action that may want to know what the game server makes of it.</summary>
public interface IBackendAction : IAction
{
    /// <summary>The queue sends itself at once and hands over the server's answer.</summary>
    bool requiresResponse { get; }

    void HandleRemoteResponse(JsonElement response);
}
