using System.Text.Json.Nodes;
using Tessaro.Core;

namespace Vantor.Server;

internal sealed class ClockCalls : IServerFeature
{
    public void Register(FeatureRegistry server) => server.Calls.Add("service/getServerTime", GetServerTime);

    private static JsonObject GetServerTime(Player player, CallFields fields, DateTime now) =>
        new() { ["serverTime"] = now.ToUnixMilliseconds(), ["requestTime"] = fields.Get("requestTime") };
}
