using System.Collections;
using Tessaro.Engine;

namespace Vantor;

/// <summary>A scene that follows a claim: the rewards land first, and the new cards are shown.</summary>
public abstract class PostRewardPlotpointSequence(IPlotpointSequenceData data) : PlotpointSequence(data)
{
    private PresentationManager Presentations => services.presentationManager;

    protected override IEnumerator AwaitTurn()
    {
        yield return BlockInputWhile(() => services.rewardAnimationManager.activeSequenceCount > 0, onTapped: null);
        while (!IsCalm)
        {
            if (ShowsCardEffects())
                yield return BlockInputWhile(ShowsCardEffects, SkipCardEffects);
            else
                yield return null;
        }

        Queue();
    }

    private bool ShowsCardEffects() =>
        services.dialogManager.activeDialogCount == 0
        && Presentations.activePresentation is { presentationType: PresentationType.SchemeModifier };

    private void SkipCardEffects()
    {
        Presentations.RemovePresentationType(PresentationType.SchemeModifier);
        Presentations.ForceShowValidPresentations();
    }

    private IEnumerator BlockInputWhile(Func<bool> holds, Action? onTapped)
    {
        var blocking = lifetime.Nested();
        blocking.BlockInput(services, TapBlocking.Layer).Init(onTapped);
        yield return new Until(() => !holds());
        blocking.End();
    }
}
