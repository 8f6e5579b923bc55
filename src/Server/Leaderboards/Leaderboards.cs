using System.Globalization;

namespace Vantor.Server;

/// <summary>
/// Keeps the scores of the events' rounds, and settles each player's place, tier and prizes. Boards are kept after their
/// round has ended, so a player is settled at their first call after that, however late it comes.
/// </summary>
internal sealed class Leaderboards
{
    /// <summary>What the scores are called at the hosted backend.</summary>
    public const string Statistic = "TicketsEarned";

    private readonly ContentLibrary library;
    private readonly Database database;
    private readonly ScoreTable scores = new();

    private Leaderboards(LeaderboardContent content, ContentLibrary library, Database database) =>
        (Content, this.library, this.database) = (content, library, database);

    public LeaderboardContent Content { get; }

    /// <returns>Null for a server whose content has no leaderboards.</returns>
    public static Leaderboards? Load(string contentFolder, ContentLibrary library, Database database)
    {
        var file = Path.Combine(contentFolder, LeaderboardContent.FileName);
        return File.Exists(file) ? new(LeaderboardContent.Parse(File.ReadAllText(file)), library, database) : null;
    }

    /// <summary>The game makes a content's id from this number when it claims nothing but a leaderboard's prizes.</summary>
    public static long RewardIdOf(string contentId) =>
        long.Parse(contentId.AsSpan(PlayerState.ContentIdPrefix.Length), CultureInfo.InvariantCulture);

    /// <summary>A tier that the content no longer has counts as the lowest.</summary>
    public TierContent GetTier(string? id) => Array.Find(Content.Tiers, tier => tier.Id == id) ?? Content.Tiers[0];

    /// <summary>Settles the player's round if it is over. One that was settled by a wrong clock goes on.</summary>
    public Standing StandingOf(Player player, DateTime now)
    {
        var standing = Standing.Of(player) ?? new Standing(Content.Tiers[0].Id);
        if (standing.Round is not { } round)
            return standing;

        var isOver = now >= round.End.AddSeconds(Content.SecondsToSettle);
        if (isOver == standing.Result is not null)
            return standing;
        if (!isOver)
            return (standing with { Result = null }).StoreFor(player);

        var tier = GetTier(standing.Tier);
        var (position, count) = Look(player, standing, tier, now, board =>
            (board.PositionOf(new(player.Uid, standing.Score)), board.Count)
        );
        position = Math.Min(position, standing.PaidPlace ?? position); // who had a better place keeps it
        var next = Content.Tiers[Array.IndexOf(Content.Tiers, tier) + tier.TiersMovedAt(position, count)];
        return (standing with { Result = new(position, next.Id) }).StoreFor(player);
    }

    /// <summary>
    /// Puts the player on the board of their tier. Prizes of an earlier round that they have left behind follow by mail. Whoever has
    /// collected those of this round too early, by a wrong clock, goes on where they were.
    /// </summary>
    public void Join(Player player, EventRound round)
    {
        var standing = Standing.Of(player);
        if (standing?.Round == round)
            return;

        if (Standing.Collected(player, round) is { } early)
        {
            Begin(new(early.Tier) { PaidPlace = early.Position, History = standing?.History ?? [] });
            return;
        }

        var leftBehind = CollectPrizes(player, DateTime.MaxValue).ToDictionary(prize => prize.Key, prize => (double)prize.Value);
        if (leftBehind.Count > 0)
            player.Inbox.Send(MessageQueueType.credit, Content.LatePrizes, leftBehind);
        Begin(StandingOf(player, round.Start));

        void Begin(Standing next) =>
            WriteScore(player, next with { Round = round, Score = 0, Prizes = GetTier(next.Tier).Brackets });
    }

    /// <summary>Follows the score of the player's visit, until they are settled.</summary>
    public void Score(Player player, EventVisit visit)
    {
        var score = long.CreateSaturating(visit.Score);
        if (Standing.Of(player) is { Result: null } standing && standing.Round == visit.Round && score > standing.Score)
            WriteScore(player, standing with { Score = score });
    }

    /// <summary>Moves the player to their next tier. The caller pays.</summary>
    /// <returns>Amounts by currency. Nothing while the round isn't settled, and nothing the second time.</returns>
    public IEnumerable<KeyValuePair<string, int>> CollectPrizes(Player player, DateTime now)
    {
        if (StandingOf(player, now) is not { Result: { } result } standing)
            return [];

        standing.After(result).StoreFor(player);
        Standing.NoteCollected(player, standing.Round!, new(standing.Tier, result.Position));
        return PrizesOf(standing, AsPromised(GetTier(standing.Tier), standing), result.Position);
    }

    /// <summary>An update may change the prizes. Those of the player's own tier stay until they are collected, if that is possible.</summary>
    public TierContent AsPromised(TierContent tier, Standing standing) =>
        tier == GetTier(standing.Tier)
        && standing.Prizes is { } promised
        && promised.All(bracket => bracket.LastPlace < tier.Size && bracket.Prizes.Keys.All(library.CanPay))
            ? tier with
            {
                Brackets = promised,
            }
            : tier;

    /// <summary>What a place in this tier brings the player: less by what a wrong clock has made them collect before the end.</summary>
    public static IEnumerable<KeyValuePair<string, int>> PrizesOf(Standing standing, TierContent tier, int place)
    {
        var isPaidInPart = standing.PaidPlace is not null && tier.Id == standing.Tier;
        var paid = isPaidInPart ? tier.PrizesAt(standing.PaidPlace!.Value).ToDictionary() : [];
        return tier.PrizesAt(place)
            .Select(prize => KeyValuePair.Create(prize.Key, prize.Value - paid.GetValueOrDefault(prize.Key)))
            .Where(prize => prize.Value > 0);
    }

    /// <summary>
    /// Shows a tier in the player's round, as the player sees it: in their own tier they have the last place as long as they have no
    /// point.
    /// </summary>
    public T Look<T>(Player player, Standing standing, TierContent tier, DateTime now, Func<Board, T> read) =>
        Look(standing.Round!, tier, now, read, standing.Score == 0 && tier == GetTier(standing.Tier) ? new(player.Uid, 0) : null);

    /// <param name="read">Must be done with the board when it returns: others change it afterwards.</param>
    /// <param name="last">takes the last rival's place on this look at the board only</param>
    public T Look<T>(EventRound round, TierContent tier, DateTime now, Func<Board, T> read, Contestant? last = null)
    {
        var rivals = new Rivals(Content, tier, round);
        return database.Read(connection =>
        {
            var players = scores.Read(connection, round.BoardKey(), tier.Id);
            var beside = rivals.Beside(players.Count, round.ShareGone(now));
            return read(new Board(players, last is null ? beside : [.. beside.SkipLast(1)], last));
        });
    }

    private void WriteScore(Player player, Standing standing)
    {
        var round = standing.StoreFor(player).Round!;
        player.Write(connection =>
        {
            scores.Write(connection, round.BoardKey(), GetTier(standing.Tier).Id, new Contestant(player.Uid, standing.Score));
            connection.Execute(
                "INSERT OR REPLACE INTO hostedStatistics VALUES ($1, $2, $3, $4)",
                player.Uid,
                Statistic,
                round.Version(),
                StatisticValue.Encode(standing.Score)
            );
        });
    }
}
