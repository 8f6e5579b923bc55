/*
 * Maps a customer goal for one named business; the business id in slot 3 puts the increments at 4
 * and the data name at 5.
 */
namespace Vantor;

public sealed class VantorGetCustomersForSpecificBusinessGoalFlatBufferDataProvider()
    : FlatBufferDataProvider<VantorGetCustomersForSpecificBusinessGoalData>(row =>
        new(
            row.Text(0, goal => goal.id),
            row.Text(5, goal => goal.dataName),
            row.Text(2, goal => goal.rewardId),
            row.Int(1, goal => goal.amount),
            row.Text(3, goal => goal.businessId),
            row.Floats(4, goal => goal.difficultyIncrement)
        )
    );
