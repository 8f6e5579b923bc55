using System.Text.Json.Nodes;

namespace Vantor.Server;

internal sealed class SettingsCalls(ContentLibrary content)
{
    /// <summary>Games keep the highest that they have heard of.</summary>
    private const string AssetVersion = "1.0.0";

    public JsonObject GetGameSettings(CallFields fields, DateTime now)
    {
        var reply = (content.ReadSettings()["gameSettings"]?.DeepClone() ?? new JsonObject()).AsObject();
        reply["dataVersion"] = content.Version;
        reply["assetBundleVersion"] = AssetVersion;
        reply["saveFrequency"] = "5";
        return reply;
    }
}
