using Tessaro.Engine;
using Vantor;

namespace Tessaro.Core.Tests;

public sealed class TimerServiceTests : IDisposable
{
    private readonly Stage stage = new(new DateTime(2030, 1, 1, 0, 0, 0, DateTimeKind.Utc));
    private readonly VantorTimerService timers = new(new VantorDateTimeUtcProvider(), 1);
    private readonly VantorGlobalUpdateManager updates;
    private readonly List<string> heard = [];

    public TimerServiceTests()
    {
        updates = new SceneObject("updates").Add<VantorGlobalUpdateManager>();
        timers.Load(updates, null);
    }

    public void Dispose() => stage.Dispose();

    [Fact]
    public void A_looping_start_in_the_past_reports_what_was_missed_and_keeps_its_phase()
    {
        Assert.True(timers.Subscribe(Listener("a"), 10, timers.now.AddSeconds(-35), out _, loop: true));
        Assert.Equal(["a ended 3"], heard);

        Pass(4);
        Assert.Equal("a 0.9", heard[^1]);
        Pass(1);
        Assert.Equal("a ended 1", heard[^1]);
    }

    [Fact]
    public void A_single_duration_that_has_passed_is_told_at_once_and_not_kept()
    {
        Assert.False(timers.Subscribe(Listener("a"), 10, timers.now.AddSeconds(-20), out var id, loop: false));

        Assert.NotEqual(0u, id);
        Assert.False(timers.Contains(id));
        Assert.Equal(["a ended 1"], heard);
    }

    [Fact]
    public void Those_that_end_together_are_told_newest_first_and_then_let_go()
    {
        foreach (var name in new[] { "a", "b" })
            timers.Subscribe(Listener(name), 1, out _, loop: false);
        Pass(1);
        Pass(1);

        Assert.Equal(["b ended 1", "b left", "a ended 1", "a left"], heard);
    }

    [Fact]
    public void An_unsubscription_waits_for_the_next_tick_and_comes_before_all_else_there()
    {
        timers.Subscribe(Listener("a"), 10, out var a, loop: true);
        timers.Subscribe(Listener("b"), 10, out _, loop: true);
        timers.Unsubscribe(a);
        timers.Unsubscribe(a);
        Assert.True(timers.Contains(a));

        Pass(1);
        Assert.Equal(["a left", "b 0.1"], heard);
        Assert.False(timers.Contains(a));
    }

    [Fact]
    public void After_a_pause_a_listener_that_has_subscribed_anew_is_told_once()
    {
        var listener = Listener("a");
        timers.Subscribe(listener, 10, out var old, loop: true);
        timers.Unsubscribe(old);
        timers.Subscribe(listener, 10, out _, loop: true);
        stage.Clock.Skip(TimeSpan.FromSeconds(25));
        timers.CatchUp(_ => true);

        Assert.Equal(["a ended 2"], heard);
    }

    [Fact]
    public void A_future_start_counts_up_from_below_zero()
    {
        timers.Subscribe(Listener("a"), 10, timers.now.AddSeconds(5), out _, loop: false);
        Pass(1);

        Assert.Equal(["a -0.4"], heard);
    }

    [Fact]
    public void Clearing_forgets_old_ids_so_that_they_cannot_end_a_new_subscription()
    {
        timers.Subscribe(Listener("a"), 10, out var old, loop: true);
        timers.Unsubscribe(old);
        timers.Clear();
        timers.Subscribe(Listener("b"), 10, out var fresh, loop: true);
        Pass(1);

        Assert.Equal(old, fresh);
        Assert.True(timers.Contains(fresh));
        Assert.Equal(["b 0.1"], heard);
    }

    [Fact]
    public void A_listener_may_clear_the_list_while_it_is_told()
    {
        timers.Subscribe(Listener("a"), 10, out _, loop: true);
        timers.Subscribe(Listener("b", () =>
            {
                timers.Clear();
                timers.Subscribe(Listener("c"), 10, out _, loop: true);
            }), 1, out _, loop: false);
        Pass(1);
        Pass(1);

        Assert.Equal(["b ended 1", "c 0.1"], heard);
    }

