/*
 * Shows how the cost of one score and one page request grows with the size of the board. Ours uses
 * the large board and Plain the small one, with the same code behind both. MakeBoard does the
 * setup when the object is created: it signs a player in, joins them to a round and fills the
 * tables. The action it returns holds on to that server and its own running score.
 */
using System.Globalization;
using Vantor.Server;

namespace Vantor.Bench;

/// <summary>One player scores, and then another in the middle of the board asks for the page around them.</summary>
public sealed class LeaderboardPage : IComparison
{
    private const int Rows = 250;

    private readonly Action large = MakeBoard(100_000);
    private readonly Action small = MakeBoard(1_000);

    public string What => "a page of a leaderboard with 100,000 players, against one with 1,000 (at most 2)";

    public void Ours() => large();

    public void Plain() => small();

    private static Action MakeBoard(int players)
    {
        // The fixed time and the fixed seeds keep the setup the same from run to run.
        var now = new DateTime(2030, 6, 1, 12, 0, 0, DateTimeKind.Utc);
        var server = new GameServer(new ServerSettings(), new Random(1));
        var boards = server.Features.Leaderboards!;
        var schedule = server.Features.Events.Schedule;
        var round = schedule.RoundAt(schedule.ContentIds.First(), now);
        var fields = new Dictionary<string, string>
        {
            ["platformId"] = "me",
            ["tier"] = "Rookie",
            ["nearNum"] = Rows.ToString(CultureInfo.InvariantCulture),
        };
        // The sign-in has to come first, because the page request sends its session key along in
        // the same dictionary.
        fields["sessionKey"] = (string)server.Answer(SignInCalls.Path, fields, now)["user"]!["sessionKey"]!;
        server.WithPlayerOf("me", player => boards.Join(player, round));
        AddPlayers(server, round, players);

        // The others score from 0 to 999,999, so this starts near the middle, with rows to be
        // found on both sides.
        var score = 400_000;
        return () =>
        {
            // The score rises by one with each call, so no call repeats an earlier result.
            server.WithPlayerOf("me", player => boards.Score(player, new EventVisit(round, ++score, 0)));
            // A missing leaderboard or page gives null, which also differs from Rows and throws.
            if (
                server.Answer(LeaderboardCalls.GET_LEADERBOARD_CALL, fields, now)["leaderboard"]?["near"]?.AsObject().Count
                != Rows
            )
                throw new InvalidOperationException("The page isn't full.");
        };
    }

    private static void AddPlayers(GameServer server, EventRound round, int players) =>
        server.Features.Database.Write(database =>
        {
            var dice = new Random(1);
            var uids = Enumerable.Range(100, players);
            database.ExecuteForEach(
                "INSERT INTO scores VALUES ($1, $2, 'Rookie', $3)",
                uids.Select(uid => new object[] { uid, round.BoardKey(), dice.Next(1_000_000) })
            );
            database.ExecuteForEach(
                "INSERT INTO records VALUES ($1, 'fact', 'shownName', 'Somebody')",
                uids.Select(uid => new object[] { uid })
            );
        });
}
