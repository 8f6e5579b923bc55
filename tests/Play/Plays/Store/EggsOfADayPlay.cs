namespace Vantor.Play;

public static class EggsOfADayPlay
{
    private const int LastSeason = 3;

    /// <summary>
    /// Pocket money is a second day's worth of eggs, not the only one that counts. The first season is over within half an hour, and
    /// all that it pays comes once.
    /// </summary>
    [Play("Where a day's eggs come from in the first three seasons; a day's pocket money buys about as many")]
    public static void EggsOfADay(Player player)
    {
        var (sums, days) = (new Dictionary<string, double>(), 0.0);
        for (var seed = 1; seed <= Math.Max(1, player.Times / PacingPlay.TimesForEachRound); seed++)
        {
            player.ServerSeed = seed;
            player.ReadsStory = true;
            player.Start(Saves.New);
            var regular = new Regular(player, new Deeds());
            regular.PlaySeason();
            var (began, first) = (regular.Time, regular.Eggs.Sums.ToDictionary());
            Console.WriteLine($"Season 1, {began.TotalMinutes:0} minutes: {Describe(first, 1)}");
            while (regular.SeasonNumber <= LastSeason)
                regular.PlaySeason();

            days += (regular.Time - began).TotalDays;
            foreach (var (name, eggs) in regular.Eggs.Sums)
                sums[name] = sums.GetValueOrDefault(name) + eggs - first.GetValueOrDefault(name);
            player.Close();
        }

        Console.WriteLine($"Seasons 2 to {LastSeason}, each of {days:0.0} days: {Describe(sums, days)}");
    }

    private static string Describe(Dictionary<string, double> sums, double days) =>
        string.Join(", ", sums.OrderByDescending(sum => sum.Value).Select(sum => $"{sum.Key} {sum.Value / days:0.#}"));
}
