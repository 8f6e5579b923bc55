using System.Text.Json;
using Tessaro.Core;

namespace Vantor;

/// <summary>How the player does in the events' leaderboards, as the sign-in reply tells it.</summary>
public sealed partial class VantorUserData
{
    public string? UserLeaderboardEventName { get; private set; }

    public string? UserLeaderboardStatisticName { get; private set; }

    public int UserLeaderboardVersion { get; private set; }

    public string? leaderboardStatisticName { get; private set; }

    public string? UserRewardedLeaderboardCurrentTier { get; private set; }

    public string? UserRewardedLeaderboardNextTier { get; private set; }

    public long UserRewardedLeaderboardCurrentRank { get; private set; }

    public string? UserLeaderboardTierConfigID { get; private set; }

    public long UserLeaderboardRewardConfigID { get; private set; }

    public string? UserLeaderboardDataVersion { get; private set; }

    public string? UserLeaderboardMissedTierConfigID { get; private set; }

    public long UserLeaderboardMissedRewardConfigID { get; private set; }

    public string? UserLeaderboardMissedDataVersion { get; private set; }

    public long UserLeaderboardEndEventDate { get; private set; }

    public long UserLeaderboardProcessTime { get; private set; }

    public IReadOnlyList<TierHistoryEntry> TierHistory { get; private set; } = [];

    /// <summary>The server has named the tiers and prizes of a leaderboard that the player took part in.</summary>
    public bool HasCurrentLeaderboard =>
        !string.IsNullOrEmpty(UserLeaderboardTierConfigID) && UserLeaderboardRewardConfigID != -1;

    /// <summary>The same for one whose final standings are no longer shown.</summary>
    public bool HasMissedLeaderboard =>
        !string.IsNullOrEmpty(UserLeaderboardMissedTierConfigID) && UserLeaderboardMissedRewardConfigID != -1;

    /// <summary>The server does the same when the prizes are collected, but tells of it only at the next sign-in.</summary>
    public void MoveToNextTier()
    {
        if (!string.IsNullOrEmpty(UserRewardedLeaderboardNextTier))
            UserRewardedLeaderboardCurrentTier = UserRewardedLeaderboardNextTier;
    }

    /// <summary>The reward of the last leaderboard has been collected.</summary>
    public void RewardedLeaderboardCollected()
    {
        UserLeaderboardEndEventDate = 0;
        UserRewardedLeaderboardNextTier = "";
    }

    /// <summary>Takes over everything, so that nothing is left of the last sign-in; what the reply lacks becomes empty.</summary>
    private void ReadLeaderboard(JsonElement reply)
    {
        var user = At(reply, "user");
        var backend = At(user, "playfabData");
        UserLeaderboardEventName = Text(backend, "eventName");
        UserLeaderboardStatisticName = Text(backend, "statisticName");
        UserLeaderboardVersion = backend.TryGetNatural(out var version, "leaderboardVersion") ? (int)version : -1;
        leaderboardStatisticName = Text(At(reply, "playfabMetaData"), "leaderboardStatisticName");

        var standing = At(user, "leaderboardData");
        UserRewardedLeaderboardCurrentTier = Text(standing, "currentTier");
        UserRewardedLeaderboardNextTier = Text(standing, "nextTier");
        UserRewardedLeaderboardCurrentRank = Number(standing, "currentRank");
        UserLeaderboardTierConfigID = Text(standing, "currentLeaderboardTierId");
        UserLeaderboardRewardConfigID = Number(standing, "currentLeaderboardRewardId");
        UserLeaderboardDataVersion = Text(standing, "dataVersion");
        UserLeaderboardMissedTierConfigID = Text(standing, "missedLeaderboardTierId");
        UserLeaderboardMissedRewardConfigID = Number(standing, "missedLeaderboardRewardId");
        UserLeaderboardMissedDataVersion = Text(standing, "missedDataVersion");
        UserLeaderboardEndEventDate = Number(standing, "eventEndDate");
        UserLeaderboardProcessTime = Number(standing, "globalLeaderboardProcessTime");
        TierHistory = standing.TryGetArray(out var history, "tierHistory")
            ? history.ConvertAll(entry => new TierHistoryEntry(Text(entry, "tier"), Number(entry, "rank")))
            : [];
    }

    private static JsonElement At(JsonElement data, string key) =>
        data.ValueKind == JsonValueKind.Object && data.TryGetProperty(key, out var value) ? value : default;

    private static string? Text(JsonElement data, string key) => data.TryGetString(out var value, key) ? value : null;

    private static long Number(JsonElement data, string key) => data.TryGetNatural(out var value, key) ? value : 0;
}
