using System.Text.Json.Nodes;

namespace Vantor.Server;

internal static class ClockCalls
{
    public static JsonObject GetServerTime(Player player, CallFields fields, DateTime now) =>
        new() { ["serverTime"] = GameServer.Milliseconds(now), ["requestTime"] = fields.Get("requestTime") };
}
