namespace Vantor.Play;

public static class EggsOfADayPlay
{
    private const int LastSeason = 3;

    /// <summary>The first season isn't counted: it is over within half an hour, and pays no more than once.</summary>
    [Play("Where a day's eggs come from in the second and third season; a day's pocket money buys about as many")]
    public static void EggsOfADay(Player player)
    {
        player.ReadsStory = true;
        var (sums, days, bought) = (new Dictionary<string, double>(), 0.0, 0.0);
        for (var seed = 1; seed <= Math.Max(1, player.Times / PacingPlay.TimesForEachRound); seed++)
        {
            player.ServerSeed = seed;
            player.Start(Saves.New);
            var regular = new Regular(player, new Deeds());
            regular.PlaySeason();
            var (began, before) = (regular.Time, regular.Eggs.Sums.ToDictionary());
            while (regular.SeasonNumber <= LastSeason)
                regular.PlaySeason();

            days += (regular.Time - began).TotalDays;
            foreach (var (name, eggs) in regular.Eggs.Sums)
                sums[name] = sums.GetValueOrDefault(name) + eggs - before.GetValueOrDefault(name);
            bought = Savings.CountEggsForOneDaysMoney(player.Services.dataManager);
            player.Close();
            Console.WriteLine($"Season 1: {Describe(before, days: 1)}");
        }

        Console.WriteLine($"Each of {days:0.0} days after it: {Describe(sums, days)}. A day's pocket money buys {bought}.");
        var earned = sums.Where(sum => sum.Value > 0 && sum.Key != EggLedger.Inbox).Sum(sum => sum.Value) / days;
        Assert.InRange(bought / earned, 0.7, 1.4);
    }

    private static string Describe(Dictionary<string, double> sums, double days) =>
        string.Join(", ", sums.OrderByDescending(sum => sum.Value).Select(sum => $"{sum.Key} {sum.Value / days:0.0}"));
}
