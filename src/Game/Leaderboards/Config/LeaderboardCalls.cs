using System.Globalization;
using System.Text.Json;
using Tessaro.Engine;

namespace Vantor;

/// <summary>Asks the server for a leaderboard's tiers and prizes.</summary>
public static class LeaderboardCalls
{
    public const string GET_LEADERBOARD_CONFIG_DATA_CALL = "leaderboard/getTiersConfig";
    public const string GET_LEADERBOARD_REWARDS_DATA_CALL = "leaderboard/getLeaderboardRewards";
    public const string GET_TIER_COUNT_CALL = "leaderboard/getTierCount";
    public const string GET_LEADERBOARD_CALL = "leaderboard/getLeaderboard";
    public const string GET_END_OF_EVENT_RESULT_CALL = "leaderboard/getEndOfEventLeaderboardResult";

    /// <summary>The tiers first, then their prizes. A failure is logged.</summary>
    /// <param name="asker">Once it has ended, nothing more is asked or answered.</param>
    /// <param name="onError">Gets the tiers without prizes, or null if even they didn't come.</param>
    public static void FetchLeaderboardConfig(
        this BackendManager backend,
        Lifetime asker,
        string? tierConfigId,
        long rewardConfigId,
        Action<LeaderboardConfig> onReady,
        Action<LeaderboardConfig?> onError,
        string tiersError = "Error trying to Fetch Rewarded Leaderboard Config"
    )
    {
        backend.Ask(
            asker,
            GET_LEADERBOARD_CONFIG_DATA_CALL,
            new() { ["leaderboardTierId"] = tierConfigId ?? "" },
            reply => FetchPrizes(new LeaderboardConfig(reply)),
            tiersError,
            () => onError(null)
        );

        void FetchPrizes(LeaderboardConfig config) =>
            backend.Ask(
                asker,
                GET_LEADERBOARD_REWARDS_DATA_CALL,
                new() { ["leaderboardRewardId"] = rewardConfigId.ToString(CultureInfo.InvariantCulture) },
                reply =>
                {
                    config.AddTierRewardsInfo(reply);
                    onReady(config);
                },
                "Error trying to Fetch Rewarded Leaderboard Rewards Config",
                () => onError(config)
            );
    }

    /// <param name="failure">Logged with the server's message.</param>
    internal static void Ask(
        this BackendManager backend,
        Lifetime asker,
        string path,
        Dictionary<string, string> fields,
        Action<JsonElement> onReply,
        string failure,
        Action onError
    ) => asker.Call(backend, path, fields, onReply.Invoke, (_, message) =>
        {
            Log.Error($"{failure}: {message}");
            onError();
        });
}
