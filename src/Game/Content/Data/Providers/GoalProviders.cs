/*
 * Maps each kind of goal to its own FlatBuffers table, one provider for each. All share id in slot
 * 0, a reward id, a data name and a list of difficulty increments, but the slots of the last three
 * shift with the number of fields a goal has. The slot is the place in the file, while the
 * position in the call is the constructor argument, and the two orders differ. Check both when
 * adding or moving a field, since many neighbours have the same type and a mix-up would compile.
 * The goal for upgrades of a specific currency cuts the fraction off in its getter, so 3.7 becomes
 * 3.
 */
using Google.FlatBuffers;

namespace Vantor;

// Counted targets are whole numbers in the file, amounts real ones.
public sealed class VantorAutomateBusinessesGoalFlatBufferDataProvider(FlatBufferBuilder? builder = null)
    : FlatBufferDataProvider<VantorAutomateBusinessesGoalData, AutomateBusinessesGoalDataBuffer>(builder, row =>
        new(
            row.Text(0, goal => goal.id),
            row.Text(4, goal => goal.dataName),
            row.Text(2, goal => goal.rewardId),
            row.Int(1, goal => goal.amount),
            row.Floats(3, goal => goal.difficultyIncrement)
        )
    );

/// <summary>
/// Has no amount, since the target is one named business. That moves rewardId up to slot 1, with
/// businessId in 2; both are texts, so the numbers alone keep them apart.
/// </summary>
public sealed class VantorAutomateSpecificBusinessGoalFlatBufferDataProvider(FlatBufferBuilder? builder = null)
    : FlatBufferDataProvider<VantorAutomateSpecificBusinessGoalData, AutomateSpecificBusinessGoalDataBuffer>(builder, row =>
        new(
            row.Text(0, goal => goal.id),
            row.Text(4, goal => goal.dataName),
            row.Text(1, goal => goal.rewardId),
            row.Text(2, goal => goal.businessId),
            row.Floats(3, goal => goal.difficultyIncrement)
        )
    );

/// <summary>
/// Same slots as the goal for automating a specific business, but a different table and record
/// type, so neither provider can stand in for the other.
/// </summary>
public sealed class VantorBuySpecificBusinessGoalFlatBufferDataProvider(FlatBufferBuilder? builder = null)
    : FlatBufferDataProvider<VantorBuySpecificBusinessGoalData, BuySpecificBusinessGoalDataBuffer>(builder, row =>
        new(
            row.Text(0, goal => goal.id),
            row.Text(4, goal => goal.dataName),
            row.Text(1, goal => goal.rewardId),
            row.Text(2, goal => goal.businessId),
            row.Floats(3, goal => goal.difficultyIncrement)
        )
    );

/// <summary>
/// The rarity takes slot 1 and the whole-number amount slot 2, which pushes the reward to 3, the
/// increments to 4 and the data name to 5.
/// </summary>
public sealed class VantorCollectCurrenciesOfRarityGoalFlatBufferDataProvider(FlatBufferBuilder? builder = null)
    : FlatBufferDataProvider<VantorCollectCurrenciesOfRarityGoalData, CollectCurrenciesOfRarityGoalDataBuffer>(builder, row =>
        new(
            row.Text(0, goal => goal.id),
            row.Text(5, goal => goal.dataName),
            row.Text(3, goal => goal.rewardId),
            row.Text(1, goal => goal.rarityId),
            row.Int(2, goal => goal.amount),
            row.Floats(4, goal => goal.difficultyIncrement)
        )
    );

/// <summary>
/// Laid out like the rarity goal, except that the amount is a double. Int and Double take different
/// widths in the file, so one cannot be exchanged for the other without misreading existing data.
/// </summary>
public sealed class VantorCollectCurrencyGoalFlatBufferDataProvider(FlatBufferBuilder? builder = null)
    : FlatBufferDataProvider<VantorCollectCurrencyGoalData, CollectCurrencyGoalDataBuffer>(builder, row =>
        new(
            row.Text(0, goal => goal.id),
            row.Text(5, goal => goal.dataName),
            row.Text(3, goal => goal.rewardId),
            row.Text(1, goal => goal.currencyId),
            row.Double(2, goal => goal.amount),
            row.Floats(4, goal => goal.difficultyIncrement)
        )
    );

