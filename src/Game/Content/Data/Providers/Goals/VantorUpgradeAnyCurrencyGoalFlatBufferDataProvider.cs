/*
 * Describes how an any-currency upgrade goal maps to slots 0 to 4; arguments follow the
 * constructor, so dataName comes second yet uses slot 4.
 */
namespace Vantor;

public sealed class VantorUpgradeAnyCurrencyGoalFlatBufferDataProvider()
    : FlatBufferDataProvider<VantorUpgradeAnyCurrencyGoalData>(row =>
        new(
            row.Text(0, goal => goal.id),
            row.Text(4, goal => goal.dataName),
            row.Text(2, goal => goal.rewardId),
            row.Double(1, goal => goal.amount),
            row.Floats(3, goal => goal.difficultyIncrement)
        )
    );
