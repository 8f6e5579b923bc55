using System.Collections;

namespace Tessaro.Engine.Tests;

public sealed class SequenceTests : IDisposable
{
    private readonly Stage stage = new(new DateTime(2030, 1, 1, 0, 0, 0, DateTimeKind.Utc));
    private readonly Host host;
    private readonly List<string> steps = [];

    public SequenceTests() => host = new SceneObject("host").Add<Host>();

    public void Dispose() => stage.Dispose();

    [Fact]
    public void The_first_step_runs_in_the_starting_call_and_the_next_one_frame_later()
    {
        host.Run(Count(3));
        Assert.Equal(["0"], steps);

        stage.Step(0.1);
        Assert.Equal(["0", "1"], steps);
    }

    [Fact]
    public void Scaled_waits_stand_still_with_the_clock_and_real_ones_go_on()
    {
        stage.Clock.Scale = 0;
        host.Run(After(new Seconds(1), "scaled"));
        host.Run(After(new RealSeconds(1), "real"));

        for (var i = 0; i < 11; i++)
            stage.Step(0.1);

        Assert.Equal(["real"], steps);
    }

    [Theory]
    [InlineData(1, 10, 0.1)]
    [InlineData(0.1f, 1, 0.1)]
    [InlineData(0.5f, 30, 1 / 60.0)]
    public void A_wait_ends_with_the_frame_that_completes_it(float seconds, int frames, double frame)
    {
        host.Run(After(new Seconds(seconds), "scaled"));
        host.Run(After(new RealSeconds(seconds), "real"));

        for (var i = 1; i < frames; i++)
            stage.Step(frame);
        Assert.Empty(steps);
        stage.Step(frame);
        Assert.Equal(["scaled", "real"], steps);
    }

    [Fact]
    public void A_sequence_that_waits_for_another_goes_on_when_that_ends_but_never_when_it_is_stopped()
    {
        var ends = host.Run(Count(2));
        var stopped = host.Run(Count(2));
        host.Run(After(ends, "after the end"));
        host.Run(After(stopped, "after the stop"));
        steps.Clear();

        stopped.Stop();
        for (var i = 0; i < 5; i++)
            stage.Step(0.1);

        Assert.Equal(["1", "after the end"], steps);
    }

    [Fact]
    public void A_step_that_stops_its_own_host_runs_to_its_end_and_no_further()
    {
        host.Run(StopOwnHost());
        for (var i = 0; i < 3; i++)
            stage.Step(0.1);

        Assert.Equal(["stopped", "same step"], steps);
    }

    [Fact]
    public void Deactivating_or_destroying_the_object_ends_its_sequences()
    {
        host.Run(Count(9));
        host.Object.IsActiveSelf = false;
        host.Object.IsActiveSelf = true;
        stage.Step(0.1);
        host.Run(Count(9));
        host.Object.Destroy();
        stage.Step(0.1);

        Assert.Equal(["0", "0"], steps);
    }

    [Fact]
    public void A_failing_step_ends_its_sequence_with_a_log_entry_and_leaves_the_others_alone()
    {
        var entries = new List<LogEntry>();
        stage.Logged += entries.Add;
        host.Run(Fail());
        host.Run(After(new FaultyWait(), "never"));
        host.Run(Count(3));

        stage.Step(0.1);
        stage.Step(0.1);

        Assert.Equal(["0", "1", "2"], steps);
        Assert.Equal([LogLevel.Exception, LogLevel.Exception], entries.Select(entry => entry.Level));
    }

    [Fact]
    public void A_failing_listener_of_the_log_leaves_whoever_writes_alone()
    {
        stage.Logged += static _ => throw new InvalidOperationException("listener");
        host.Run(Fail());
        Log.Error("written");
        host.Run(Count(1));

        Assert.Equal(["0"], steps);
    }

    private IEnumerator Count(int to)
    {
        for (var i = 0; i < to; i++)
        {
            steps.Add(i.ToString());
            yield return null;
        }
    }

    private IEnumerator After(object wait, string word)
    {
        yield return wait;
        steps.Add(word);
    }

    private IEnumerator StopOwnHost()
    {
        host.StopAll();
        steps.Add("stopped");
        steps.Add("same step");
        yield return null;
        steps.Add("too far");
    }

    private static IEnumerator Fail()
    {
        yield return null;
        throw new InvalidOperationException("broken");
    }

    private sealed class Host : Component;

    private sealed class FaultyWait : IPending
    {
        public bool IsDone => throw new InvalidOperationException("broken");
    }
}
