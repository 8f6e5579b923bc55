using System.Collections;

namespace Tessaro.Engine.Tests;

/// <summary>A frame goes on to its end, whatever fails in it.</summary>
public sealed class StageTests : IDisposable
{
    private readonly Stage stage = new(DateTime.UnixEpoch);
    private readonly List<LogEntry> entries = [];

    public StageTests() => stage.Logged += entries.Add;

    public void Dispose() => stage.Dispose();

    [Fact]
    public void A_failing_component_is_named_and_the_next_one_has_its_turn()
    {
        new SceneObject("faulty", new SceneObject("group")).Add<Faulty>();
        var next = new SceneObject("next").Add<Counter>();

        stage.Step(0.1);

        Assert.Equal(1, next.Updates);
        Assert.Equal("Faulty on Stage/group/faulty", Assert.Single(entries).About!.ToString());
    }

    [Fact]
    public void A_failing_listener_leaves_the_next_one_and_the_frame_alone()
    {
        var heard = new List<string>();
        stage.Stepping += Fail;
        stage.Stepping += () => heard.Add("step");
        stage.Get<Screen>().Resized += Fail;
        stage.Get<Screen>().Resized += () => heard.Add("size");

        stage.Step(0.1);
        stage.Get<Screen>().Resize(600, 1000);

        Assert.Equal(["step", "size"], heard);
        Assert.Equal(2, entries.Count);
    }

    [Fact]
    public void A_component_may_destroy_its_object_at_its_own_end()
    {
        var parent = new SceneObject("parent");
        var ending = new SceneObject("ending", parent).Add<Ending>();

        parent.Destroy();

        Assert.Equal((1, false), (ending.Ends, ending.IsAlive));
        Assert.Empty(entries);
    }

    [Fact]
    public void What_an_object_begins_at_its_end_ends_with_it()
    {
        var restless = new SceneObject("restless").Add<Restless>();
        restless.Object.Destroy();
        for (var i = 0; i < 3; i++)
            stage.Step(0.1);

        Assert.Equal((0, 0), (restless.Child!.Updates, restless.Neighbour!.Updates));
        Assert.Equal((0, 1), (restless.Updates, restless.Steps));
    }

    [Fact]
    public void Behind_a_cover_time_stands_still_until_it_is_gone()
    {
        var heard = new List<string>();
        var counter = new SceneObject("counter").Add<Counter>();
        var cover = stage.OpenCover();
        Assert.Same(stage, Stage.Current);

        new SceneObject("shown", cover.Root).Add<Counter>();
        for (var i = 0; i < 3; i++)
            stage.Front.Step(0.1);
        Log.Error("of the cover");
        stage.Post(() => heard.Add("watched"));
        cover.Dispose();
        Assert.Empty(heard);
        stage.Front.Step(0.1);

        Assert.Equal(["watched"], heard);
        Assert.Equal((1, DateTime.UnixEpoch.AddSeconds(0.1)), (counter.Updates, stage.Clock.UtcNow));
        Assert.Equal("of the cover", Assert.Single(entries).Text);
    }

    private static void Fail() => throw new InvalidOperationException("broken");

    private sealed class Faulty : Component
    {
        protected override void OnUpdate() => Fail();
    }

    private sealed class Counter : Component
    {
        public int Updates { get; private set; }

        protected override void OnUpdate() => Updates++;
    }

    private sealed class Restless : Component
    {
        public Counter? Child { get; private set; }

        public Counter? Neighbour { get; private set; }

        public int Updates { get; private set; }

        public int Steps { get; private set; }

        protected override void OnUpdate() => Updates++;

        protected override void OnDisabled() => (Enabled, Enabled) = (false, true);

        protected override void OnDestroyed()
        {
            Child = new SceneObject("child", Object).Add<Counter>();
            Neighbour = Object.Add<Counter>();
            Run(Walk());
        }

        private IEnumerator Walk()
        {
            while (true)
            {
                Steps++;
                yield return null;
            }
        }
    }

    private sealed class Ending : Component
    {
        public int Ends { get; private set; }

        protected override void OnDestroyed()
        {
            if (++Ends < 3)
                Object.Parent!.Destroy();
        }
    }
}
