namespace Vantor.Play;

public static class FairWeekPlay
{
    [Play("The sensible player's week at the fair: the seventh and the tenth milestone fall about when the design says")]
    public static void FairWeek(Player player)
    {
        using var game = LongGame.Start(player, Saves.InEvent, writesJournal: false);
        game.Session.Services.actionManager.SetVerifyInterval(120);
        var round = player.FairRound();
        var (entered, end) = (game.Time, round.End - Player.StartTime - TimeSpan.FromHours(12));
        var days = new List<double>();
        while (game.Time < end)
        {
            var (isThere, until) = PlaySchedule.At(game.Time - entered);
            if (isThere)
                game.Play(entered + until);
            else
                game.LeaveFor(entered + until - game.Time);

            var track = game.Session.Logic.content!.vantorEvent!.milestoneTrack;
            while (days.Count < track.activeMilestoneDisplayIndex - 1)
                days.Add((game.Time - entered).TotalDays);
        }

        Console.WriteLine($"Milestones after days: {string.Join(", ", days.Select(day => $"{day:0.0}"))}");
        Assert.Equal(10, days.Count);
        Assert.InRange(days[6], 2, 3.6);
        Assert.InRange(days[9], 4.2, 6.2);
    }
}
