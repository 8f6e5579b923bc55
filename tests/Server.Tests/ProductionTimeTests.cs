namespace Vantor.Server.Tests;

/// <summary>The scheme costs 10 and its automation 20; a cycle pays 8 in two seconds. Ten seconds, or five cycles, are granted once.</summary>
public sealed class ProductionTimeTests : IDisposable
{
    private const string Cash = "VantorContent1.Currency1.amount";

    private const int TenDays = 10 * 24 * 3600;

    private readonly ChangedGame game = new();

    public ProductionTimeTests() => game.Begin("VantorContent1");

    public void Dispose() => game.Dispose();

    [Theory]
    [InlineData("Buy, Collect 1000000", 1, 5)]
    [InlineData("Buy, Collect 2", 1000, 5)]
    [InlineData("Buy, Bonus 1000000", 3, 5)]
    [InlineData("Wait -1800000000, Buy, Wait 1800000000, Collect 1000000", 1, 5)]
    [InlineData("Buy, Wait 999999, Collect 1000000", 3, 5)]
    public void No_trick_makes_time(string deeds, int times, int cycles)
    {
        game.Do(string.Join(", ", Enumerable.Repeat(deeds, times)));
        Assert.Equal(90 + 8 * cycles, game.Number(Cash));
    }

    [Fact]
    public void Each_second_is_paid_once_however_many_batches_ask()
    {
        game.Do("Buy, Automate");
        game.Time += TimeSpan.FromSeconds(100);
        Assert.Equal([55, 0, 0], [CyclesPaid("Collect 1000"), CyclesPaid("Collect 1000"), CyclesPaid("Collect 1000")]);
    }

    [Fact]
    public void A_scheme_without_automation_stores_no_day_of_work()
    {
        game.Do("Buy");
        game.Time += TimeSpan.FromDays(1);
        Assert.InRange(CyclesPaid("Collect 43200"), 1, 310);
    }

    /// <summary>The first batch after a sleep, and the one behind it, may tell of clicks before the sleep: of some minutes, not of days.</summary>
    [Theory]
    [InlineData("Wait -604700, Collect 10", 10)]
    [InlineData("Wait -604700, Collect 300000", 55)]
    [InlineData("Wait -604000, Collect 300, Wait 600, Collect 300, Wait 600, Collect 300, Wait 600, Collect 300", 301)]
    public void A_week_away_brings_no_week_of_clicks(string deeds, int cycles)
    {
        game.Do("Buy");
        game.Time += TimeSpan.FromDays(7);
        Assert.InRange(CyclesPaid(deeds), cycles - 1, cycles + 1);
        Assert.InRange(CyclesPaid(deeds), 0, cycles + 1);
        Assert.InRange(CyclesPaid("Collect 300000"), 1, 310); // just now
    }

    /// <summary>The game merges the bonus with the collect before it, unless a batch leaves in between.</summary>
    [Theory]
    [InlineData("Collect 1800, Bonus 1800")]
    [InlineData("Bonus 3600")]
    public void An_hour_away_is_doubled_once(string deeds)
    {
        game.Do("Buy, Automate");
        game.Time += TimeSpan.FromHours(1);
        Assert.Equal(3600, CyclesPaid(deeds));
        Assert.InRange(CyclesPaid("Bonus 1800"), 0, 20);
    }

    /// <summary>The game has merged what two hours have brought with the bonus for the first, before it could send any of it.</summary>
    [Fact]
    public void Each_of_two_sleeps_is_doubled()
    {
        game.Do("Buy, Automate");
        game.Time += TimeSpan.FromHours(2);
        Assert.Equal(5400, CyclesPaid("Bonus 5400"));
        Assert.Equal(1800, CyclesPaid("Bonus 1800"));
        Assert.InRange(CyclesPaid("Bonus 1800"), 0, 20);
    }

    /// <summary>
    /// The first absence has brought five cycles. Its bonus arrives together with what the second has brought, and the bonus for that
    /// comes later.
    /// </summary>
    [Fact]
    public void The_bonus_for_an_absence_takes_nothing_from_the_next_one()
    {
        using var slow = new ChangedGame(secondsOfCycle: 90);
        slow.Begin("VantorContent1");
        slow.Do("Buy, Automate");
        slow.Time += TimeSpan.FromSeconds(5 * 90);
        slow.Do("Collect 5");
        slow.Time += TimeSpan.FromSeconds(17 * 90 + 30);
        slow.Do("Bonus 22");
        slow.Do("Bonus 17");
        Assert.Equal(70 + 8 * 2 * (5 + 17), slow.Number(Cash));
    }

