namespace Vantor.Play;

public static class PacingPlay
{
    internal const int TimesForEachRound = 4;

    /// <summary>In days. Of sixty players, the slowest took 3.6 for one.</summary>
    private const double LongestSeason = 4.5;

    /// <summary>Luck moves a season by a day or more. The table of design.md is what <c>--times 240</c> prints.</summary>
    [Play("The first round of a player who buys crates and cards in the store: how long each season takes")]
    public static void Pacing(Player player) => MeasureSeasons(player, 2, 8, shortest: 0.5, mostPointless: 1);

    [Play("The second and third round of such a player: no season takes a week, and hardly a goal means nothing")]
    public static void LaterRounds(Player player) => MeasureSeasons(player, 9, 24, shortest: 0.1, mostPointless: 5);

    [Play("When the next level of each card costs months, a season that asks for upgrades ends all the same")]
    public static void LateSeason(Player player)
    {
        using var game = LongGame.Start(player, Saves.Season3);
        UpgradeToLastLevels(game);
        game.PlaySeason();
        var began = game.Time;
        game.PlayUntilFire();
        Assert.InRange((game.Time - began).TotalDays, 0, LongestSeason);
    }

    /// <summary>One card is at its top, and all others lack their last level. Nothing is left to pay for it.</summary>
    private static void UpgradeToLastLevels(LongGame game)
    {
        var gift = new Dictionary<string, double>();
        foreach (var card in game.Session.Services.currencyManager.GetAllVantorCurrencies())
            for (var level = card.currentLevel; level < LevelOf(card); level++)
                foreach (var price in card.GetLevelUpgradeData(level)!.upgradeRequirements)
                    gift[price.requirementId] = gift.GetValueOrDefault(price.requirementId) + price.requiredAmount;
        game.Server.WithPlayer(player => player.Inbox.Send(MessageQueueType.credit, "A gift", gift));
        game.Receive(CurrencyIds.Beer, 1); // behind the gift

        foreach (var card in game.Session.Services.currencyManager.GetAllVantorCurrencies())
            while (card.currentLevel < LevelOf(card))
                card.Upgrade();
        game.LeaveFor(TimeSpan.Zero); // so many new cards at once are in no crate that was asked for before

        static int LevelOf(VantorCurrency card) => card.upgradeableId == CardIds.Founder ? card.maxLevel : card.maxLevel - 1;
    }

    /// <param name="player">Plays all seasons up to the last one.</param>
    /// <param name="first">The first season that counts.</param>
    /// <param name="last">The last season.</param>
    /// <param name="shortest">In days.</param>
    /// <param name="mostPointless">How many goals may mean nothing to one player, in the mean of all.</param>
    private static void MeasureSeasons(Player player, int first, int last, double shortest, int mostPointless)
    {
        var pointless = new List<string>();
        var seasons = PlayRounds(player, MeasureAndWatch, season => $"{season.End.TotalDays:0.0}", first, last)
            .ToLookup(season => season.Number);
        foreach (var season in seasons)
            Console.WriteLine(SeasonPace.Summarise([.. season]));

        Assert.All(seasons.SelectMany(season => season), season => Assert.InRange(season.End.TotalDays, shortest, LongestSeason));
        foreach (var goal in pointless.CountBy(name => name))
            Console.WriteLine($"Pointless, {goal.Value} times in {seasons.First().Count()}: {goal.Key}");
        Assert.InRange(pointless.Count, 0, mostPointless * seasons.First().Count() + 1); // a single player may have bad luck

        SeasonPace MeasureAndWatch(LongGame game)
        {
            var goals = new PointlessGoals();
            goals.Watch(game);
            var pace = SeasonPace.Measure(game);
            pointless.AddRange(goals.Names);
            return pace;
        }
    }

    /// <summary>Plays the second to the eighth season, each time with other luck. <c>--seed</c> says where the luck starts.</summary>
    /// <param name="measure">Plays the running season to its end.</param>
    /// <param name="write">What the console shows of a season.</param>
    /// <param name="first">The first season to measure.</param>
    /// <param name="last">The last one, which may be of a later round.</param>
    internal static List<T> PlayRounds<T>(
        Player player,
        Func<LongGame, T> measure,
        Func<T, string> write,
        int first = 2,
        int last = 8
    )
    {
        var all = new List<T>();
        foreach (var seed in Enumerable.Range(player.Seed + 1, Math.Max(1, player.Times / TimesForEachRound)))
        {
            player.ServerSeed = seed;
            using var game = LongGame.Start(player, Saves.BeforeFire, hasOwnLuck: true);
            game.Shops = true;
            game.Burn();
            while (game.SeasonNumber < first)
                game.PlaySeason();
            var seasons = new List<T>();
            while (game.SeasonNumber <= last)
                seasons.Add(measure(game));

            Console.WriteLine($"Seed {seed}: {string.Join(" ", seasons.Select(write))}");
            all.AddRange(seasons);
        }

        return all;
    }
}
