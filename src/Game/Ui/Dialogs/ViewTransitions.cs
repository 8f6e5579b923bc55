using System.Collections;
using Tessaro.Core;

namespace Vantor;

/// <summary>Runs the entry and exit transitions of views, one at a time for each view.</summary>
internal sealed class ViewTransitions
{
    private readonly Dictionary<IView, Transition> running = [];

    public int Count => running.Count;

    /// <param name="onEnd">Called when the steps have ended, but not if the transition is stopped.</param>
    public void Run(IView view, IEnumerator steps, Action onEnd)
    {
        var transition = new Transition(steps);
        running[view] = transition;
        transition.Whole = new Task(WaitFor(view, transition, onEnd));
    }

    /// <summary>Returns false if the view has no running transition.</summary>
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
            yield return null; // this also ends if the steps throw, so a view never stays half open

        running.Remove(view);
        onEnd();
    }

    private sealed class Transition(IEnumerator steps)
    {
        public Task Steps { get; } = new(steps, autoStart: false);

        public Task? Whole { get; set; }
    }
}
