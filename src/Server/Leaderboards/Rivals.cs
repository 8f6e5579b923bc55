namespace Vantor.Server;

/// <summary>The rivals of one board. All about them follows from the board and the time, so nothing is stored.</summary>
internal sealed class Rivals
{
    /// <summary>The last rival's score as a share of the middle one's.</summary>
    private const double LastShare = 0.1;

    private readonly Rival[] rivals;

    public Rivals(LeaderboardContent content, TierContent tier, EventRound round)
    {
        var dice = Rival.DiceFor($"{round.BoardKey()}.{tier.Id}");
        var looks = content.RivalNames.SelectMany(kind => kind.Value.Select(name => (Name: name, Avatar: kind.Key))).ToArray();
        dice.Shuffle(looks);
        rivals =
        [
            .. looks
                .Take(tier.Size)
                .Select(
                    (look, place) =>
                        new Rival(look.Name, look.Avatar, FinalScore(tier, (place + dice.NextDouble()) / tier.Size), dice)
                ),
        ];
        dice.Shuffle(rivals); // players take the seats of strong and weak rivals alike
    }

    public Rival this[Contestant contestant] => rivals[~contestant.Id];

    /// <returns>Those whose seats no player has taken, best first.</returns>
    public List<Contestant> Beside(int players, double shareGone) =>
        [
            .. rivals
                .Take(rivals.Length - players)
                .Select((rival, index) => new Contestant(~index, rival.ScoreAt(shareGone)))
                .Order(),
        ];

    /// <param name="place">From 0 for the best to 1 for the last.</param>
    private static double FinalScore(TierContent tier, double place) =>
        place < 0.5
            ? double.Lerp(tier.BestRival, tier.MiddleRival, place * 2)
            : tier.MiddleRival * double.Lerp(1, LastShare, place * 2 - 1);
}

/// <summary>
/// A contestant whom the computer plays. Its score is a function of the time, and rises as a player's does: much on the first
/// visit, then a little on each of many, one goal after the other.
/// </summary>
internal sealed class Rival(string name, string avatar, double finalScore, Random dice)
{
    private const int FewestVisits = 20;
    private const int MostVisits = 90;

    /// <summary>Of a visit, with which each begins. A rival without tickets would stand in a zone that rises.</summary>
    private const double HeadStart = 0.3;

    /// <summary>Tickets come faster in the first days, as they do for players.</summary>
    private const double QuickestStart = 0.6;
    private const double SlowestStart = 0.95;

    /// <summary>What the first visit brings, as a share of the final score.</summary>
    private const double BestFirstVisit = 0.2;
    private const double WorstFirstVisit = 0.03;

    /// <summary>As shares of the fair: two hours, and forty minutes.</summary>
    private const double FirstVisitLength = 2 / 168.0;
    private const double VisitLength = 0.67 / 168;

    private const int GoalsOfFirstVisit = 16;
    private const int GoalsOfVisit = 4;

    /// <summary>All tickets come in fives.</summary>
    private const int TicketStep = 5;

    /// <summary>From 0 for who starts quickly to 1 for who takes their time.</summary>
    private readonly double calm = dice.NextDouble();
    private readonly int visits = dice.Next(FewestVisits, MostVisits);
    private readonly double firstVisit = dice.NextDouble();

    public string Name => name;

    /// <summary>Relative to the server's address.</summary>
    public string AvatarUrl => $"{LeaderboardContent.AvatarFolder}/{avatar}.png";

    /// <summary>The same dice for the same text, also after a restart, which a string's own hash doesn't promise.</summary>
    public static Random DiceFor(string text) => new(text.Aggregate(0, (seed, letter) => unchecked(seed * 31 + letter)));

    public long ScoreAt(double shareGone)
    {
        var share = Math.Max(ShareOfFirstVisit(shareGone), ShareOfVisits(shareGone));
        return Math.Max(1, (long)(finalScore * share / TicketStep)) * TicketStep;
    }

    private double ShareOfFirstVisit(double shareGone)
    {
        var arrival = (1 - firstVisit) / visits;
        return double.Lerp(BestFirstVisit, WorstFirstVisit, calm)
            * Played((shareGone - arrival) / FirstVisitLength, GoalsOfFirstVisit);
    }

    private double ShareOfVisits(double shareGone)
    {
        var begun = shareGone * visits + firstVisit;
        var before = Math.Floor(begun) - 1;
        var visited = before + Played((begun - before - 1) / visits / VisitLength, GoalsOfVisit);
        return Math.Pow(Math.Max(HeadStart, visited) / visits, double.Lerp(QuickestStart, SlowestStart, calm));
    }

    /// <summary>How much of a visit's goals is done, when so much of its time has gone.</summary>
    private static double Played(double timeGone, int goals) => Math.Floor(Math.Clamp(timeGone, 0, 1) * goals) / goals;
}
