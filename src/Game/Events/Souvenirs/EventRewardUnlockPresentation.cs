using System.Collections;
using Tessaro.Engine;

namespace Vantor;

/// <summary>Scrolls to the yard, and lets a new souvenir appear there.</summary>
/// <param name="scroller">Null if the yard is in sight already.</param>
public sealed class EventRewardUnlockPresentation(
    EventRewardPropView propView,
    Transform anchor,
    CustomScroller? scroller,
    ScreenServices services
) : LivingPresentation(services)
{
    public override PresentationType presentationType => PresentationType.CardUnlock;

    protected override void Begin()
    {
        lifetime.OnEnd(Reveal); // also when the show is cut short
        propView.lifetime.OnEnd(Complete);
        if (!lifetime.HasEnded)
            lifetime.Run(Play());
    }

    private IEnumerator Play()
    {
        if (scroller is { Object.IsActive: true })
        {
            scroller.AutoScrollTo(anchor, AutoScrollParameters.Locking(AutoScrollAlignment.TargetCentered));
            yield return new Until(() => !scroller.isAutoScrolling || !scroller.Object.IsActive);
        }

        Reveal();
        propView.PlayUnlockEffect(services, Complete);
    }

    private void Reveal()
    {
        if (propView.IsAlive)
            propView.Object.IsActiveSelf = true;
    }
}