/// <summary>
/// The constructor takes the currency type and amount before the reward id, unlike the goals for a
/// single currency or rarity. The slots still run type 1, amount 2, reward 3.
/// </summary>
public sealed class VantorCollectCurrencyOfTypeGoalFlatBufferDataProvider(FlatBufferBuilder? builder = null)
    : FlatBufferDataProvider<VantorCollectCurrencyOfTypeGoalData, VantorCollectCurrencyOfTypeGoalDataBuffer>(builder, row =>
        new(
            row.Text(0, goal => goal.id),
            row.Text(5, goal => goal.dataName),
            row.Enum(1, goal => goal.currencyType, VantorCurrencyTypeBuffer.Scheme),
            row.Int(2, goal => goal.amount),
            row.Text(3, goal => goal.rewardId),
            row.Floats(4, goal => goal.difficultyIncrement)
        )
    );

/// <summary>
/// The amount comes first, in slot 1, and the business last, in slot 3, with the reward between
/// them. Reward and business are both texts, so their slots must not be swapped.
/// </summary>
public sealed class VantorCollectFromSpecificBusinessGoalFlatBufferDataProvider(FlatBufferBuilder? builder = null)
    : FlatBufferDataProvider<VantorCollectFromSpecificBusinessGoalData, CollectFromSpecificBusinessGoalDataBuffer>(builder, row =>
        new(
            row.Text(0, goal => goal.id),
            row.Text(5, goal => goal.dataName),
            row.Text(2, goal => goal.rewardId),
            row.Int(1, goal => goal.amount),
            row.Text(3, goal => goal.businessId),
            row.Floats(4, goal => goal.difficultyIncrement)
        )
    );

