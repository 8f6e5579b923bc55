/*
 * Points the tutorial arrow at one goal, taken from the goal bar by its slot index.
 */
using Tessaro.Engine;

namespace Vantor;

[Authored]
public sealed class FtueShowArrowOnGoalViewAction : FtueShowArrowActionBase
{
    [Authored]
    private int slotIndex;

    protected override IView GetTargetView() =>
        Find<GoalBarView>("FtueShowArrowOn Goal View Action could not find a Goal Bar View").RequireGoal(slotIndex);
}
