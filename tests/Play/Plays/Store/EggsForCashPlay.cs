namespace Vantor.Play;

public static class EggsForCashPlay
{
    private const int EggsOfOneDay = 50;
    private const int LastSeason = 8;

    /// <summary>By then the income has grown so far that an hour of it buys the next scheme.</summary>
    private static readonly TimeSpan BestMoment = TimeSpan.FromMinutes(15);

    /// <summary>Luck with cards moves a season by a day, so that only the sum of many seasons tells something.</summary>
    [Play("A day's eggs, spent on cash at the best moment of each season, replace a tenth of the waiting and no more")]
    public static void EggsForCash(Player player)
    {
        var (saved, spent) = (0.0, 0.0);
        var rounds = Math.Max(1, player.Times / PacingPlay.TimesForEachRound);
        for (var seed = 1; seed <= rounds; seed++)
        {
            player.ServerSeed = seed;
            saved += PlayRound(player, eggs: 0);
            spent += PlayRound(player, EggsOfOneDay);
        }

        Console.WriteLine($"Seasons 2 to {LastSeason}: {saved / rounds:0.0} days, with the eggs {spent / rounds:0.0}.");
        Assert.InRange(spent / saved, 0.8, 1.2);
    }

    /// <returns>How many days it takes.</returns>
    private static double PlayRound(Player player, double eggs)
    {
        using var game = LongGame.Start(player, Saves.BeforeFire, writesJournal: false);
        game.Shops = true;
        game.Burn();
        var began = game.Time;
        while (game.SeasonNumber <= LastSeason)
        {
            game.PlayFor(BestMoment);
            SpendOnCash(game, eggs);
            game.PlaySeason();
        }

        return (game.Time - began).TotalDays;
    }

    private static void SpendOnCash(LongGame game, double eggs)
    {
        if (eggs == 0)
            return;

        var gift = new Dictionary<string, double> { [CurrencyIds.Eggs] = eggs };
        game.Server.WithPlayer(player => player.Inbox.Send("credit", "A gift", gift));
        game.LeaveFor(TimeSpan.Zero);
        new SensiblePlayer(game.Session).BuyCash(eggs);
    }
}