/// <summary>
/// Adds secondsUntilComplete to the fields of the plain currency goal. It takes slot 5 and so moves
/// the data name to 6, yet it is the last constructor argument.
/// </summary>
public sealed class VantorDynamicCollectCurrencyGoalFlatBufferDataProvider(FlatBufferBuilder? builder = null)
    : FlatBufferDataProvider<VantorDynamicCollectCurrencyGoalData, DynamicCollectCurrencyGoalDataBuffer>(builder, row =>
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

/// <summary>
/// With no business or currency to name, the row needs only slots 0 to 4: amount 1, reward 2,
/// increments 3, data name 4.
/// </summary>
public sealed class VantorGetCustomersForAllBusinessesGoalFlatBufferDataProvider(FlatBufferBuilder? builder = null)
    : FlatBufferDataProvider<VantorGetCustomersForAllBusinessesGoalData, GetCustomersForAllBusinessesGoalDataBuffer>(
        builder,
        row =>
            new(
                row.Text(0, goal => goal.id),
                row.Text(4, goal => goal.dataName),
                row.Text(2, goal => goal.rewardId),
                row.Int(1, goal => goal.amount),
                row.Floats(3, goal => goal.difficultyIncrement)
            )
    );

/// <summary>
/// Carries two whole numbers, the amount in slot 1 and the number of businesses in slot 3. Swapping
/// them would compile and turn, say, 100 customers for 3 businesses into 3 for 100.
/// </summary>
public sealed class VantorGetCustomersForBusinessesGoalFlatBufferDataProvider(FlatBufferBuilder? builder = null)
    : FlatBufferDataProvider<VantorGetCustomersForBusinessesGoalData, GetCustomersForBusinessesGoalDataBuffer>(builder, row =>
        new(
            row.Text(0, goal => goal.id),
            row.Text(5, goal => goal.dataName),
            row.Text(2, goal => goal.rewardId),
            row.Int(1, goal => goal.amount),
            row.Int(3, goal => goal.businessAmount),
            row.Floats(4, goal => goal.difficultyIncrement)
        )
    );

/// <summary>
/// Same slots as the goal for collecting from a specific business: amount 1, reward 2, business 3.
/// </summary>
public sealed class VantorGetCustomersForSpecificBusinessGoalFlatBufferDataProvider(FlatBufferBuilder? builder = null)
    : FlatBufferDataProvider<VantorGetCustomersForSpecificBusinessGoalData, GetCustomersForSpecificBusinessGoalDataBuffer>(
        builder,
        row =>
            new(
                row.Text(0, goal => goal.id),
                row.Text(5, goal => goal.dataName),
                row.Text(2, goal => goal.rewardId),
                row.Int(1, goal => goal.amount),
                row.Text(3, goal => goal.businessId),
                row.Floats(4, goal => goal.difficultyIncrement)
            )
    );

/// <summary>
/// Same five slots as the goal for customers of all businesses; only the record and table types
/// tell the two apart.
/// </summary>
public sealed class VantorGetTotalCustomersGoalFlatBufferDataProvider(FlatBufferBuilder? builder = null)
    : FlatBufferDataProvider<VantorGetTotalCustomersGoalData, GetTotalCustomersGoalDataBuffer>(builder, row =>
        new(
            row.Text(0, goal => goal.id),
            row.Text(4, goal => goal.dataName),
            row.Text(2, goal => goal.rewardId),
            row.Int(1, goal => goal.amount),
            row.Floats(3, goal => goal.difficultyIncrement)
        )
    );

// Its target is a card's level: whole, although the file has room for a real number.
public sealed class VantorGetUpgradesForSpecificCurrencyGoalFlatBufferDataProvider(FlatBufferBuilder? builder = null)
    : FlatBufferDataProvider<VantorGetUpgradesForSpecificCurrencyGoalData, GetUpgradesForSpecificCurrencyGoalDataBuffer>(
        builder,
        row =>
            new(
                row.Text(0, goal => goal.id),
                row.Text(5, goal => goal.dataName),
                row.Text(3, goal => goal.rewardId),
                row.Text(1, goal => goal.currencyId),
                row.Double(2, goal => Math.Truncate(goal.amount)),
                row.Floats(4, goal => goal.difficultyIncrement)
            )
    );

/// <summary>
/// Another goal with a bare count: the amount in slot 1 is a whole number, and nothing names a
/// business or currency.
/// </summary>
public sealed class VantorHitBreakpointsGoalFlatBufferDataProvider(FlatBufferBuilder? builder = null)
    : FlatBufferDataProvider<VantorHitBreakpointsGoalData, HitBreakpointsGoalDataBuffer>(builder, row =>
        new(
            row.Text(0, goal => goal.id),
            row.Text(4, goal => goal.dataName),
            row.Text(2, goal => goal.rewardId),
            row.Int(1, goal => goal.amount),
            row.Floats(3, goal => goal.difficultyIncrement)
        )
    );

/// <summary>
/// Mirrors the goal for collecting a currency slot for slot, with the amount again a double, so
/// fractions are kept.
/// </summary>
public sealed class VantorSpendCurrencyGoalFlatBufferDataProvider(FlatBufferBuilder? builder = null)
    : FlatBufferDataProvider<VantorSpendCurrencyGoalData, SpendCurrencyGoalDataBuffer>(builder, row =>
        new(
            row.Text(0, goal => goal.id),
            row.Text(5, goal => goal.dataName),
            row.Text(3, goal => goal.rewardId),
            row.Text(1, goal => goal.currencyId),
            row.Double(2, goal => goal.amount),
            row.Floats(4, goal => goal.difficultyIncrement)
        )
    );

/// <summary>
/// Slots match the goals with a bare count, but the amount in slot 1 is a double and goes through
/// without truncation.
/// </summary>
public sealed class VantorUpgradeAnyCurrencyGoalFlatBufferDataProvider(FlatBufferBuilder? builder = null)
    : FlatBufferDataProvider<VantorUpgradeAnyCurrencyGoalData, UpgradeAnyCurrencyGoalDataBuffer>(builder, row =>
        new(
            row.Text(0, goal => goal.id),
            row.Text(4, goal => goal.dataName),
            row.Text(2, goal => goal.rewardId),
            row.Double(1, goal => goal.amount),
            row.Floats(3, goal => goal.difficultyIncrement)
        )
    );

/// <summary>
/// Same slots and same argument order as the goal for collecting a currency type: type and
/// whole-number amount come ahead of the reward.
/// </summary>
public sealed class VantorUpgradeCurrencyOfTypeGoalFlatBufferDataProvider(FlatBufferBuilder? builder = null)
    : FlatBufferDataProvider<VantorUpgradeCurrencyOfTypeGoalData, VantorUpgradeCurrencyOfTypeGoalDataBuffer>(builder, row =>
        new(
            row.Text(0, goal => goal.id),
            row.Text(5, goal => goal.dataName),
            row.Enum(1, goal => goal.currencyType, VantorCurrencyTypeBuffer.Scheme),
            row.Int(2, goal => goal.amount),
            row.Text(3, goal => goal.rewardId),
            row.Floats(4, goal => goal.difficultyIncrement)
        )
    );
