using Tessaro.Engine;

namespace Vantor;

/// <summary>Waits until the schemes have shown what a new or upgraded card does for them. The goals are hidden meanwhile.</summary>
[Authored]
public sealed class FtueWaitForCardEffectsAction : FtueWaitActionBase
{
    protected override bool IsOver() =>
        !services.presentationManager.HasPresentationType(PresentationType.CardUnlock)
        && !services.presentationManager.HasPresentationType(PresentationType.SchemeModifier);
}
