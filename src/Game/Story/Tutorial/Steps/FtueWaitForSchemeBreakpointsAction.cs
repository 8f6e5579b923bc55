using System.Collections;
using Tessaro.Engine;

namespace Vantor;

/// <summary>Waits for a breakpoint's effect to come and to go.</summary>
[Authored]
public sealed class FtueWaitForSchemeBreakpointsAction : FtueWaitActionBase
{
    protected override IEnumerator Run()
    {
        while (IsOver())
            yield return null;
        yield return base.Run();
    }

    protected override bool IsOver() => !Views<SchemeBreakpointEffectView>().Any();
}
