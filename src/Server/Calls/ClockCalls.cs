using System.Text.Json.Nodes;

namespace Vantor.Server;

internal static class ClockCalls
{
    public static JsonObject GetServerTime(Player player, IReadOnlyDictionary<string, string> fields, DateTime now) => new()
    {
        ["serverTime"] = GameServer.Milliseconds(now),
        ["requestTime"] = fields.GetValueOrDefault("requestTime"),
    };
}
