namespace Vantor;

// Counted targets are whole numbers in the file, amounts real ones.
public sealed class VantorAutomateBusinessesGoalFlatBufferDataProvider()
    : FlatBufferDataProvider<VantorAutomateBusinessesGoalData>(row =>
        new(
            row.Text(0, goal => goal.id),
            row.Text(4, goal => goal.dataName),
            row.Text(2, goal => goal.rewardId),
            row.Int(1, goal => goal.amount),
            row.Floats(3, goal => goal.difficultyIncrement)
        )
    );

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

public sealed class VantorCollectCurrenciesOfRarityGoalFlatBufferDataProvider()
    : FlatBufferDataProvider<VantorCollectCurrenciesOfRarityGoalData>(row =>
        new(
            row.Text(0, goal => goal.id),
            row.Text(5, goal => goal.dataName),
            row.Text(3, goal => goal.rewardId),
            row.Text(1, goal => goal.rarityId),
            row.Int(2, goal => goal.amount),
            row.Floats(4, goal => goal.difficultyIncrement)
        )
    );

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

public sealed class VantorCollectCurrencyOfTypeGoalFlatBufferDataProvider()
    : FlatBufferDataProvider<VantorCollectCurrencyOfTypeGoalData>(row =>
        new(
            row.Text(0, goal => goal.id),
            row.Text(5, goal => goal.dataName),
            row.Enum(1, goal => goal.currencyType, VantorCurrencyTypeBuffer.Scheme),
            row.Int(2, goal => goal.amount),
            row.Text(3, goal => goal.rewardId),
            row.Floats(4, goal => goal.difficultyIncrement)
        )
    );

public sealed class VantorCollectFromSpecificBusinessGoalFlatBufferDataProvider()
    : FlatBufferDataProvider<VantorCollectFromSpecificBusinessGoalData>(row =>
        new(
            row.Text(0, goal => goal.id),
            row.Text(5, goal => goal.dataName),
            row.Text(2, goal => goal.rewardId),
            row.Int(1, goal => goal.amount),
            row.Text(3, goal => goal.businessId),
            row.Floats(4, goal => goal.difficultyIncrement)
        )
    );

public sealed class VantorDynamicCollectCurrencyGoalFlatBufferDataProvider()
    : FlatBufferDataProvider<VantorDynamicCollectCurrencyGoalData>(row =>
        new(
            row.Text(0, goal => goal.id),
            row.Text(6, goal => goal.dataName),
            row.Text(3, goal => goal.rewardId),
            row.Text(1, goal => goal.currencyId),
            row.Double(2, goal => goal.amount),
            row.Floats(4, goal => goal.difficultyIncrement),
            row.Double(5, goal => goal.secondsUntilComplete)
        )
    );

public sealed class VantorGetCustomersForAllBusinessesGoalFlatBufferDataProvider()
    : FlatBufferDataProvider<VantorGetCustomersForAllBusinessesGoalData>(row =>
        new(
            row.Text(0, goal => goal.id),
            row.Text(4, goal => goal.dataName),
            row.Text(2, goal => goal.rewardId),
            row.Int(1, goal => goal.amount),
            row.Floats(3, goal => goal.difficultyIncrement)
        )
    );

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

public sealed class VantorHitBreakpointsGoalFlatBufferDataProvider()
    : FlatBufferDataProvider<VantorHitBreakpointsGoalData>(row =>
        new(
            row.Text(0, goal => goal.id),
            row.Text(4, goal => goal.dataName),
            row.Text(2, goal => goal.rewardId),
            row.Int(1, goal => goal.amount),
            row.Floats(3, goal => goal.difficultyIncrement)
        )
    );

public sealed class VantorSpendCurrencyGoalFlatBufferDataProvider()
    : FlatBufferDataProvider<VantorSpendCurrencyGoalData>(row =>
        new(
            row.Text(0, goal => goal.id),
            row.Text(5, goal => goal.dataName),
            row.Text(3, goal => goal.rewardId),
            row.Text(1, goal => goal.currencyId),
            row.Double(2, goal => goal.amount),
            row.Floats(4, goal => goal.difficultyIncrement)
        )
    );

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
