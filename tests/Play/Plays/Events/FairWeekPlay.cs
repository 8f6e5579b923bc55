/*
 * Plays a whole round of the fair on a schedule and measures its pace and what eggs add to it.
 * PlayWeek enters the next round, plays until twelve hours before its end and calls back after
 * each visit. One play uses the callback to note when milestones fall, the other to hand out and
 * spend eggs; both read the milestone track of the game.
 */
namespace Vantor.Play;

public static class FairWeekPlay
{
    [Play("The sensible player's week at the fair: the seventh and the tenth milestone fall about when the design says")]
    public static void FairWeek(Player player)
    {
        var days = new List<double>();
        using var game = PlayWeek(player, (game, entered) =>
        {
            // A loop, as one visit may pass several milestones: at index 4 with one day noted, it
            // notes the same time twice.
            while (days.Count < Track(game).activeMilestoneDisplayIndex - 1)
                days.Add((game.Time - entered).TotalDays);
        });

        Console.WriteLine($"Milestones after days: {string.Join(", ", days.Select(day => $"{day:0.0}"))}");
        Assert.Equal(10, days.Count);
        // Indexes count from 0, so 6 is the seventh milestone and 9 the tenth.
        Assert.InRange(days[6], 2, 3.6);
        Assert.InRange(days[9], 4.2, 6.2);
    }

    [Play("A day's eggs, spent every day of the fair, bring at most a tenth more tickets, whatever they buy")]
    public static void EggsAtTheFair(Player player)
    {
        var without = CountTickets(player, (_, _) => { });
        foreach (
            var (what, buy) in new (string, Action<SensiblePlayer, double>)[]
            {
                ("cash", (buyer, eggs) => buyer.BuyCash(eggs)),
                ("upgrades", (buyer, eggs) => buyer.BuyUpgrades(eggs)),
            }
        )
        {
            // The gain is a share of the week without eggs: 1100 tickets against 1000 give 0.1.
            var gain = CountTickets(player, buy) / without - 1;
            Console.WriteLine($"The eggs and the pocket money of each day for {what}: {gain:P0} more than {without:0} tickets");
            Assert.InRange(gain, -0.04, 0.15); // a single goal is 3 %
        }
    }

    private static double CountTickets(Player player, Action<SensiblePlayer, double> buy)
    {
        // No day of the fair is -1, so the first visit counts as a new day.
        var day = -1;
        Savings? savings = null;
        using var game = PlayWeek(player, (game, entered) =>
        {
            // Days are whole 24 hours since entering, and only the first visit in each gets eggs.
            if ((int)(game.Time - entered).TotalDays == day)
                return;

            day = (int)(game.Time - entered).TotalDays;
            // Made at the first visit, because it needs the game, and then kept for the whole
            // week.
            var eggs = (savings ??= new Savings(game)).Spend();
            game.Receive(CurrencyIds.Eggs, eggs);
            buy(new SensiblePlayer(game.Session), eggs);
        });
        return Track(game).totalCurrencyCollected;
    }

    /// <param name="doAfterVisit">Called with the game, and when the player entered the fair.</param>
    private static LongGame PlayWeek(Player player, Action<LongGame, TimeSpan> doAfterVisit)
    {
        var game = LongGame.Start(player, Saves.Season3);
        Fair.EnterNextRound(game);
        var (entered, pointless) = (game.Time, new PointlessGoals());
        pointless.Watch(game);
        // The schedule takes a time counted from StartTime, hence the subtraction from the round's
        // end.
        game.PlayOnSchedule(player.FairRound().End - Player.StartTime - TimeSpan.FromHours(12), () =>
        {
            pointless.Watch(game);
            doAfterVisit(game, entered);
        });

        Assert.InRange(pointless.Names.Count, 0, 2); // upgrades wait for cards, which are a matter of luck
        // The game is handed over still open, and the caller disposes it.
        return game;
    }

    private static MilestoneTrack Track(LongGame game) => game.Session.Logic.content!.vantorEvent!.milestoneTrack;
}
