/*
 * Feeds FramePace with made-up durations and checks when it slows down and when it wakes.
 * BeginFrame takes the seconds that have passed, the focus and whether a cover shows, and returns
 * whether to draw; NoteDrawn tells it what a drawing cost, and Touch ends any slowdown. No real
 * time passes.
 */
namespace Tessaro.Engine.Tests;

public sealed class FramePaceTests
{
    private readonly FramePace pace = new();

    [Theory]
    [InlineData(5, false, false, false)] // what the last click set off still runs
    [InlineData(10, false, false, true)]
    [InlineData(600, true, false, false)]
    [InlineData(40, false, true, false)] // a commercial
    [InlineData(600, false, true, true)] // its last picture, which waits for a click
    public void Only_a_window_that_is_left_alone_rests(int seconds, bool hasFocus, bool showsCover, bool rests)
    {
        pace.BeginFrame(seconds, hasFocus, showsCover);
        Assert.Equal(rests, pace.IsResting);
    }

    [Theory]
    [InlineData(0.002, 95, 100)]
    [InlineData(0.06, 15, 20)] // it could draw 166
    [InlineData(0.5, 9, 11)]
    public void A_slow_machine_draws_less_often_while_it_rests(double frame, int fewest, int most)
    {
        // The drawings all take equally long, so the expected counts hold whether the pace goes by
        // the last one or by a mean.
        for (var i = 0; i < 100; i++)
            pace.NoteDrawn(frame);
        // A minute without focus starts the rest, so that the count below covers resting frames
        // only.
        pace.BeginFrame(60, hasFocus: false, showsCover: false);

        var drawn = Enumerable.Range(0, 100).Count(_ => pace.BeginFrame(FramePace.RestingStep, false, false));
        Assert.InRange(drawn, fewest, most);
    }

    [Theory]
    [InlineData(5, true, false, 0)]
    [InlineData(10, true, false, 1 / 30.0)]
    [InlineData(10, true, true, 0)] // a commercial is watched without a touch
    [InlineData(10, false, false, FramePace.RestingStep)]
    public void A_window_that_nobody_touches_slows_down_until_the_next_touch(
        int seconds,
        bool hasFocus,
        bool showsCover,
        double step
    )
    {
        pace.BeginFrame(seconds, hasFocus, showsCover);
        Assert.Equal((step, step > 0), (pace.LeastStep, pace.IsCalm));

        // Works at once, without another BeginFrame.
        pace.Touch();
        Assert.Equal((0, false), (pace.LeastStep, pace.IsCalm));
    }

    [Fact]
    public void What_follows_a_commercial_is_shown_in_full()
    {
        // The 30 seconds under the cover mustn't count as idle: ten would be enough to calm the
        // window as soon as the cover is gone.
        pace.BeginFrame(30, hasFocus: true, showsCover: true);
        pace.BeginFrame(0.01, hasFocus: true, showsCover: false);
        Assert.False(pace.IsCalm);
    }

    [Fact]
    public void A_touch_ends_the_rest_at_once()
    {
        // After a drawing that took a whole second, a resting window would draw rarely. So a frame
        // drawn 0.01 seconds after the touch shows that the rest is over.
        pace.NoteDrawn(1);
        pace.BeginFrame(60, hasFocus: false, showsCover: false);
        pace.Touch();

        Assert.False(pace.IsResting);
        Assert.True(pace.BeginFrame(0.01, hasFocus: false, showsCover: false));
    }
}
