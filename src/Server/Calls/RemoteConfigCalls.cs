using System.Text.Json.Nodes;

namespace Vantor.Server;

internal sealed class RemoteConfigCalls : IServerFeature
{
    public void Register(FeatureRegistry server) =>
        server.Calls.AddOpen(ServerRemoteConfig.ServiceCall, (fields, now) => GetRemoteConfig(server.Settings.Content));

    /// <summary>The file is read at each call, so that it can be changed while the server runs.</summary>
    private static JsonObject GetRemoteConfig(string contentFolder)
    {
        var file = Path.Combine(contentFolder, "remote-config.json");
        return new JsonObject { ["parameters"] = File.Exists(file) ? JsonNode.Parse(File.ReadAllText(file)) : new JsonObject() };
    }
}
