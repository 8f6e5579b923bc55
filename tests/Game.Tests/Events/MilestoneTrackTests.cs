/*
 * Checks how a milestone track turns currency gains into progress and announcements. Make builds a
 * track of 100, 200 and 300 over the shared saved data, Begin also attaches listeners that write
 * to heard and activates it, and Gain hands out amounts one by one through the game. Progress
 * lives in the saved data, so it passes from one track to the next.
 */
namespace Vantor.Tests;

public sealed class MilestoneTrackTests
{
    private readonly TestSeason game = new();
    private readonly VantorEventSavedData saved = new();
    private readonly List<string> heard = [];

    /// <summary>
    /// A gain of 450 completes the first milestone and leaves 350, although the second needs only
    /// 200. The next gain of 1 completes that one: 351 - 200 = 151.
    /// </summary>
    [Theory]
    [InlineData(new double[] { 99 }, 0, 99)]
    [InlineData(new double[] { 100 }, 1, 0)]
    [InlineData(new double[] { 150 }, 1, 50)]
    [InlineData(new double[] { 450 }, 1, 350)] // one gain completes one milestone at most
    [InlineData(new double[] { 450, 1 }, 2, 151)]
    public void Gains_fill_the_milestones_end_to_end(double[] gains, int index, double progress)
    {
        var track = Begin();

        Gain(gains);

        Assert.Equal((index, progress), (track.activeMilestone!.index, track.activeMilestone.currencyProgression));
        Assert.Equal(index, saved.activeMilestoneIndex);
    }

    [Fact]
    public void Spending_and_gains_before_the_start_dont_count()
    {
        var track = Make();
        Gain(40);
        track.Activate();
        Gain(30);
        game.Take(TestSeason.Beer, 50);

        Assert.Equal(30, track.totalCurrencyCollected);
    }

    [Fact]
    public void After_the_last_milestone_gains_still_add_up()
    {
        var track = Begin();

        Gain(100, 200, 300, 5);

        Assert.Equal(["complete 1", "start 2", "complete 2", "start 3", "complete 3", "all"], heard);
        Assert.True(track.areAllMilestonesComplete);
        Assert.Equal(605, track.totalCurrencyCollected);
    }

    [Fact]
    public void The_track_of_an_earlier_season_counts_no_more()
    {
        // Both tracks share the same saved data, so the first must stop listening or it would go
        // on adding to it.
        Begin().Cleanup();
        var track = Begin();

        Gain(60);

        Assert.Equal(60, track.totalCurrencyCollected);
    }

    [Fact]
    public void After_a_restart_the_last_completion_is_told_once_more()
    {
        var save = new VantorGameSave();
        var before = new VantorEventSavedData();
        before.Load("Fair", save);
        // The first two milestones take 300, so 310 with index 2 means 10 into the third. The
        // gains of 1 and 1 bring it to 12, and only one repeated completion is heard.
        before.Progress(310);
        before.SetActiveMilestone(2);
        before.Save("Fair", save);
        saved.Load("Fair", save);
        var track = Begin();

        Gain(1, 1);

        Assert.Equal(["complete 2"], heard);
        Assert.Equal(12, track.activeMilestone!.currencyProgression);
    }

    [Fact]
    public void A_save_beyond_the_end_gives_a_complete_track()
    {
        // The index 7 lies beyond the three milestones; the track counts as complete without
        // announcing anything.
        saved.SetActiveMilestone(7);
        var track = Begin();

        Gain(5);

        Assert.True(track.areAllMilestonesComplete);
        Assert.Empty(heard);
    }

    private MilestoneTrack Make()
    {
        var data = new VantorEventData
        {
            milestoneCurrencyId = TestSeason.Beer,
            milestoneDatas = [new() { amount = 100 }, new() { amount = 200 }, new() { amount = 300 }],
        };
        return new MilestoneTrack(data, saved, game.Season, game.Timer, game.Queue);
    }

    private MilestoneTrack Begin()
    {
        var track = Make();
        // The listeners are attached before Activate, yet the start of the first milestone isn't
        // heard, as the expected lists show.
        track.onMilestoneStart += milestone => heard.Add($"start {milestone!.displayIndex}");
        track.onMilestoneComplete += milestone => heard.Add($"complete {milestone!.displayIndex}");
        track.onAllMilestonesComplete += _ => heard.Add("all");
        track.Activate();
        return track;
    }

    /// <summary>
    /// The amounts are given separately because a single gain completes one milestone at most.
    /// </summary>
    private void Gain(params double[] amounts) => Array.ForEach(amounts, amount => game.Give(TestSeason.Beer, amount));
}
