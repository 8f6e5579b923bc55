/*
 * Maps the goal for a total number of customers; with no business to name, the increments sit at 3
 * and the data name at 4.
 */
namespace Vantor;

public sealed class VantorGetTotalCustomersGoalFlatBufferDataProvider()
    : FlatBufferDataProvider<VantorGetTotalCustomersGoalData>(row =>
        new(
            row.Text(0, goal => goal.id),
            row.Text(4, goal => goal.dataName),
            row.Text(2, goal => goal.rewardId),
            row.Int(1, goal => goal.amount),
            row.Floats(3, goal => goal.difficultyIncrement)
        )
    );
