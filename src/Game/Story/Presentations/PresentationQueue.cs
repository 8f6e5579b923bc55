using System.Collections;
using Tessaro.Core;
using Tessaro.Engine;

namespace Vantor;

/// <summary>
/// Lets presentations take their turns: each waits until the rules of its type let it start beside what runs.
/// </summary>
/// <remarks>A presentation may end before its start returns, and its end may start others, so every step looks at the lists anew.</remarks>
public sealed class PresentationQueue
{
    private readonly List<IPresentable> presentables = [];
    private readonly List<IPresentable> _activePresentations = [];
    private IEventManager? eventManager;
    private PresentationManager? presentationManager;
    private bool _isFTUE;
    private bool isClearing;

    /// <summary>The last presentation has ended.</summary>
    public event Action? onAllComplete;

    public IReadOnlyList<IPresentable> activePresentations => _activePresentations;

    /// <summary>A tutorial plays or waits to be played.</summary>
    public bool isFTUE => _activePresentations.Concat(presentables).Any(IsTutorial);

    /// <summary>Nothing is shown, and nothing waits.</summary>
    public bool IsEmpty => presentables.Count == 0 && _activePresentations.Count == 0;

    /// <summary>Only the game's main queue has a manager, whose state decides when messages may be shown.</summary>
    public void Init(PresentationManager presentationManager) => this.presentationManager = presentationManager;

    /// <summary>It starts at the end of the frame at the earliest.</summary>
    public void Enqueue(IPresentable presentable, IEventManager? eventManager)
    {
        this.eventManager = eventManager;
        presentables.Insert(FindPlace(presentable.presentationType), presentable);
        _ = new Task(ShowAtEndOfFrame());
    }

    /// <summary>Starts everything that may start now.</summary>
    public void ShowValidPresentations()
    {
        _isFTUE = isFTUE;
        for (var i = 0; i < presentables.Count; )
        {
            var next = presentables[i];
            if (CanPresent(next) && !WaitsAsMessage(next))
                ShowPresentation(next);
            else
                i++;
        }

        // Rules can make two presentations wait for each other. Then the first one starts, or the next if it can't be shown.
        while (_activePresentations.Count == 0 && presentables.Find(waiting => !WaitsAsMessage(waiting)) is { } first)
            ShowPresentation(first);
    }

    /// <summary>
    /// Waiting ones are dropped without notice, and running ones are cancelled. The queue continues at the end of the frame.
    /// </summary>
    public void RemovePresentationsOfType(PresentationType type)
    {
        WithoutPasses(() =>
        {
            presentables.RemoveAll(waiting => waiting.presentationType == type);
            CancelActive(running => running.presentationType == type);
        });
        if (presentables.Count > 0)
            _ = new Task(ShowAtEndOfFrame());
    }

    /// <param name="exception">A running presentation that goes on.</param>
    public void Clear(IPresentable? exception) =>
        WithoutPasses(() =>
        {
            CancelActive(running => running != exception);
            presentables.Clear();
        });

    public void ClearActivePresentations() =>
        WithoutPasses(() =>
        {
            CancelActive(_ => true);
            _activePresentations.Clear();
        });

    public void Cleanup()
    {
        Clear(null);
        ClearActivePresentations();
    }

    /// <summary>The first one that waits.</summary>
    public bool TryGetPresentable(PresentationType type, out IPresentable? presentable)
    {
        presentable = presentables.Find(waiting => waiting.presentationType == type);
        return presentable is not null;
    }

    public bool HasPresentationOfType(PresentationType type, Func<IPresentable, bool>? predicate) =>
        _activePresentations
            .Concat(presentables)
            .Any(one => one.presentationType == type && (predicate is null || predicate(one)));

    private static bool IsTutorial(IPresentable presentable) =>
        presentable is IPlotpointSequence { data.plotpointFormat: (int)PlotpointSequenceFormat.FTUE };

    private IEnumerator ShowAtEndOfFrame()
    {
        yield return EndOfFrame.Instance;
        ShowValidPresentations();
    }

