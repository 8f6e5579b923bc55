namespace Vantor.Play;

public static class EggsForCashPlay
{
    private const int LastSeason = 8;

    /// <summary>By then the income has grown so far that an hour of it buys the next scheme.</summary>
    private static readonly TimeSpan BestMoment = TimeSpan.FromMinutes(15);

    private enum Spending
    {
        None,
        OnCash,
        OnCrates,
    }

    /// <summary>Luck with cards moves a season by a day, so that only the sum of many seasons tells something.</summary>
    [Play("A day's eggs and all pocket money, spent at the best moment of each season, shorten it by an eighth at most")]
    public static void EggsForCash(Player player)
    {
        var rounds = Math.Max(1, player.Times / PacingPlay.TimesForEachRound);
        var days = new Dictionary<Spending, double>();
        foreach (var spending in Enum.GetValues<Spending>())
            days[spending] = Enumerable
                .Range(1, rounds)
                .Average(seed =>
                {
                    player.ServerSeed = seed;
                    return PlayRound(player, spending);
                });

        Console.WriteLine(
            $"Seasons 2 to {LastSeason}: {days[Spending.None]:0.0} days, with the eggs spent on cash {days[Spending.OnCash]:0.0}, on crates {days[Spending.OnCrates]:0.0}."
        );
        foreach (var spending in new[] { Spending.OnCash, Spending.OnCrates })
            Assert.InRange(days[spending] / days[Spending.None], 0.8, 1.2);
    }

    /// <returns>How many days it takes.</returns>
    private static double PlayRound(Player player, Spending spending)
    {
        using var game = LongGame.Start(player, Saves.BeforeFire, hasOwnLuck: true);
        var savings = new Savings(game);
        game.Shops = true;
        game.Burn();
        var began = game.Time;
        while (game.SeasonNumber <= LastSeason)
        {
            game.PlayFor(BestMoment);
            if (spending != Spending.None)
                Spend(game, savings.Spend(), spending);
            game.PlaySeason();
        }

        return (game.Time - began).TotalDays;
    }

    /// <summary>Crates are what the player buys anyway.</summary>
    private static void Spend(LongGame game, double eggs, Spending spending)
    {
        game.Receive(CurrencyIds.Eggs, eggs);
        if (spending == Spending.OnCash)
            new SensiblePlayer(game.Session).BuyCash(eggs);
    }
}
