/*
 * Tutorial step that finds the goal bar and targets the goal at the authored slot index.
 */
using Tessaro.Engine;

namespace Vantor;

[Authored]
public sealed class FtueTapGoalClaimButtonAction : FtueTapButtonActionBase
{
    [Authored]
    private int slotIndex;

    protected override IView GetTargetView() =>
        Find<GoalBarView>("FtueTapGoalClaimButtonAction Goal View Action could not find a Goal Bar View").RequireGoal(slotIndex);
}