    /// <summary>Milestones come before the story, and offers after it.</summary>
    private int FindPlace(PresentationType type)
    {
        int Last(PresentationType other) => presentables.FindLastIndex(waiting => waiting.presentationType == other);

        var place = type switch
        {
            PresentationType.EventMilestoneComplete => Last(PresentationType.Plotpoint),
            PresentationType.OfferDisplay when Last(PresentationType.Plotpoint) is var scene and >= 0 => scene + 1,
            PresentationType.Plotpoint => Last(PresentationType.OfferDisplay),
            _ => -1,
        };
        return place < 0 ? presentables.Count : place;
    }

    private bool CanPresent(IPresentable presentable)
    {
        if (presentables.Count == 1 && _activePresentations.Count == 0)
            return true;

        foreach (var behaviour in PresentationUtilities.presentationBehaviours)
        {
            var types = PresentationUtilities.GetCorrespondingTypes(presentable.presentationType, behaviour, _isFTUE);
            if (types.Length > 0 && Decide(behaviour, types) is { } decision)
                return decision;
        }

        return false;
    }

    /// <summary>Null leaves it to the next behaviour.</summary>
    private bool? Decide(PresentationBehaviour behaviour, PresentationType[] types)
    {
        bool AreListed(List<IPresentable> all) => all.TrueForAll(one => types.Contains(one.presentationType));

        switch (behaviour)
        {
            case PresentationBehaviour.Parallel:
                return AreListed(_activePresentations) ? true : null;
            case PresentationBehaviour.QueuesBehind:
                return AreListed(_activePresentations) ? _activePresentations.Count == 0 : null;
            case PresentationBehaviour.Interrupts:
                if (!AreListed(_activePresentations))
                    return null;

                ClearActivePresentations();
                return true;
            case PresentationBehaviour.PlaysAfter:
                return AreListed(presentables) ? false : null;
            default:
                throw new ArgumentException($"Unimplemented PresentationBehaviour of {behaviour} found!");
        }
    }

    /// <summary>Messages of the inbox come neither into the story nor into a fire.</summary>
    private bool WaitsAsMessage(IPresentable presentable) =>
        presentable.presentationType == PresentationType.Other
        && (
            presentables.Exists(waiting => waiting.presentationType == PresentationType.Plotpoint)
            || eventManager is { IsEventTitleScreenActive: true }
            || presentationManager is { IsDumpsterFireInProgress: true }
        );

    private void ShowPresentation(IPresentable presentable)
    {
        _activePresentations.Add(presentable);
        presentables.Remove(presentable);
        try
        {
            presentable.BeginPresentation(HandlePresentationComplete, HandlePresentationCancel);
        }
        catch (Exception exception)
        {
            Log.Exception($"{presentable.GetType().Name} can't be shown, and the next one takes its turn", exception);
            if (_activePresentations.Remove(presentable) && IsEmpty)
                onAllComplete?.Invoke();
        }
    }

    private void HandlePresentationComplete(IPresentable presentable)
    {
        _activePresentations.Remove(presentable);
        if (IsEmpty)
            onAllComplete?.Invoke();
        else
            ShowValidPresentations();
    }

    private void HandlePresentationCancel(IPresentable presentable)
    {
        _activePresentations.Remove(presentable);
        if (IsEmpty)
            onAllComplete?.Invoke();
        else if (!isClearing)
            ShowValidPresentations();
    }

    private void CancelActive(Predicate<IPresentable> isMeant)
    {
        foreach (var running in _activePresentations.FindAll(isMeant).AsEnumerable().Reverse())
            running.Cancel();
    }

    /// <summary>Presentations that end during this call don't start others.</summary>
    private void WithoutPasses(Action clear)
    {
        var wasClearing = isClearing;
        isClearing = true;
        clear();
        isClearing = wasClearing;
    }
}

/// <summary>A story scene on its way to the screen.</summary>
public interface IPlotpointSequence : IPresentable
{
    IPlotpointSequenceData data { get; }
}
