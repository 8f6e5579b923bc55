using Tessaro.Engine;
using Vantor;

namespace Tessaro.Core.Tests;

public sealed class GameClockTests : IDisposable
{
    private readonly Stage stage = new(new DateTime(2030, 1, 1, 0, 0, 0, DateTimeKind.Utc));
    private readonly VantorDateTimeUtcProvider clock = new();

    public void Dispose() => stage.Dispose();

    private double Ahead => (clock.now - stage.Clock.UtcNow).TotalSeconds;

    [Fact]
    public void The_first_server_time_counts_at_once_and_a_later_one_is_blended_in()
    {
        Synchronise(5);
        Assert.Equal(5, Ahead);

        Synchronise(8);
        var before = Ahead;
        for (var frame = 0; frame < 30; frame++)
        {
            stage.Step(1 / 60.0);
            Assert.InRange(Ahead - before, 0.04, 0.06);
            before = Ahead;
        }

        for (var frame = 0; frame < 40; frame++)
            stage.Step(1 / 60.0);
        Assert.Equal(8, Ahead);

        Synchronise(8.01); // too little to be seen
        Assert.Equal(8.01, Ahead, 0.001);
    }

    [Fact]
    public void The_blend_outlives_a_restart_and_a_slow_frame_rate()
    {
        Synchronise(5);
        Synchronise(105);
        TaskManager.CreateTask(null, persistent: false);
        TaskManager.Reset();
        for (var frame = 0; frame < 9; frame++)
            stage.Step(0.25);

        Assert.Equal(105, Ahead);
    }

    /// <summary>The server's clock was set back, or the first reply was hours late because the computer slept.</summary>
    [Theory]
    [InlineData(-5 * 86400)]
    [InlineData(7 * 3600)]
    public void Hours_count_at_once_so_that_no_action_happens_between_two_times_of_the_server(double ahead)
    {
        Synchronise(5);
        Synchronise(ahead);
        Assert.Equal(ahead, Ahead);
    }

    [Fact]
    public void A_jump_of_the_devices_clock_counts_only_when_the_server_confirms_it()
    {
        Synchronise(5);
        var before = clock.now;
        stage.Clock.MoveDeviceTime(TimeSpan.FromHours(8));
        Assert.Equal(before, clock.now);

        Synchronise(5);
        Assert.Equal(before.AddHours(8), clock.now);
    }

    [Fact]
    public void A_second_sleep_counts_at_once_even_if_the_first_was_confirmed_only_after_it()
    {
        Synchronise(5);
        stage.Clock.MoveDeviceTime(TimeSpan.FromMinutes(20));
        stage.Clock.MoveDeviceTime(TimeSpan.FromMinutes(30));
        Synchronise(5 - 30 * 60); // written between the two

        Synchronise(5);
        Assert.Equal(5, Ahead);
    }

    [Fact]
    public void Dates_stop_at_the_end_of_their_range()
    {
        var day = TimeSpan.FromDays(1);
        Assert.Equal(DateTime.MinValue, Vantor.TimeUtils.SafeSubtract(DateTime.MinValue, day));
        Assert.Equal(DateTime.MaxValue, Vantor.TimeUtils.SafeSubtract(DateTime.MaxValue, -day));
    }

    private void Synchronise(double ahead) => clock.UpdateServerTime(stage.Clock.UtcNow.AddSeconds(ahead).ToUnixMilliseconds());
}
