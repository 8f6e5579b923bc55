using System.Globalization;

namespace Vantor.Play;

public static class UnhurriedPlays
{
    private static readonly Person Quick = new(1.5, 3);

    private static readonly Person[] People =
    [
        new(0.5, 1, SecondsToArrive: 15, IsPractised: true),
        new(1.5, 3, SecondsToArrive: 25, IsPractised: true),
        Quick,
        new(3, 5),
    ];

    /// <summary>With <c>--times 1</c> it prints all that was new, and when.</summary>
    [Play("The first season and the start of the second, at the speed of a person who looks, reads and clicks")]
    public static void Unhurried(Player player)
    {
        foreach (var person in People)
            for (var seed = player.Seed + 1; seed <= player.Seed + player.Times; seed++)
                PlayFirstSeason(player, person, seed);
    }

    [Play("Each later season begins with a rush: its first customers come faster than anybody could count them")]
    public static void SeasonStarts(Player player)
    {
        using var game = LongGame.Start(player, Saves.BeforeFire);
        game.Shops = true;
        game.Burn();
        while (game.SeasonNumber <= 8)
        {
            var start = new UnhurriedPlayer(game, seed: 1, Quick).PlayUntil(pace => pace.TimeForFirstCustomers is not null);
            var seconds = start.TimeForFirstCustomers!.Value.TotalSeconds;
            Console.WriteLine($"Season {game.SeasonNumber}: ten customers in {seconds:0} s");
            Assert.InRange(seconds, 0, 40);
            game.PlaySeason();
        }
    }

    private static void PlayFirstSeason(Player player, Person person, int seed)
    {
        player.ServerSeed = seed;
        using var game = LongGame.Start(player, Saves.New);
        var first = new UnhurriedPlayer(game, seed, person).PlayUntil(_ => game.Session.Episode!.CanAscend());
        var fire = first.Time;
        game.Burn();
        var second = new UnhurriedPlayer(game, seed, person).PlayUntil(pace => pace.TimeForFirstCustomers is not null);

        if (player.Times == 1)
            foreach (var (time, what) in first.News)
                Console.WriteLine($"  {Write(time)} {what}");
        var crates = first.TimesOf("crate");
        var lull = first.LongestLull;
        var wait = first.LongestWait;
        Console.WriteLine(
            $"{person.Least} to {person.Most} s: schemes {Write(first.TimesOf("scheme"))}, first card {Write(first.TimesOf("card")[0])}, "
                + $"crates {Write(crates)}, fire {Write(fire)} for {first.Loot} things, "
                + $"nothing new for {Write(lull.Length)} after {Write(lull.Start)}, "
                + $"only bonuses for {Write(first.LongestRoutine.Length)} after {Write(first.LongestRoutine.Start)}, "
                + $"nothing to buy for {Write(wait.Length)} after {Write(wait.Start)}, "
                + $"ten customers in {Write(first.TimeForFirstCustomers!.Value)} and {Write(second.TimeForFirstCustomers!.Value)}"
        );

        // Luck with cards moves the fire by a minute or more. One season in fifty has a lull of more than a minute.
        Assert.True(fire.TotalMinutes is > 19.5 and < 27.5, $"The fire can be lit after {Write(fire)}.");
        Assert.True(crates is [{ TotalMinutes: < 10 }, _, ..], "The first crate comes late, or no other comes before the fire.");
        Assert.True(lull.Length.TotalSeconds < 90, $"Nothing is new for {Write(lull.Length)} after {Write(lull.Start)}.");
        Assert.True(first.LongestRoutine.Length.TotalMinutes < 3.5, "Only bonuses are new for too long.");
        Assert.True(
            wait.Length.TotalSeconds < 30,
            $"There is nothing to buy for {Write(wait.Length)} after {Write(wait.Start)}."
        );
        Assert.True(first.Loot >= 6, $"The fire pays only {first.Loot} things, which don't fill its board.");
        Assert.True(second.TimeForFirstCustomers <= first.TimeForFirstCustomers / 2, "The second season starts slowly.");
    }

    private static string Write(params TimeSpan[] times) =>
        string.Join(" ", times.Select(time => time.ToString(@"m\:ss", CultureInfo.InvariantCulture)));
}
