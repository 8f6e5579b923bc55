using System.Text.Json.Nodes;

namespace Vantor.Server;

internal sealed class RemoteConfigCalls(string contentFolder)
{
    /// <summary>The file is read at each call, so that it can be changed while the server runs.</summary>
    public JsonObject GetRemoteConfig(CallFields fields, DateTime now)
    {
        var file = Path.Combine(contentFolder, "remote-config.json");
        return new JsonObject { ["parameters"] = File.Exists(file) ? JsonNode.Parse(File.ReadAllText(file)) : new JsonObject() };
    }
}
