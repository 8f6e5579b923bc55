using System.Collections;
using Tessaro.Core;

namespace Vantor;

/// <summary>The coming and going of views: each has one such transition at a time, and whoever stops it stops all of it.</summary>
internal sealed class ViewTransitions
{
    private readonly Dictionary<IView, Transition> running = [];

    public int Count => running.Count;

    /// <param name="onEnd">Called when the steps have ended. Who stops the transition calls nobody.</param>
    public void Run(IView view, IEnumerator steps, Action onEnd)
    {
        var transition = new Transition(steps);
        running[view] = transition;
        transition.Whole = new Task(WaitFor(view, transition, onEnd));
    }

    /// <summary>False when the view has no transition.</summary>
    public bool Stop(IView view)
    {
        if (!running.Remove(view, out var transition))
            return false;

        transition.Whole?.Stop();
        transition.Steps.Stop();
        return true;
    }

    private IEnumerator WaitFor(IView view, Transition transition, Action onEnd)
    {
        transition.Steps.Start();
        while (transition.Steps.IsAlive)
            yield return null; // also ends when the steps fail: no view may hang between here and there

        running.Remove(view);
        onEnd();
    }

    private sealed class Transition(IEnumerator steps)
    {
        public Task Steps { get; } = new(steps, autoStart: false);

        public Task? Whole { get; set; }
    }
}
