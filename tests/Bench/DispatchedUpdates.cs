/*
 * Compares two ways to call 10,000 objects once a frame. On one stage a single update manager
 * calls plain objects through IUpdateable, on the other the engine calls as many components
 * itself. Both kinds only add up the frame's time, so the difference lies in the calls.
 */
using Tessaro.Engine;

namespace Vantor.Bench;

public sealed class DispatchedUpdates : IComparison, IDisposable
{
    private const int Count = 10_000;

    private readonly Stage dispatched = new(DateTime.UnixEpoch);
    private readonly Stage driven;

    public DispatchedUpdates()
    {
        var updates = new SceneObject("updates").Add<VantorGlobalUpdateManager>();
        for (var i = 0; i < Count; i++)
            updates.AddToUpdate(new Counter());

        // Made only after the first stage is filled: the scene objects name no stage, so the order
        // of construction decides where they belong.
        driven = new Stage(DateTime.UnixEpoch);
        for (var i = 0; i < Count; i++)
            new SceneObject("counter").Add<CountingComponent>();
    }

    public string What =>
        $"a frame with {Count:N0} objects called by the update manager against as many components called by the engine";

    public void Ours() => dispatched.Step(0.02);

    public void Plain() => driven.Step(0.02);

    public void Dispose()
    {
        dispatched.Dispose();
        driven.Dispose();
    }

    private sealed class Counter : IUpdateable
    {
        private float seconds;

        public void DoUpdate(float deltaTime, float unscaledDeltaTime) => seconds += deltaTime;
    }

    private sealed class CountingComponent : Component
    {
        private float seconds;

        protected override void OnUpdate() => seconds += Clock.Delta;
    }
}
