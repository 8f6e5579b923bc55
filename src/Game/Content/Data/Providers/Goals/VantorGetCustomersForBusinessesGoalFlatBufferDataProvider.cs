/*
 * Maps a customer goal with two whole numbers, amount in slot 1 and businessAmount in 3, which
 * must not be swapped although that would compile.
 */
namespace Vantor;

public sealed class VantorGetCustomersForBusinessesGoalFlatBufferDataProvider()
    : FlatBufferDataProvider<VantorGetCustomersForBusinessesGoalData>(row =>
        new(
            row.Text(0, goal => goal.id),
            row.Text(5, goal => goal.dataName),
            row.Text(2, goal => goal.rewardId),
            row.Int(1, goal => goal.amount),
            row.Int(3, goal => goal.businessAmount),
            row.Floats(4, goal => goal.difficultyIncrement)
        )
    );
