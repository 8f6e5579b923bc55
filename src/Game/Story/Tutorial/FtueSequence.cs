using Tessaro.Engine;

namespace Vantor;

/// <summary>The tutorial's steps on one picture of a scene. The next begins when one is done.</summary>
[Authored]
public sealed class FtueSequence : DataAsset
{
    private VantorPlotpoint plotpoint = null!;
    private Lifetime? persistentInputBlocker;
    private int currentActionIndex;

    public event Action? onComplete;

    [Authored]
    public FtueActionBase[] actions { get; private set; } = [];

    /// <summary>For things that stay when their step is undone, and end with the sequence.</summary>
    public Lifetime lifetime { get; private set; } = null!;

    private FtueActionBase? Current => actions.ElementAtOrDefault(currentActionIndex);

    public void Initialize(VantorPlotpoint plotpoint)
    {
        (this.plotpoint, lifetime) = (plotpoint, new Lifetime());
        foreach (var action in actions)
            action.Initialize(plotpoint, this);
    }

    public void Begin() => BeginAt(0);

    public void CompleteCurrentAction() => Current?.Complete();

    /// <summary>Leaves out the remaining steps.</summary>
    public void EndSequence()
    {
        Destroy();
        BeginAt(actions.Length);
    }

    /// <summary>Stops the current step without raising an event.</summary>
    public void Destroy()
    {
        Current?.AfterComplete();
        Current?.Cleanup();
    }

    public void UndoActions(int[] actionIndexes)
    {
        foreach (var index in actionIndexes.Where(index => index >= 0))
            actions[index].Undo();
    }

    /// <summary>Nothing that a step has shown or lifted outlasts this.</summary>
    public void Cleanup()
    {
        Destroy();
        foreach (var action in Enumerable.Reverse(actions))
            action.Cleanup();
        lifetime.End();
    }

    /// <summary>Blocks clicks until the next step that waits for one, or undoes others.</summary>
    public void AddPersistentInputBlocker()
    {
        if (persistentInputBlocker is not { HasEnded: false })
            (persistentInputBlocker = lifetime.Nested()).BlockInput(plotpoint.services, LayerNames.TutorialTop);
    }

    public void DestroyPersistentInputBlocker() => persistentInputBlocker?.End();

    private void BeginAt(int index)
    {
        currentActionIndex = index;
        if (Current is { } action)
            action.Begin(() => BeginAt(index + 1), BeginAt);
        else
            onComplete?.Invoke();
    }
}
