using System.Collections;
using Tessaro.Engine;

namespace Vantor;

/// <summary>Waits for rewards to take off, though not for ever, and then until they have landed.</summary>
[Authored]
public sealed class FtueWaitForFloatingRewardsAction : FtueWaitActionBase
{
    [Authored]
    private float timeoutDurationInSecs = 2.5f;

    protected override IEnumerator Run()
    {
        for (var waited = 0f; IsOver() && waited <= timeoutDurationInSecs; waited += WatchedSeconds)
            yield return null;
        yield return base.Run();
    }

    protected override bool IsOver() => services.rewardAnimationManager.activeSequenceCount == 0;
}
