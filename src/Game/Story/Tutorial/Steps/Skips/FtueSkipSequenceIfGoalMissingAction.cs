using Tessaro.Engine;

namespace Vantor;

[Authored]
public sealed class FtueSkipSequenceIfGoalMissingAction : FtueSkipSequenceActionBase
{
    [Authored]
    private int slotIndex;

    protected override bool EvaluateSkipCondition() =>
        Find<GoalBarView>("FtueSkipSequenceIfGoalMissingAction could not find a Goal Bar View").GetGoalViewAtSlot(slotIndex)
            is not { isReadyToClaim: true };
}
