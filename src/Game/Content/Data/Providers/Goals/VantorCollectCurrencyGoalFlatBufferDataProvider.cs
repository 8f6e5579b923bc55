/*
 * Maps the goal of collecting an amount of one currency; the amount is a double, and the data name
 * is second argument but last slot.
 */
namespace Vantor;

public sealed class VantorCollectCurrencyGoalFlatBufferDataProvider()
    : FlatBufferDataProvider<VantorCollectCurrencyGoalData>(row =>
        new(
            row.Text(0, goal => goal.id),
            row.Text(5, goal => goal.dataName),
            row.Text(3, goal => goal.rewardId),
            row.Text(1, goal => goal.currencyId),
            row.Double(2, goal => goal.amount),
            row.Floats(4, goal => goal.difficultyIncrement)
        )
    );
