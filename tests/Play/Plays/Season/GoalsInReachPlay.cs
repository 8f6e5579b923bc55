namespace Vantor.Play;

public static class GoalsInReachPlay
{
    private static readonly TimeSpan Stay = TimeSpan.FromHours(1);

    /// <summary>A goal that takes longer than this is no reason to stay.</summary>
    private static readonly TimeSpan Soon = TimeSpan.FromMinutes(15);

    /// <summary>By luck with cards, a season's first hour differs from player to player; <c>--times 16</c> plays four of them.</summary>
    private const double MostOfOnePlayer = 0.25;

    [Play("A player who stays for the first hour of each season: how much of it no goal is near")]
    public static void GoalsInReach(Player player)
    {
        var seasons = PacingPlay.PlayRounds(player, Measure, season => $"{season.Wall:0.00}").ToLookup(season => season.Number);
        foreach (var season in seasons)
            Console.WriteLine($"{season.Key} | {season.Average(run => run.Wall):P0}");

        var share = seasons.Average(season => season.Average(run => run.Wall));
        Assert.True(share <= MostOfOnePlayer, $"No goal is near for {share:P0} of the first hours; a seventh is usual.");
    }

    private static (int Number, double Wall) Measure(LongGame game)
    {
        var (number, began, finished) = (game.SeasonNumber, game.Time, new List<TimeSpan>());
        var actions = game.Session.Services.actionManager;
        actions.onActionRun += Note;
        game.PlayFor(Stay + Soon);
        actions.onActionRun -= Note;
        finished.Add(game.Time);
        game.PlaySeason();
        return (number, finished.Prepend(began).Zip(finished, WaitBetween).Sum() / Stay.TotalSeconds);

        void Note(IAction action)
        {
            if (action is VantorClaimGoalAction)
                finished.Add(game.Time);
        }

        // Each second of the stay counts after which no goal gets done soon.
        double WaitBetween(TimeSpan last, TimeSpan next) =>
            Math.Max(0, Math.Min((next - Soon - last).TotalSeconds, (began + Stay - last).TotalSeconds));
    }
}
