using System.Collections;
using Tessaro.Core;
using Tessaro.Engine;

namespace Vantor;

public delegate void FtueActionCompleteHandler();

public delegate void FtueActionGotoHandler(int jumpToActionIndex);

/// <summary>A step of the tutorial: a delay, its own work, another delay. A step that fails ends its sequence, so the game goes on.</summary>
public abstract class FtueActionBase : DataAsset, IFtueSequenceAction
{
    protected const int UsualLayer = -1;

    private const float LongestSearch = 3;
    private const float LongestFrame = 0.1f;

    [Authored]
    private float delayBeforeStarting;

    [Authored]
    private bool blockInputOnStartDelay = true;

    [Authored]
    private float delayAfterEnding;

    [Authored]
    private bool blockInputOnEndDelay = true;

    [Authored, Layer]
    private int blockingLayer = UsualLayer;

    [Authored]
    private int jumpToActionIndex = -1;

    private Lifetime? inputBlocker;
    private Lifetime? shown;
    private FtueActionCompleteHandler? onComplete;
    private FtueActionGotoHandler? onJumpToAction;

    public bool isBlockingInput => inputBlocker is { HasEnded: false };

    protected VantorPlotpoint plotpoint { get; private set; } = null!;

    protected FtueSequence sequence { get; private set; } = null!;

    protected ScreenServices services => plotpoint.services;

    protected ScreenController screens => services.screenController;

    /// <summary>Lasts until the step is done.</summary>
    protected Lifetime running { get; private set; } = null!;

    /// <summary>For what stays after the step, until it is undone or the sequence ends.</summary>
    protected Lifetime Shown => shown ??= new Lifetime();

    /// <summary>The last frame's length, without the time for which the window was away.</summary>
    protected static float WatchedSeconds => Math.Min(Stage.Current.Clock.UnscaledDelta, LongestFrame);

    public void Initialize(VantorPlotpoint plotpoint, FtueSequence sequence) =>
        (this.plotpoint, this.sequence) = (plotpoint, sequence);

    public void Begin(FtueActionCompleteHandler onComplete, FtueActionGotoHandler onJumpToAction)
    {
        (this.onComplete, this.onJumpToAction, running) = (onComplete, onJumpToAction, new Lifetime());
        running.Run(Guard(RunFrame(), running));
    }

    public void Complete()
    {
        AfterComplete();
        if (jumpToActionIndex == -1)
            onComplete?.Invoke();
        else
            onJumpToAction?.Invoke(jumpToActionIndex);
    }

    public void AfterComplete() => running?.End();

    public void Cleanup()
    {
        shown?.End();
        shown = null;
    }

    public virtual void Undo() => throw new InvalidOperationException($"Undo is not valid on FtueAction type: {GetType().Name}");

    protected static int LayerOr(int authored, string usual) => authored == UsualLayer ? LayerNames.Find(usual) : authored;

    protected abstract IEnumerator Run();

    protected IEnumerable<T> Views<T>() => services.viewManager.TryGetAll<IView, IViewData>().OfType<T>();

    /// <exception cref="KeyNotFoundException">There is no such view now.</exception>
    protected T Find<T>(string missing, Func<T, bool>? fits = null) =>
        Views<T>().FirstOrDefault(fits ?? (_ => true)) ?? throw new KeyNotFoundException(missing);

    /// <summary>A view may come a moment after the step that asks for it, so the search is repeated for a while.</summary>
    protected IEnumerator Search(Action find)
    {
        for (var waited = 0f; !IsFound(mayFail: waited < LongestSearch); waited += WatchedSeconds)
        {
            BeginBlockingInput();
            yield return null;
        }

        inputBlocker?.End();

        bool IsFound(bool mayFail)
        {
            try
            {
                find();
                return true;
            }
            catch (KeyNotFoundException) when (mayFail)
            {
                return false;
            }
        }
    }

    private IEnumerator RunFrame()
    {
        yield return Delay(delayBeforeStarting, blockInputOnStartDelay);
        yield return Run();
        yield return Delay(delayAfterEnding, blockInputOnEndDelay);
    }

    private IEnumerator Delay(float seconds, bool blocksInput)
    {
        if (seconds <= 0)
            yield break;

        if (blocksInput)
            BeginBlockingInput();
        yield return new Seconds(seconds);
        inputBlocker?.End();
    }

    private void BeginBlockingInput()
    {
        if (!isBlockingInput)
            (inputBlocker = running.Nested()).BlockInput(services, LayerOr(blockingLayer, LayerNames.TutorialTop));
    }

    /// <summary>Runs the inner routines itself, to catch what they throw.</summary>
    private IEnumerator Guard(IEnumerator steps, Lifetime run)
    {
        var open = new Stack<IEnumerator>([steps]);
        while (!run.HasEnded && open.TryPeek(out var current))
        {
            if (!TryAdvance(current))
                open.Pop();
            else if (current.Current is IEnumerator inner)
                open.Push(inner);
            else
                yield return current.Current;
        }

        if (!run.HasEnded)
            Complete();
    }

    private bool TryAdvance(IEnumerator steps)
    {
        try
        {
            return steps.MoveNext();
        }
        catch (Exception exception)
        {
            // As an error: a logged exception would make the player restart the game.
            Log.Error($"The tutorial step {GetType().Name} failed, and its lesson ends. {exception}");
            sequence.EndSequence();
            return false;
        }
    }
}

/// <summary>One step of the tutorial.</summary>
public interface IFtueSequenceAction
{
    void Initialize(VantorPlotpoint plotpoint, FtueSequence sequence);

    /// <summary>Takes away what the step has shown.</summary>
    void Cleanup();

    void Begin(FtueActionCompleteHandler onComplete, FtueActionGotoHandler onJumpToAction);

    void Complete();

    /// <summary>Stops the step. What it has shown stays.</summary>
    void AfterComplete();
}

/// <summary>A step that is done at once.</summary>
public abstract class FtueInstantActionBase : FtueActionBase
{
    protected sealed override IEnumerator Run()
    {
        Do();
        yield break;
    }

    protected abstract void Do();
}

/// <summary>A step that works on one element of a view.</summary>
public abstract class FtueTargetedActionBase : FtueActionBase
{
    /// <summary>A name or path below the view; empty for the view itself.</summary>
    [Authored]
    protected string targetElementName { get; private set; } = "";

    protected sealed override IEnumerator Run()
    {
        Transform element = null!;
        yield return Search(() => element = GetTargetElement(GetTargetView()));
        yield return RunOnElement(element);
    }

    protected abstract IView GetTargetView();

    /// <summary>The open dialog that has the element. Another one, such as a new card's, may lie beneath or above it.</summary>
    protected IDialog FindDialog() =>
        Views<IDialog>()
            .FirstOrDefault(dialog =>
                targetElementName.Length > 0 && dialog.gameObject.Transform.RecursiveFind(targetElementName) is not null
            )
        ?? Find<IDialog>($"{GetType().Name} could not find any IDialogs.");

    protected virtual Transform GetTargetElement(IView view) =>
        targetElementName.Length == 0
            ? view.gameObject.Transform
            : view.gameObject.Transform.RecursiveFind(targetElementName)
                ?? throw new KeyNotFoundException(
                    $"FtueTargetedActionBase could not find target element with name: {targetElementName}"
                );

    protected abstract IEnumerator RunOnElement(Transform targetElement);
}
