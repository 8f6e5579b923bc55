using Tessaro.Engine;

namespace Vantor;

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
