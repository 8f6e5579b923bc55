/*
 * Maps the goal of buying one named business; reward and business are both texts, told apart only
 * by slots 1 and 2.
 */
namespace Vantor;

public sealed class VantorBuySpecificBusinessGoalFlatBufferDataProvider()
    : FlatBufferDataProvider<VantorBuySpecificBusinessGoalData>(row =>
        new(
            row.Text(0, goal => goal.id),
            row.Text(4, goal => goal.dataName),
            row.Text(1, goal => goal.rewardId),
            row.Text(2, goal => goal.businessId),
            row.Floats(3, goal => goal.difficultyIncrement)
        )
    );
