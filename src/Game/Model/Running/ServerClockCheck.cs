using System.Globalization;
using System.Text.Json;
using Tessaro.Core;
using Tessaro.Engine;

namespace Vantor;

/// <summary>
/// Notices when the device's clock is changed while the game runs: the difference to the server's clock then jumps. Until a
/// check is over, the times of server replies don't correct the game's clock.
/// </summary>
public sealed class ServerClockCheck(IBackendManager backendManager)
{
    internal const string GET_SERVERTIME_SERVICE_CALL = "service/getServerTime";

    private const double LongestRoundTripSeconds = 60;
    private const double SuspiciousDriftMinutes = 1;
    private const double LongestDriftMinutes = 2;

    private long? knownDelta;

    /// <param name="onEnded">told whether the clocks are out of sync</param>
    public void Run(Action<bool> onEnded)
    {
        backendManager.MakeServiceCallAsync(
            GET_SERVERTIME_SERVICE_CALL,
            MakeFields(),
            reply => End(IsOutOfSync(reply)),
            (_, _) => End(false)
        );

        void End(bool isOutOfSync)
        {
            backendManager.allowServerTimeUpdates = true;
            onEnded(isOutOfSync);
        }
    }

    internal static Dictionary<string, string> MakeFields() =>
        new() { ["requestTime"] = Now().ToString(CultureInfo.InvariantCulture) };

    private static long Now() => DeviceTime.UtcNow.ToUnixMilliseconds();

    private bool IsOutOfSync(JsonElement reply)
    {
        if (!IsSuccess(reply) || !reply.TryGetNatural(out var serverTime, "serverTime"))
            return false;

        var now = Now();
        var requestTime = ReadRequestTime(reply);
        var roundTrip = requestTime is { } sent ? Math.Round(Math.Abs(now - sent) / 1000.0, 2) : -1;
        if (roundTrip >= LongestRoundTripSeconds)
        {
            Log.Error(
                $"Device Clock discrepency: Request Time Exceeded 60 seconds, [{requestTime}]s :: will skip validation of this request"
            );
            return false;
        }

        var delta = serverTime - now;
        var drift = Math.Round(Math.Abs(delta - (knownDelta ?? delta)) / 60_000.0, 4);
        var isOutOfSync = drift >= LongestDriftMinutes;
        if (isOutOfSync)
            Report("Exceeded 2 minutes", "will force out of sync", " ::");
        else if (drift >= SuspiciousDriftMinutes)
            Report("Exceeded 1 minute", "will still allow continuation", "::");

        knownDelta = isOutOfSync ? null : delta;
        return isOutOfSync;

        void Report(string what, string consequence, string separator) =>
            Log.Error(
                $"Device Clock discrepency: {what}, [{drift}] minutes :: {consequence} :: Device Time [{now}] UTC :: "
                    + $"Server Time [{serverTime}] UTC :: Request Time [{requestTime}] UTC{separator} Request Delta [{roundTrip}] seconds"
            );
    }

    /// <summary>The server answers with 1, as everywhere, or with true.</summary>
    private static bool IsSuccess(JsonElement reply) =>
        (reply.TryGetBool(out var success, "success") && success) || (reply.TryGetNatural(out var one, "success") && one == 1);

    private static long? ReadRequestTime(JsonElement reply) =>
        reply.TryGetString(out var text, "requestTime") && long.TryParse(text, CultureInfo.InvariantCulture, out var time)
            ? time
            : null;
}
