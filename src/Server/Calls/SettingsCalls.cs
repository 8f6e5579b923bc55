using System.Text.Json.Nodes;

namespace Vantor.Server;

internal sealed class SettingsCalls(ContentLibrary content)
{
    private const string DataVersion = "1";

    public JsonObject GetGameSettings(Player player, CallFields fields, DateTime now)
    {
        var reply = (content.ReadSettings()["gameSettings"]?.DeepClone() ?? new JsonObject()).AsObject();
        reply["dataVersion"] = DataVersion;
        reply["assetBundleVersion"] = DataVersion;
        reply["saveFrequency"] = "5";
        return reply;
    }
}
