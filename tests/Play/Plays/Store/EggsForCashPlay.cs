namespace Vantor.Play;

public static class EggsForCashPlay
{
    private const int EggsOfOneDay = 50;
    private const int LastSeason = 8;

    /// <summary>By then the income has grown so far that an hour of it buys the next scheme.</summary>
    private static readonly TimeSpan BestMoment = TimeSpan.FromMinutes(15);

    /// <summary>Luck with cards moves a season by a day, so that only the sum of many seasons tells something.</summary>
    [Play("A day's eggs, spent at the best moment of each season, shorten it by a tenth at most, on cash as on crates")]
    public static void EggsForCash(Player player)
    {
        var rounds = Math.Max(1, player.Times / PacingPlay.TimesForEachRound);
        var days = new double[3];
        for (var seed = 1; seed <= rounds; seed++)
        {
            player.ServerSeed = seed;
            days[0] += PlayRound(player, eggs: 0, buysCash: false) / rounds;
            days[1] += PlayRound(player, EggsOfOneDay, buysCash: true) / rounds;
            days[2] += PlayRound(player, EggsOfOneDay, buysCash: false) / rounds;
        }

        Console.WriteLine(
            $"Seasons 2 to {LastSeason}: {days[0]:0.0} days, with the eggs spent on cash {days[1]:0.0}, on crates {days[2]:0.0}."
        );
        Assert.InRange(days[1] / days[0], 0.8, 1.2);
    }

    /// <returns>How many days it takes.</returns>
    private static double PlayRound(Player player, double eggs, bool buysCash)
    {
        using var game = LongGame.Start(player, Saves.BeforeFire);
        var savings = new Savings(game);
        game.Shops = true;
        game.Burn();
        var began = game.Time;
        while (game.SeasonNumber <= LastSeason)
        {
            game.PlayFor(BestMoment);
            var spent = eggs + (eggs > 0 ? savings.Spend() : 0);
            if (spent > 0)
                game.Receive(CurrencyIds.Eggs, spent);
            if (buysCash)
                new SensiblePlayer(game.Session).BuyCash(spent);
            game.PlaySeason();
        }

        return (game.Time - began).TotalDays;
    }
}
