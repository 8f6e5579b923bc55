using Tessaro.Engine;

namespace Tessaro.Core.Tests;

public sealed class UpdateManagerTests : IDisposable
{
    private readonly Stage stage = new(DateTime.UnixEpoch);
    private readonly Vantor.VantorGlobalUpdateManager updates;
    private readonly List<string> calls = [];

    public UpdateManagerTests() => updates = new SceneObject("updates").Add<Vantor.VantorGlobalUpdateManager>();

    public void Dispose() => stage.Dispose();

    [Fact]
    public void An_object_is_called_once_in_each_of_its_lists()
    {
        var all = new Member(calls, "all");
        updates.AddToUpdate(all);
        updates.AddToUpdate(all);
        updates.AddToLateUpdate(all);
        updates.AddToFixedUpdate(all);
        stage.Clock.Scale = 2;
        stage.Step(0.01);
        Assert.Equal(["all fixed 0.02", "all 0.02 0.01", "all late 0.02 0.01"], calls);

        updates.RemoveFromUpdate(all);
        updates.RemoveFromUpdate(all);
        Assert.Equal(["all fixed 0.02", "all late 0.02 0.01"], Next());
    }

    [Fact]
    public void A_member_that_leaves_in_its_own_call_ends_the_walk_for_this_frame()
    {
        Member a = new(calls, "a"),
            b = new(calls, "b"),
            c = new(calls, "c");
        b.Then = () => updates.RemoveFromUpdate(b);
        foreach (var member in new[] { a, b, c })
            updates.AddToUpdate(member);

        Assert.Equal(["a 0.01 0.01", "b 0.01 0.01"], Next());
        Assert.Equal(["a 0.01 0.01", "c 0.01 0.01"], Next());
    }

    [Fact]
    public void A_member_that_comes_during_the_walk_is_called_in_it_and_one_that_is_removed_before_its_turn_is_not()
    {
        Member a = new(calls, "a"),
            b = new(calls, "b"),
            c = new(calls, "c"),
            d = new(calls, "d");
        a.Then = () =>
        {
            updates.AddToUpdate(d);
            updates.RemoveFromUpdate(b);
        };
        foreach (var member in new[] { a, b, c })
            updates.AddToUpdate(member);

        Assert.Equal(["a 0.01 0.01", "c 0.01 0.01", "d 0.01 0.01"], Next());
    }

    [Fact]
    public void The_variant_by_index_skips_the_member_behind_one_that_leaves_and_lets_new_ones_wait()
    {
        var byIndex = new SceneObject("by index").Add<GlobalUpdateManagerList>();
        Member a = new(calls, "a"),
            b = new(calls, "b"),
            c = new(calls, "c"),
            d = new(calls, "d");
        a.Then = () =>
        {
            byIndex.RemoveFromUpdate(a);
            byIndex.AddToUpdate(d);
        };
        foreach (var member in new[] { a, b, c })
            byIndex.AddToUpdate(member);

        Assert.Equal(["a 0.01 0.01", "c 0.01 0.01", "d 0.01 0.01"], Next()); // d has taken the place that became free
        Assert.Equal(["b 0.01 0.01", "c 0.01 0.01", "d 0.01 0.01"], Next());
    }

    private List<string> Next()
    {
        calls.Clear();
        stage.Step(0.01);
        return calls;
    }

    private sealed class Member(List<string> calls, string name)
        : Vantor.IUpdateable,
            Vantor.ILateUpdateable,
            Vantor.IFixedUpdateable
    {
        public Action? Then { get; set; }

        public void DoUpdate(float deltaTime, float unscaledDeltaTime)
        {
            calls.Add($"{name} {deltaTime} {unscaledDeltaTime}");
            Then?.Invoke();
        }

        public void DoLateUpdate(float deltaTime, float unscaledDeltaTime) =>
            calls.Add($"{name} late {deltaTime} {unscaledDeltaTime}");

        public void DoFixedUpdate(float fixedDeltaTime) => calls.Add($"{name} fixed {fixedDeltaTime}");
    }
}