    [Fact]
    public void A_listener_that_throws_keeps_no_other_from_being_told()
    {
        Action fails = () => throw new InvalidOperationException("broken");
        timers.Subscribe(Listener("old"), 1, out _, loop: true);
        timers.Subscribe(Listener("loop", fails), 1, out _, loop: true);
        timers.Subscribe(Listener("once", fails), 1, out _, loop: false);
        Pass(1);
        Pass(1);

        Assert.Equal(2, heard.Count(line => line == "old ended 1"));
        Assert.Equal(2, heard.Count(line => line == "loop ended 1"));
        Assert.Equal(["once ended 1", "once left"], heard.Where(line => line.StartsWith("once")));
    }

    [Fact]
    public void After_a_long_frame_the_missed_ticks_follow_one_a_frame()
    {
        timers.Subscribe(Listener("a"), 100, out _, loop: true);
        Pass(3.5);
        for (var i = 0; i < 5; i++)
            Pass(0.01);

        Assert.Equal(3, heard.Count);
    }

    [Fact]
    public void A_simulated_clock_runs_with_the_ticks_of_its_service()
    {
        var fast = new Services.Time.ManualTimerService(new Services.Time.SimulateTimeProvider(10));
        fast.Subscribe(Listener("a"), 15, DateTime.MinValue, out _, loop: true);
        fast.Tick(1);
        fast.Tick(1);

        Assert.Equal("a ended 1", heard[^1]);
    }

    [Fact]
    public void Ten_thousand_subscriptions_miss_no_round_of_a_day_and_their_ticks_make_no_garbage()
    {
        var quiet = new Quiet();
        var ids = new uint[10_000];
        for (var i = 0; i < ids.Length; i++)
            timers.Subscribe(quiet, 3600, out ids[i], loop: true);

        const int Ticks = 24 * 12;
        var allocatedBefore = GC.GetAllocatedBytesForCurrentThread();
        for (var i = 0; i < Ticks; i++)
            Pass(300);
        var allocated = GC.GetAllocatedBytesForCurrentThread() - allocatedBefore;

        Assert.Equal(24 * ids.Length, quiet.Rounds);
        Assert.InRange(allocated / Ticks, 0, ids.Length); // less than a byte for each

        Array.ForEach(ids, timers.Unsubscribe);
        Pass(3600);
        Assert.Equal((24 * ids.Length, ids.Length), (quiet.Rounds, quiet.Left));
    }

    [Theory]
    [InlineData(false, 30_000, 1, 0)]
    [InlineData(false, -1, 0, 0)]
    [InlineData(true, -90_000, 1, 30_000)]
    public void A_countdown_tells_its_end_once_and_keeps_its_rhythm_when_it_repeats(
        bool repeats,
        long left,
        int told,
        long leftAfter
    )
    {
        var resets = 0;
        var countdown = new CountdownTimer(timers, 60_000, timers.GetUnixTimeStampInMilliseconds() - 60_000 + left, repeats);
        countdown.OnTimerReset += () => resets++;
        updates.AddToUpdate(countdown);
        if (left > 0)
            Pass(left / 1000.0);
        Pass(0);
        Pass(0);

        Assert.Equal(told, resets);
        Assert.Equal(leftAfter, countdown.TimeLeft);
    }

    private void Pass(double seconds) => stage.Step(seconds);

    private ITimerListener Listener(string name, Action? atEnd = null) => new Ear(heard, name, atEnd);

    private sealed class Ear(List<string> heard, string name, Action? atEnd) : ITimerListener
    {
        public void UpdateProgression(float progression) => heard.Add($"{name} {progression}");

        public void OnTimerEnded(int count)
        {
            heard.Add($"{name} ended {count}");
            atEnd?.Invoke();
        }

        public void OnUnsubscribe() => heard.Add($"{name} left");
    }

    private sealed class Quiet : ITimerListener
    {
        public int Rounds { get; private set; }

        public int Left { get; private set; }

        public void UpdateProgression(float progression) { }

        public void OnTimerEnded(int count) => Rounds += count;

        public void OnUnsubscribe() => Left++;
    }
}
