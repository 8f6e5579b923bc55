/*
 * Maps the goal of automating one named business; having no amount, it keeps the reward in slot 1
 * and the business in 2.
 */
namespace Vantor;

public sealed class VantorAutomateSpecificBusinessGoalFlatBufferDataProvider()
    : FlatBufferDataProvider<VantorAutomateSpecificBusinessGoalData>(row =>
        new(
            row.Text(0, goal => goal.id),
            row.Text(4, goal => goal.dataName),
            row.Text(1, goal => goal.rewardId),
            row.Text(2, goal => goal.businessId),
            row.Floats(3, goal => goal.difficultyIncrement)
        )
    );