    /// <summary>Each absence lasts ten cycles and a third. A changed game asks for eleven, and for as many as a bonus.</summary>
    [Theory]
    [InlineData("Bonus 22")]
    [InlineData("Collect 11, Bonus 11")]
    [InlineData("Bonus 11, Bonus 11")]
    public void Asking_for_a_cycle_more_each_time_gains_nothing(string deeds)
    {
        using var slow = new ChangedGame(secondsOfCycle: 90);
        slow.Begin("VantorContent1");
        slow.Do("Buy, Automate");
        for (var absence = 0; absence < 100; absence++)
        {
            slow.Time += TimeSpan.FromSeconds(930);
            slow.Do(deeds);
        }

        var honest = 70 + 8 * 2 * (100 * 930 / 90);
        Assert.InRange(slow.Number(Cash), 0, 1.01 * honest);
    }

    [Fact]
    public void Time_that_was_played_earns_no_bonus()
    {
        game.Do("Buy, Automate");
        for (var save = 0; save < 50; save++)
        {
            game.Time += TimeSpan.FromSeconds(4);
            Assert.Equal(2, CyclesPaid("Collect 2"));
        }

        Assert.InRange(CyclesPaid("Bonus 100"), 0, 11);
    }

    [Fact]
    public void Nothing_is_produced_after_the_moment_that_a_late_batch_tells_of()
    {
        game.Do("Buy, Automate");
        game.Time += TimeSpan.FromDays(10);
        Assert.InRange(CyclesPaid($"Wait {3600 - TenDays}, Collect 1000000"), 1800, 1810);
        Assert.InRange(CyclesPaid("Collect 1000000"), 430_000, 432_900);
    }

    /// <summary>A plain visit collects 3.5 million and invests it then. Each customer costs 2 and brings 8 with each cycle.</summary>
    [Theory]
    [InlineData("Collect 2160, Customers 2", 0)]
    [InlineData("Customers 2, Collect 2160", 0)]
    [InlineData("Bonus 2160, Customers 2", 0)]
    [InlineData("Collect 2160, Customers 2", TenDays / 200)]
    [InlineData("Commercial, Collect 2160", 0)]
    [InlineData("Commercial, Bonus 2160", 0)]
    [InlineData("Commercial, Collect 2160", TenDays / 200)]
    public void An_absence_in_slices_pays_no_more_than_a_plain_visit(string slice, int secondsBetween)
    {
        game.Do("Buy, Automate, Collect 5");
        game.Time += TimeSpan.FromDays(10);
        var slices = Enumerable.Repeat($"Wait {secondsBetween}, {slice}", 200);
        game.Do($"Wait {-200 * secondsBetween}, {string.Join(", ", slices)}, Collect 1000000");

        var earned = game.Number(Cash) + 2 * game.Number("VantorContent1.VantorScheme1.progression");
        var visits = slice.Contains("Bonus") ? 2 : 1; // the video after a time away pays all of it again
        Assert.InRange(earned, 0, visits * 1.01 * 8 * TenDays / 2);
    }

    [Fact]
    public void What_an_absence_has_brought_is_not_invested_before_it()
    {
        game.Do("Buy, Automate, Collect 5");
        game.Time += TimeSpan.FromDays(10);
        game.Do("Goal 1"); // now
        var before = game.Number(Cash);
        game.Do($"Wait {60 - TenDays}, Customers 9, Wait {TenDays - 60}, Collect 1000000");
        Assert.InRange(game.Number(Cash) - before, 0, 1.01 * 8 * TenDays / 2);
    }

    /// <summary>
    /// The player comes back ten seconds before the commercial ends, and gets a second customer. So the scheme pays as much after
    /// the end as it did during the absence, and a changed game gets no more by claiming on both sides of the end.
    /// </summary>
    [Theory]
    [InlineData("Collect 0", 7195)]
    [InlineData("Collect 0, Wait -90, Collect 0, Wait 90", 1_000_000)]
    [InlineData("Bonus 1000000, Wait -90, Bonus 1000000, Wait 90", 1_000_000)]
    public void The_bonus_keeps_its_worth_when_a_commercial_ends_before_it_is_collected(string deeds, int count)
    {
        game.Do("Buy, Automate, Commercial");
        game.Time += TimeSpan.FromSeconds(4 * 3600 - 10);
        game.Do("Collect 7195, Customers 1");
        game.Time += TimeSpan.FromSeconds(20);
        Assert.InRange(
            CyclesPaid($"{string.Join(", ", Enumerable.Repeat(deeds, 100))}, Bonus {count}"),
            2 * 7195,
            2 * 7195 * 1.01
        );
    }

