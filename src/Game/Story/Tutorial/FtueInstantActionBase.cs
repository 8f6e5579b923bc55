using System.Collections;

namespace Vantor;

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
