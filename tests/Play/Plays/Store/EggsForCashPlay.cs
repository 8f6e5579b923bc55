namespace Vantor.Play;

public static class EggsForCashPlay
{
    private const int EggsOfOneDay = 50;

    private static readonly TimeSpan BetweenLooks = TimeSpan.FromMinutes(10);

    /// <summary>
    /// In a season where no card is missing, so that luck plays no part. Right after a purchase, the income
    /// tells how much later the player would have had it anyway.
    /// </summary>
    [Play("A day's eggs, all spent on cash and invested, replace a few hours of waiting, and those of ten days no whole season")]
    public static void EggsForCash(Player player)
    {
        var hourOfIncome = MeasureIncomes(player);
        foreach (var (eggs, hours, most) in new[] { (EggsOfOneDay, 1, 6), (EggsOfOneDay, 6, 6), (10 * EggsOfOneDay, 1, 30) })
        {
            var income = BuyCash(player, eggs, hours);
            var replaced = hourOfIncome.First(hour => hour.Income >= income).Hours - hours;
            Console.WriteLine($"{eggs} eggs after {hours} h replace {replaced:0.0} h.");
            Assert.InRange(replaced, 0, most);
        }
    }

    /// <summary>The income of a player who keeps his eggs.</summary>
    private static List<(double Hours, double Income)> MeasureIncomes(Player player)
    {
        using var game = Begin(player);
        var incomes = new List<(double, double)>();
        for (var began = game.Time; !game.Session.Episode!.CanAscend(); LookIn(game))
            incomes.Add(((game.Time - began).TotalHours, game.Income));
        incomes.Add((double.PositiveInfinity, double.PositiveInfinity));
        return incomes;
    }

    /// <returns>The income when all these eggs are spent and invested.</returns>
    private static double BuyCash(Player player, double eggs, int hoursIntoSeason)
    {
        using var game = Begin(player);
        for (var end = game.Time + TimeSpan.FromHours(hoursIntoSeason); game.Time < end; )
            LookIn(game);
        new SensiblePlayer(game.Session) { HoardsCards = true }.BuyCash(eggs);
        return game.Income;
    }

    private static LongGame Begin(Player player)
    {
        var game = LongGame.Start(player, Saves.Season8, writesJournal: false);
        game.HoardsCards = true;
        game.PlayFor(TimeSpan.FromMinutes(5));
        return game;
    }

    private static void LookIn(LongGame game)
    {
        game.Pass(BetweenLooks);
        game.PlayFor(TimeSpan.FromSeconds(2));
    }
}
