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
