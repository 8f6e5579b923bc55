using System.Globalization;
using System.Text.Json;
using Tessaro.Core;
using Tessaro.Engine;

namespace Vantor;

/// <summary>Fetches the standings of the player's tier from the game server.</summary>
public sealed class RewardedLeaderboardProvider(BackendManager backendManager, VantorUserData userData) : ILeaderboardProvider
{
    /// <summary>A row's key begins with this many letters. The player's id follows.</summary>
    private const int KeyPrefixLength = 6;

    private const string Name = "[RewardedLeaderboardProvider]";

    private readonly Lifetime lifetime = new();

    public int leaderboardPageSize { get; set; }

    private string UserId => Decimal(userData.userID);

    public void Cleanup() => lifetime.End();

    public void FetchLeaderboardList(
        Action<List<LeaderboardEntryBase>> onLeaderboardDataReady,
        Action onLeaderboardDataError,
        int position
    )
    {
        var fields = new Dictionary<string, string>
        {
            ["tier"] = userData.UserRewardedLeaderboardCurrentTier ?? "",
            ["topNum"] = "0",
            ["nearNum"] = Decimal(leaderboardPageSize),
        };
        if (position == ILeaderboardProvider.AroundThePlayer)
            fields["userId"] = UserId;
        else
            fields["rank"] = Decimal(position);

        Ask(LeaderboardCalls.GET_LEADERBOARD_CALL, fields, onLeaderboardDataError, reply =>
        {
            if (reply.TryGetObject(out var page, "leaderboard"))
                onLeaderboardDataReady([
                    .. ExtractLeaderboardEntries(page.GetValueOrDefault("top")),
                    .. ExtractLeaderboardEntries(page.GetValueOrDefault("near")),
                ]);
            else
                Reject("Missing leaderboard key", onLeaderboardDataError);
        });
    }

    /// <summary>The rows around the player in the final standings.</summary>
    public void FetchEndOfEventLeaderboardList(Action<List<LeaderboardEntryBase>> onReady, Action onError) =>
        Ask(LeaderboardCalls.GET_END_OF_EVENT_RESULT_CALL, new() { ["userId"] = UserId }, onError, reply =>
        {
            if (reply.TryGetObject(out _, "surroundingPlayers"))
                onReady([.. ExtractLeaderboardEntries(reply.GetProperty("surroundingPlayers"))]);
            else
                Reject("Missing leaderboard key surroundingPlayers", onError);
        });

    private static void Reject(string reason, Action onError)
    {
        Log.Error($"{Name} {reason}");
        onError();
    }

    private static string Decimal(long number) => number.ToString(CultureInfo.InvariantCulture);

    private static string FirstFilled(JsonElement row, string key, string otherKey) =>
        (row.TryGetString(out var text, key) && text.Length > 0) || row.TryGetString(out text, otherKey) ? text : "";

    private static double ScoreOf(JsonElement row) =>
        row.TryGetString(out var text, "score")
        && double.TryParse(text, CultureInfo.InvariantCulture, out var score)
        && double.IsFinite(score)
            ? score
            : 0;

    private void Ask(string path, Dictionary<string, string> fields, Action onError, Action<JsonElement> onReply) =>
        backendManager.Ask(lifetime, path, fields, onReply, $"{Name} The call {path} failed", onError);

    private IEnumerable<LeaderboardEntryBase> ExtractLeaderboardEntries(JsonElement map) =>
        (map.TryGetObject(out var rows) ? rows : [])
            .Where(row => row.Value.ValueKind is JsonValueKind.Object)
            .Select(row => new LeaderboardEntryBase(
                isPlayer: row.Key.Length > KeyPrefixLength && row.Key[KeyPrefixLength..] == UserId,
                position: row.Value.TryGetNatural(out var rank, "rank") ? (int)rank : 0,
                displayName: FirstFilled(row.Value, "facebookName", "userName"),
                statValue: NumberFormatter.FormatDouble(ScoreOf(row.Value)),
                avatarUrl: FirstFilled(row.Value, "facebookAvatar", "userAvatar"),
                statName: ""
            ));
}
