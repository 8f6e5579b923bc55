/*
 * Maps a typed upgrade goal to slots 0 to 5 in constructor order, so the second argument uses slot
 * 5 and currencyType goes through its buffer enum.
 */
namespace Vantor;

public sealed class VantorUpgradeCurrencyOfTypeGoalFlatBufferDataProvider()
    : FlatBufferDataProvider<VantorUpgradeCurrencyOfTypeGoalData>(row =>
        new(
            row.Text(0, goal => goal.id),
            row.Text(5, goal => goal.dataName),
            row.Enum(1, goal => goal.currencyType, VantorCurrencyTypeBuffer.Scheme),
            row.Int(2, goal => goal.amount),
            row.Text(3, goal => goal.rewardId),
            row.Floats(4, goal => goal.difficultyIncrement)
        )
    );
