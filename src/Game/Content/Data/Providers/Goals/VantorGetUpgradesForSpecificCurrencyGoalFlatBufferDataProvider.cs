namespace Vantor;

// Its target is a card's level: whole, although the file has room for a real number.
public sealed class VantorGetUpgradesForSpecificCurrencyGoalFlatBufferDataProvider()
    : FlatBufferDataProvider<VantorGetUpgradesForSpecificCurrencyGoalData>(row =>
        new(
            row.Text(0, goal => goal.id),
            row.Text(5, goal => goal.dataName),
            row.Text(3, goal => goal.rewardId),
            row.Text(1, goal => goal.currencyId),
            row.Double(2, goal => Math.Truncate(goal.amount)),
            row.Floats(4, goal => goal.difficultyIncrement)
        )
    );
