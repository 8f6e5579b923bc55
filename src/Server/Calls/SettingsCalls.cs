using System.Text.Json.Nodes;

namespace Vantor.Server;

internal sealed class SettingsCalls : IServerFeature
{
    public const string Path = "service/getGameSettings";

    /// <summary>Games keep the highest that they have heard of.</summary>
    private const string AssetVersion = "1.0.0";

    public void Register(FeatureRegistry server) => server.Calls.AddOpen(Path, (fields, now) => GetGameSettings(server.Content));

    private static JsonObject GetGameSettings(ContentLibrary content)
    {
        var reply = (content.ReadSettings()["gameSettings"]?.DeepClone() ?? new JsonObject()).AsObject();
        reply["dataVersion"] = content.Version;
        reply["assetBundleVersion"] = AssetVersion;
        return reply;
    }
}
