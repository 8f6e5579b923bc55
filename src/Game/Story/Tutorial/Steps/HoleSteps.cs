/*
 * Holds the tutorial steps that cut a hole over a view. The sealed steps only choose the view in
 * GetTargetView, and the base's RunOnElement lays a FtueMaskView over the element it is given. The
 * step ends at once, but the mask stays until Undo calls Cleanup.
 */
using System.Collections;
using Tessaro.Engine;

namespace Vantor;

/// <summary>Cuts a hole into the darkness over an element until the step is undone.</summary>
public abstract class FtueRevealActionBase : FtueTargetedActionBase
{
    /// <summary>The hole's rim.</summary>
    [Authored]
    private Picture? sprite;

    /// <summary>Keeps the rim's corners as they are, and stretches only its edges.</summary>
    [Authored]
    private bool nineSliceSprite;

    /// <summary>
    /// Kept so that Undo can tell whether there is still a mask to take away.
    /// </summary>
    private FtueMaskView? mask;

    public override void Undo()
    {
        // A missing or dead mask is only reported, and Cleanup runs either way.
        if (mask is not { IsAlive: true })
            Log.Warning("FtueRevealAction was targeted by an Undo action but it has no active mask.");

        Cleanup();
    }

    protected override IEnumerator RunOnElement(Transform targetElement)
    {
        // Checked before the view is added, so a scene without a container fails with the step's
        // type name and leaves no mask behind.
        var container = plotpoint.maskContainer
            ?? throw new InvalidOperationException($"{GetType().Name} needs a scene with a mask container.");
        mask = Shown.AddView<FtueMaskView>(services, container);
        mask.Init(targetElement, sprite, nineSliceSprite);
        mask.lifetime.Layer(services.layerManager, mask.layerableElements, LayerOr(UsualLayer, LayerNames.Story));
        yield break;
    }
}

[Authored]
public sealed class FtueRevealEventMilestoneBar : FtueRevealActionBase
{
    protected override IView GetTargetView() =>
        Find<VantorEventMilestoneBarView>("FtueRevealEventMilestoneBar could not find a VantorEventMilestoneBarView");
}

[Authored]
public sealed class FtueRevealOnCurrencyBarTarget : FtueRevealActionBase
{
    protected override IView GetTargetView() =>
        Find<CurrencyBarView>("FtueRevealOnCurrencyBarTarget could not find a CurrencyBarView");
}

[Authored]
public sealed class FtueRevealOnDialogCurrencyProductTarget : FtueRevealActionBase
{
    protected override IView GetTargetView() =>
        Find<CurrencyProductDetailsDialog>(
            "FtueRevealOnDialogCurrencyProductTargetcould not find a CurrencyProductDetailsDialog."
        );
}

[Authored]
public sealed class FtueRevealOnGoalTarget : FtueRevealActionBase
{
    [Authored]
    private int slotIndex;

    /// <summary>
    /// Takes two lookups: the bar first, then the goal at slotIndex within it.
    /// </summary>
    protected override IView GetTargetView() =>
        Find<GoalBarView>("FtueRevealOnGoalTarget could not find a Goal Bar View").RequireGoal(slotIndex);
}

[Authored]
public sealed class FtueRevealOnSchemeTarget : FtueRevealActionBase
{
    [Authored]
    private string schemeId = null!;

    /// <summary>
    /// Asks for the interface, so scheme views of different classes can match as long as their
    /// schemeId equals the authored one.
    /// </summary>
    protected override IView GetTargetView() =>
        Find<ISchemeStateView>($"FtueRevealOnSchemeTarget could not find a scheme view for id: {schemeId}", view =>
            view.schemeId == schemeId
        );
}
