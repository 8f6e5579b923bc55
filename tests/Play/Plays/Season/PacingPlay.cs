namespace Vantor.Play;

public static class PacingPlay
{
    internal const int TimesForEachRound = 4;

    /// <summary>Luck moves a season by a day or more. The table of design.md is what <c>--times 60</c> prints.</summary>
    [Play("The first round of a player who buys crates and cards in the store: how long each season takes")]
    public static void Pacing(Player player)
    {
        var rounds = Enumerable.Range(1, Math.Max(1, player.Times / TimesForEachRound));
        var pointless = new PointlessGoals();
        var seasons = rounds.SelectMany(seed => PlayRound(player, seed, pointless)).ToLookup(season => season.Number);
        foreach (var season in seasons)
            Console.WriteLine(SeasonPace.Summarise([.. season]));

        Assert.All(seasons.SelectMany(season => season), season => Assert.InRange(season.End.TotalDays, 0.5, 6));
        foreach (var goal in pointless.Names.CountBy(name => name))
            Console.WriteLine($"Done when it appeared, {goal.Value} times in {seasons.First().Count()}: {goal.Key}");
        Assert.InRange(pointless.Names.Count / (double)seasons.First().Count(), 0, 4);
    }

    private static List<SeasonPace> PlayRound(Player player, int seed, PointlessGoals pointless)
    {
        player.ServerSeed = seed;
        using var game = LongGame.Start(player, Saves.BeforeFire);
        game.Shops = true;
        game.Burn();
        var seasons = new List<SeasonPace>();
        while (game.SeasonNumber <= 8)
        {
            pointless.Watch(game);
            seasons.Add(SeasonPace.Measure(game));
        }

        Console.WriteLine($"Seed {seed}: {string.Join(" ", seasons.Select(season => $"{season.End.TotalDays:0.0}"))} days");
        return seasons;
    }
}
