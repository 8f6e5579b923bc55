using System.Globalization;
using System.Numerics;
using System.Text.Json;
using Tessaro.Core;
using Tessaro.Engine;

namespace Vantor;

/// <summary>
/// What the game server sets at every start. A value of another kind than expected counts as absent. What is absent stays as
/// an earlier start of the same run has left it, except where a property says otherwise.
/// </summary>
public sealed class GameSettings
{
    public string dataVersion { get; private set; } = "-1";

    public string assetBundleVersion { get; private set; } = "-1";

    /// <summary>Seconds between two batches; null for the game's own. Not kept from an earlier start, like the next four.</summary>
    public float? saveFrequency { get; private set; }

    public int? maxActionsPerSave { get; private set; }

    public bool logOutOfSyncs { get; private set; }

    /// <summary>Errors without a meaning of their own are only logged.</summary>
    public bool bypassUnhandledErrors { get; private set; }

    public bool leaderboardEnabled { get; private set; }

    public long mainOfflineAdMultiplier { get; private set; }

    public long mainMaxIdleTime { get; private set; }

    public long eventOfflineAdMultiplier { get; private set; }

    public long eventMaxIdleTime { get; private set; }

    public bool overrideSetAdvertiserTracking { get; private set; }

    public bool attEnabled { get; private set; }

    public long attWaitTime { get; private set; }

    public bool attAutoRequest { get; private set; }

    public bool attRequestAttributionCallback { get; private set; }

    /// <summary>Takes over a reply of the server and sets the client up by it.</summary>
    /// <param name="onError">called with what the reply lacks; the rest of it isn't read then</param>
    /// <returns>Whether the game can start with it.</returns>
    public bool Read(JsonElement reply, BackendManager client, OnServiceCallError onError)
    {
        if (!reply.TryGetString(out var data, "dataVersion"))
            return Lacks("dataVersion");

        dataVersion = data;
        if (!reply.TryGetString(out var bundles, "assetBundleVersion"))
            return Lacks("assetBundleVersion");

        assetBundleVersion = bundles;
        ReadQueue(reply);
        ReadLine(reply, client);
        ReadPolicy(reply);
        ReadAds(reply);
        ReadTracking(reply);
        bypassUnhandledErrors = reply.TryGetBool(out var bypass, "bypassUnhandledErrors") && bypass;
        leaderboardEnabled = Flag(reply, "leaderboardEnabled", leaderboardEnabled);
        client.SetRewardedLeaderboardHidden(Flag(reply, "hideLeaderboard", client.isRewardedLeaderboardHidden));
        client.UpdateDataVersion(dataVersion);
        client.SetLeaderboardEnabled(leaderboardEnabled);
        return true;

        bool Lacks(string key)
        {
            onError(BackendResponseError.MalformedData, $"Failed to get: {key}");
            return false;
        }
    }

    public void Apply(BackendActionManager queue)
    {
        if (saveFrequency is { } seconds)
            queue.SetVerifyInterval(seconds);
        if (maxActionsPerSave is { } length)
            queue.SetMaxQueueLength(length);
        queue.SetLogToTrackwellFlag(logOutOfSyncs);
    }

    private static bool Flag(JsonElement reply, string key, bool otherwise) =>
        reply.TryGetBool(out var value, key) ? value : otherwise;

    private static long Number(JsonElement reply, string key, long otherwise) =>
        reply.TryGetNatural(out var value, key) ? value : otherwise;

    /// <summary>A number that comes as a text. With an endless time the game would never save or call again.</summary>
    private static T? Parse<T>(JsonElement reply, string key, T least)
        where T : struct, INumber<T>
    {
        if (!reply.TryGetString(out var text, key) || text.Length == 0)
            return null;
        if (T.TryParse(text, CultureInfo.InvariantCulture, out var number) && number >= least && T.IsFinite(number))
            return number;

        Log.Error($"The game setting \"{key}\" is \"{text}\", which can't be used: it isn't changed.");
        return null;
    }

    private static void ReadLine(JsonElement reply, BackendManager client)
    {
        if (Parse(reply, "timeoutInterval", 0f) is { } timeout)
            client.UpdateTimeoutInterval(timeout);
        if (Parse(reply, "maxRetries", 0) is { } retries)
            client.UpdateMaxRetries(retries);
        if (Parse(reply, "secondsBetweenRetries", 0f) is { } pause)
            client.UpdateSecondsBetweenRetries(pause);
    }

    /// <summary>A player who agreed during this run, before the version was known, has agreed to this version.</summary>
    private static void ReadPolicy(JsonElement reply)
    {
        if (!reply.TryGetNatural(out var version, "policyVersion") || version is < int.MinValue or > int.MaxValue)
            return;

        TOSConsentHelper.SetLatestPublishedPolicyVersion((int)version);
        if (TOSConsentHelper.ConsentedToTOSThisBoot)
            TOSConsentHelper.ConsentToPolicyVersion((int)version);
    }

    private void ReadQueue(JsonElement reply)
    {
        saveFrequency = Parse(reply, "saveFrequency", 0f);
        maxActionsPerSave = Parse(reply, "maxActionsPerSave", int.MinValue);
        logOutOfSyncs = Flag(reply, "logOutOfSyncs", false);
    }

    private void ReadAds(JsonElement reply)
    {
        mainOfflineAdMultiplier = Number(reply, "mainOfflineAdMultiplier", mainOfflineAdMultiplier);
        mainMaxIdleTime = Number(reply, "mainMaxIdleTime", mainMaxIdleTime);
        eventOfflineAdMultiplier = Number(reply, "eventOfflineAdMultiplier", eventOfflineAdMultiplier);
        eventMaxIdleTime = Number(reply, "eventMaxIdleTime", eventMaxIdleTime);
    }

    private void ReadTracking(JsonElement reply)
    {
        overrideSetAdvertiserTracking = Flag(reply, "allowSetAdvertiserTracking", overrideSetAdvertiserTracking);
        attEnabled = Flag(reply, "attEnabled", attEnabled);
        attWaitTime = Number(reply, "attWaitTime", attWaitTime);
        attAutoRequest = Flag(reply, "attAutoRequest", attAutoRequest);
        attRequestAttributionCallback = Flag(reply, "attRequestAttributionCallback", attRequestAttributionCallback);
    }
}
