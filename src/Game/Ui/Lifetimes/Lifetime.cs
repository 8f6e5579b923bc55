using Tessaro.Engine;

namespace Vantor;

/// <summary>
/// Remembers how to undo what its owner has set up, and undoes it all at the end, newest first. Views have one;
/// a presentation or a manager makes its own and ends it.
/// </summary>
/// <remarks>See <see cref="LifetimeEvents"/> and <see cref="LifetimeServices"/> for what can be tied to it.</remarks>
public sealed class Lifetime
{
    private readonly List<Action> undoSteps = [];

    public bool HasEnded { get; private set; }

    /// <summary>Runs at the end; at once if that has passed, so that a late callback leaves nothing behind.</summary>
    public void OnEnd(Action undo)
    {
        if (HasEnded)
            undo();
        else
            undoSteps.Add(undo);
    }

    /// <summary>For something shorter, such as one season or one effect: it can be ended early, and ends with this one.</summary>
    public Lifetime Nested()
    {
        var nested = new Lifetime();
        Action end = nested.End;
        nested.OnEnd(() => undoSteps.Remove(end));
        OnEnd(end);
        return nested;
    }

    /// <summary>A step that fails is logged, and the others still run. Ending twice does nothing.</summary>
    public void End()
    {
        HasEnded = true;
        while (undoSteps.Count > 0)
        {
            var undo = undoSteps[^1];
            undoSteps.RemoveAt(undoSteps.Count - 1);
            try
            {
                undo();
            }
            catch (Exception exception)
            {
                Log.Exception(exception);
            }
        }
    }
}
