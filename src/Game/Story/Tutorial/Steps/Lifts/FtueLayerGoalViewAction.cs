using Tessaro.Engine;

namespace Vantor;

[Authored]
public sealed class FtueLayerGoalViewAction : FtueLayeringActionBase
{
    [Authored]
    private int slotIndex;

    protected override ILayerable GetLayerable() =>
        Find<GoalBarView>("FtueLayerGoalViewAction could not find a Goal Bar View").RequireGoal(slotIndex).ftueLayerable;
}
