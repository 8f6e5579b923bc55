/*
 * Cuts the hole over one goal, found through the goal bar by its slotIndex.
 */
using Tessaro.Engine;

namespace Vantor;

[Authored]
public sealed class FtueRevealOnGoalTarget : FtueRevealActionBase
{
    [Authored]
    private int slotIndex;

    protected override IView GetTargetView() =>
        Find<GoalBarView>("FtueRevealOnGoalTarget could not find a Goal Bar View").RequireGoal(slotIndex);
}
