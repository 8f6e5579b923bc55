using System.Collections;
using Tessaro.Engine;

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

[Authored]
public sealed class FtueWaitForAllDialogsClosedAction : FtueWaitActionBase
{
    protected override bool IsOver() => services.dialogManager.activeDialogCount == 0;
}

/// <summary>Waits until the schemes have shown what a new or upgraded card does for them. The goals are hidden meanwhile.</summary>
[Authored]
public sealed class FtueWaitForCardEffectsAction : FtueWaitActionBase
{
    protected override bool IsOver() =>
        !services.presentationManager.HasPresentationType(PresentationType.CardUnlock)
        && !services.presentationManager.HasPresentationType(PresentationType.SchemeModifier);
}

[Authored]
public sealed class FtueWaitForCardUpgradeAnimationEndAction : FtueWaitActionBase
{
    protected override bool IsOver() =>
        Find<CardDetailsDialog>(
            "FtueWaitForCardUpgradeAnimationEndAction could not find a CardDetailsDialog"
        ).upgradeAnimationComplete;
}

[Authored]
public sealed class FtueWaitForScreenAction : FtueWaitActionBase
{
    [Authored]
    private ScreenId screenId;

    protected override bool IsOver() => screens.currentScreen == screenId;
}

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
