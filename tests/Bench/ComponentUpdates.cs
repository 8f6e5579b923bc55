/*
 * Measures what the engine adds to 20,000 component updates: a stage step reaches each counter
 * through OnUpdate, the loop calls the same Count method directly, so the work per counter is
 * equal.
 */
using Tessaro.Engine;

namespace Vantor.Bench;

public sealed class ComponentUpdates : IComparison, IDisposable
{
    private const int Count = 20_000;

    private readonly Stage stage = new(DateTime.UnixEpoch);
    private readonly Counter[] counters = new Counter[Count];

    public ComponentUpdates()
    {
        // The scene objects name no stage, so the stage has to exist before them.
        for (var i = 0; i < Count; i++)
            counters[i] = new SceneObject("counter").Add<Counter>();
    }

    public string What => $"a frame with {Count:N0} updating components against calling their methods in a loop";

    public void Ours() => stage.Step(0.02);

    public void Plain()
    {
        foreach (var counter in counters)
            counter.Count();
    }

    public void Dispose() => stage.Dispose();

    private sealed class Counter : Component
    {
        private float seconds;

        public void Count() => seconds += Clock.Delta;

        protected override void OnUpdate() => Count();
    }
}