    /// <summary>The player leaves at once. Both cycles that end meanwhile count for the video, though the first began before that.</summary>
    [Fact]
    public void The_cycle_under_way_when_a_scheme_is_automated_is_doubled_as_a_whole()
    {
        using var slow = new ChangedGame(secondsOfCycle: 60);
        slow.Begin("VantorContent1");
        slow.Do("Buy");
        slow.Time += TimeSpan.FromSeconds(50);
        slow.Do("Automate");
        slow.Time += TimeSpan.FromSeconds(75);
        slow.Do("Bonus 4");
        Assert.Equal(70 + 8 * 4, slow.Number(Cash));
    }

    /// <summary>After a slow reply the game's clock is behind, and then runs faster for some seconds. Its schemes do the same.</summary>
    [Fact]
    public void Schemes_may_catch_up_with_the_game_s_clock()
    {
        game.Do("Buy, Automate");
        game.Time += TimeSpan.FromSeconds(60);
        foreach (var lag in new[] { 59, 58, 57 })
            game.Do($"Wait -{lag}, Collect 0");
        Assert.Equal(30, CyclesPaid("Collect 30"));
    }

    [Fact]
    public void The_player_is_paid_on_when_the_server_s_clock_is_set_back()
    {
        game.Do("Buy, Automate");
        game.Time += TimeSpan.FromHours(1);
        game.Do("Collect 1800");

        game.Time -= TimeSpan.FromMinutes(30);
        Assert.Equal(2, CyclesPaid("Wait 1804, Collect 2")); // still stamped in the old time
        for (var save = 0; save < 20; save++)
        {
            game.Time += TimeSpan.FromSeconds(10);
            Assert.Equal(5, CyclesPaid("Collect 5"));
        }
    }

    /// <summary>The last seconds before the server's clock is set back may be unknown to it, when the line is silent or busy.</summary>
    [Theory]
    [InlineData(334, 37)]
    [InlineData(334, 350)]
    [InlineData(260, 400_000)]
    public void What_is_produced_before_the_clock_is_set_back_is_paid_once_even_if_the_server_has_not_heard_of_it(
        int seconds,
        int setback
    )
    {
        game.Do("Buy, Automate");
        game.SteadyTime += TimeSpan.FromSeconds(seconds);
        game.Time += TimeSpan.FromSeconds(seconds - setback);
        Assert.Equal(seconds / 2, CyclesPaid($"Collect {seconds / 2}"));
        Assert.InRange(CyclesPaid("Collect 1000"), 0, 5);
    }

    [Fact]
    public void The_clock_may_be_set_back_between_an_older_version_of_the_server_and_this_one()
    {
        game.Do("Buy, Automate");
        game.WithPlayer(player =>
        {
            var times = player.Notes("timeline");
            foreach (var key in times.Texts.Keys.Where(key => key is "steadyTime" || key.EndsWith(".own")).ToArray())
                times[key] = null;
        });
        game.Time -= TimeSpan.FromDays(1);
        game.SignIn();
        game.Time += TimeSpan.FromSeconds(100);
        Assert.Equal(50, CyclesPaid("Collect 50"));
    }

    [Fact]
    public void A_scheme_that_was_bought_before_the_clock_was_set_back_is_paid_from_then_on()
    {
        game.SteadyTime += TimeSpan.FromSeconds(100);
        game.Time += TimeSpan.FromSeconds(100 - 60);
        game.Do("Wait -10, Buy, Automate, Wait 70, Collect 35"); // after 30 and 100 seconds, by the old time
        Assert.Equal(70 + 8 * 35, game.Number(Cash));
    }

    /// <summary>A laptop wakes with a clock that is some seconds fast, and still has actions from before.</summary>
    [Fact]
    public void What_was_done_before_a_sleep_keeps_its_time_when_the_clock_is_set_right_afterwards()
    {
        game.Do("Buy");
        var done = game.Time += TimeSpan.FromSeconds(5);
        game.Time += TimeSpan.FromHours(6);
        game.Call("service/getServerTime", []);
        game.Time -= TimeSpan.FromSeconds(6);
        game.Call("service/getServerTime", []);
        game.WithPlayer(player => Assert.Equal(done, player.Timeline.Limit(done)));
    }

    [Fact]
    public void A_clock_that_is_set_back_while_the_game_starts_costs_nothing()
    {
        game.Do("Buy, Automate");
        game.Time += TimeSpan.FromHours(6);
        game.SignIn();
        game.Time -= TimeSpan.FromMinutes(4);
        Assert.Equal(10_800, CyclesPaid("Wait 240, Collect 10800"));
    }

    private int CyclesPaid(string deeds)
    {
        var before = game.Number(Cash);
        game.Do(deeds);
        return (int)(game.Number(Cash) - before) / 8;
    }
}
