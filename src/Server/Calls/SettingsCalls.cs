using System.Text.Json.Nodes;

namespace Vantor.Server;

internal static class SettingsCalls
{
    private const string DataVersion = "1";

    public static JsonObject GetGameSettings(Player player, IReadOnlyDictionary<string, string> fields, DateTime now) => new()
    {
        ["dataVersion"] = DataVersion,
        ["assetBundleVersion"] = DataVersion,
        ["saveFrequency"] = "5",
        ["mainOfflineAdMultiplier"] = 2,
        ["mainMaxIdleTime"] = 43200,
        ["eventOfflineAdMultiplier"] = 2,
        ["eventMaxIdleTime"] = 43200,
    };
}
