using System.Collections;

namespace Vantor;

/// <summary>Holds the sequence until the game is in some state.</summary>
public abstract class FtueWaitActionBase : FtueActionBase
{
    protected override IEnumerator Run()
    {
        while (!IsOver())
            yield return null;
    }

    protected abstract bool IsOver();
}
