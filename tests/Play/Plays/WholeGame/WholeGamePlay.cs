namespace Vantor.Play;

public static class WholeGamePlay
{
    private const int SecondRound = 9;

    /// <summary>In the first three seasons the player may find enough copies. Whether a fair ends there depends on the calendar.</summary>
    private static readonly Deed[] LaterDeeds = [Deed.BoughtCopy, Deed.CollectedPrizes];

    /// <summary><c>--times</c> is the season at whose start the play ends; 9 is the first of the second round.</summary>
    [Play("A new player, by clicks alone, from the terms through the tutorial and the seasons, with store, videos and fair")]
    public static void WholeGame(Player player)
    {
        player.ReadsStory = true;
        player.ServerSeed = player.Seed + 1;
        player.Start(Saves.New);
        var deeds = new Deeds();
        var regular = new Regular(player, deeds);
        while (regular.SeasonNumber < player.Times)
        {
            regular.PlaySeason();
            player.Shot($"season-{regular.SeasonNumber}");
            Console.WriteLine($"Season {regular.SeasonNumber} begins after {regular.Time.TotalDays:0.00} days.");
        }

        Console.WriteLine(deeds);
        var expected = Enum.GetValues<Deed>().Except(player.Times < SecondRound ? LaterDeeds : []);
        Assert.DoesNotContain(expected, deed => deeds[deed] == 0);
    }

    /// <summary>
    /// Offers, crates, videos and the fair come and go without a restart. <c>--times</c> is the season at whose start it ends.
    /// </summary>
    [Play("A player who never closes or minimises the window, nor lets it lose the focus, misses nothing for days")]
    public static void NeverClosed(Player player)
    {
        player.Start(Saves.Season3);
        var deeds = new Deeds();
        var regular = new Regular(player, deeds) { LeavesItOpen = true };
        while (regular.SeasonNumber < player.Times)
        {
            regular.PlaySeason();
            Console.WriteLine(
                $"Day {regular.Time.TotalDays:0.0}: {GC.GetTotalMemory(forceFullCollection: true) >> 20} MB in use"
            );
        }

        Deed[] often = [Deed.OpenedFreeCrate, Deed.WatchedForEggs, Deed.DoubledTakings, Deed.PlayedAtFair];
        Assert.All(often, deed => Assert.True(deeds[deed] > 1, $"{deed} happened {deeds[deed]} times."));
    }
}
