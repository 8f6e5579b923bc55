using Tessaro.Engine;

namespace Vantor;

/// <summary>Puts back what earlier steps have lifted, and takes their arrows, holes and hints away.</summary>
[Authored]
public sealed class FtueUndoAction : FtueInstantActionBase, IFtueIndexReference
{
    [Authored]
    private int[] undoActionIndexes = [];

    protected override void Do()
    {
        sequence.DestroyPersistentInputBlocker();
        sequence.UndoActions(undoActionIndexes);
    }
}

/// <summary>A step that names others by their places in the sequence.</summary>
public interface IFtueIndexReference;
