using Tessaro.Engine;

namespace Vantor;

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

    protected override IView GetTargetView() =>
        Find<GoalBarView>("FtueRevealOnGoalTarget could not find a Goal Bar View").RequireGoal(slotIndex);
}

[Authored]
public sealed class FtueRevealOnSchemeTarget : FtueRevealActionBase
{
    [Authored]
    private string schemeId = null!;

    protected override IView GetTargetView() =>
        Find<ISchemeStateView>($"FtueRevealOnSchemeTarget could not find a scheme view for id: {schemeId}", view =>
            view.schemeId == schemeId
        );
}
