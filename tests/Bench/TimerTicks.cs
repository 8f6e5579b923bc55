/*
 * Compares one tick of the timer service, with 10,000 looping timers subscribed, to a plain loop
 * that calls the same listeners directly. The constructor subscribes them all, so that this isn't
 * timed, and both ways then run again and again on the same objects.
 */
using Tessaro.Engine;

namespace Vantor.Bench;

public sealed class TimerTicks : IComparison, IDisposable
{
    private const int Count = 10_000;

    private readonly Stage stage = new(DateTime.UnixEpoch);
    private readonly VantorTimerService timers = new(new VantorDateTimeUtcProvider(), 1);
    private readonly Listener[] listeners = [.. Enumerable.Range(0, Count).Select(_ => new Listener())];

    public TimerTicks()
    {
        foreach (var listener in listeners)
            timers.Subscribe(listener, 3600, out _, loop: true);
    }

    public string What => $"a tick of {Count:N0} timers that report their progress against telling the listeners in a loop";

    public void Ours() => timers.Tick(1);

    public void Plain()
    {
        foreach (var listener in listeners)
            listener.UpdateProgression(0.5f);
    }

    public void Dispose() => stage.Dispose();

    private sealed class Listener : ITimerListener
    {
        /// <summary>
        /// Adding up gives both ways the same small work in each call.
        /// </summary>
        private float told;

        public void UpdateProgression(float progression) => told += progression;

        public void OnTimerEnded(int count) => told = 0;

        public void OnUnsubscribe() { }
    }
}
