/*
 * Maps each kind of goal to the numbered slots of its table in the file. One lambda serves both
 * directions: the result of a row call goes to the goal's constructor, and the selector beside it
 * gives the value to write into that slot. Arguments follow the constructor while numbers follow
 * the file, so the two orders differ. The id has slot 0 and dataName the highest slot in each
 * format. Changing a number, or the type of the call, makes files that were written before
 * unreadable or wrong, as a table doesn't record what its slots mean.
 */
namespace Vantor;

/// <summary>Goals as they lie in episode files. Counted targets are whole numbers there, amounts real ones.</summary>
internal static class GoalRows
{
    /// <summary>
    /// The arguments take slots 0, 4, 2, 1 and 3. A goal with the amount 5 therefore has 5 in slot
    /// 1, although amount is the fourth argument.
    /// </summary>
    public static readonly RowFormat<VantorAutomateBusinessesGoalData> AutomateBusinesses = new(row => new(
        row.Text(0, goal => goal.id), row.Text(4, goal => goal.dataName), row.Text(2, goal => goal.rewardId),
        row.Int(1, goal => goal.amount),
        row.Floats(3, goal => goal.difficultyIncrement)));

    /// <summary>
    /// There is no amount here, so rewardId moves to slot 1 and businessId takes slot 2.
    /// BuySpecificBusiness has the same layout, so a row of one kind would pass through the other's
    /// format without an error.
    /// </summary>
    public static readonly RowFormat<VantorAutomateSpecificBusinessGoalData> AutomateSpecificBusiness = new(row => new(
        row.Text(0, goal => goal.id), row.Text(4, goal => goal.dataName), row.Text(1, goal => goal.rewardId),
        row.Text(2, goal => goal.businessId),
        row.Floats(3, goal => goal.difficultyIncrement)));

    public static readonly RowFormat<VantorBuySpecificBusinessGoalData> BuySpecificBusiness = new(row => new(
        row.Text(0, goal => goal.id), row.Text(4, goal => goal.dataName), row.Text(1, goal => goal.rewardId),
        row.Text(2, goal => goal.businessId),
        row.Floats(3, goal => goal.difficultyIncrement)));

    /// <summary>
    /// The rarity and the amount come first in the table, which puts rewardId in slot 3. The amount
    /// is whole here, while CollectCurrency keeps a real number in the same slot.
    /// </summary>
    public static readonly RowFormat<VantorCollectCurrenciesOfRarityGoalData> CollectCurrenciesOfRarity = new(row => new(
        row.Text(0, goal => goal.id), row.Text(5, goal => goal.dataName), row.Text(3, goal => goal.rewardId),
        row.Text(1, goal => goal.rarityId), row.Int(2, goal => goal.amount),
        row.Floats(4, goal => goal.difficultyIncrement)));

    /// <summary>
    /// A fraction survives in this amount: 2.5 is written as 2.5, where UpgradesForSpecificCurrency
    /// would write 2.
    /// </summary>
    public static readonly RowFormat<VantorCollectCurrencyGoalData> CollectCurrency = new(row => new(
        row.Text(0, goal => goal.id), row.Text(5, goal => goal.dataName), row.Text(3, goal => goal.rewardId),
        row.Text(1, goal => goal.currencyId), row.Double(2, goal => goal.amount),
        row.Floats(4, goal => goal.difficultyIncrement)));

    /// <summary>
    /// The currency type goes through VantorCurrencyTypeBuffer.Scheme because the file's
    /// enumeration need not share the game's numbers. The constructor takes type and amount before
    /// rewardId, unlike that of CollectCurrency.
    /// </summary>
    public static readonly RowFormat<VantorCollectCurrencyOfTypeGoalData> CollectCurrencyOfType = new(row => new(
        row.Text(0, goal => goal.id), row.Text(5, goal => goal.dataName),
        row.Enum(1, goal => goal.currencyType, VantorCurrencyTypeBuffer.Scheme), row.Int(2, goal => goal.amount),
        row.Text(3, goal => goal.rewardId),
        row.Floats(4, goal => goal.difficultyIncrement)));

    /// <summary>
    /// The amount stands before rewardId in the table and businessId after it, in slots 1, 2 and 3.
    /// The ids and the name are all texts, so the compiler won't notice if two of their numbers are
    /// exchanged.
    /// </summary>
    public static readonly RowFormat<VantorCollectFromSpecificBusinessGoalData> CollectFromSpecificBusiness = new(row => new(
        row.Text(0, goal => goal.id), row.Text(5, goal => goal.dataName), row.Text(2, goal => goal.rewardId),
        row.Int(1, goal => goal.amount), row.Text(3, goal => goal.businessId),
        row.Floats(4, goal => goal.difficultyIncrement)));

    /// <summary>
    /// Slots 0 to 4 match CollectCurrency. The time takes slot 5 and moves dataName to 6, so a row
    /// of this kind read as CollectCurrency would find a real number where it expects the name.
    /// </summary>
    public static readonly RowFormat<VantorDynamicCollectCurrencyGoalData> DynamicCollectCurrency = new(row => new(
        row.Text(0, goal => goal.id), row.Text(6, goal => goal.dataName), row.Text(3, goal => goal.rewardId),
        row.Text(1, goal => goal.currencyId), row.Double(2, goal => goal.amount),
        row.Floats(4, goal => goal.difficultyIncrement),
        row.Double(5, goal => goal.secondsUntilComplete)));

    public static readonly RowFormat<VantorGetCustomersForAllBusinessesGoalData> CustomersForAllBusinesses = new(row => new(
        row.Text(0, goal => goal.id), row.Text(4, goal => goal.dataName), row.Text(2, goal => goal.rewardId),
        row.Int(1, goal => goal.amount),
        row.Floats(3, goal => goal.difficultyIncrement)));

    /// <summary>
    /// Both numbers are whole and easily exchanged: amount lies in slot 1 and businessAmount in
    /// slot 3, with rewardId between them.
    /// </summary>
    public static readonly RowFormat<VantorGetCustomersForBusinessesGoalData> CustomersForBusinesses = new(row => new(
        row.Text(0, goal => goal.id), row.Text(5, goal => goal.dataName), row.Text(2, goal => goal.rewardId),
        row.Int(1, goal => goal.amount), row.Int(3, goal => goal.businessAmount),
        row.Floats(4, goal => goal.difficultyIncrement)));

    public static readonly RowFormat<VantorGetCustomersForSpecificBusinessGoalData> CustomersForSpecificBusiness = new(row => new(
        row.Text(0, goal => goal.id), row.Text(5, goal => goal.dataName), row.Text(2, goal => goal.rewardId),
        row.Int(1, goal => goal.amount), row.Text(3, goal => goal.businessId),
        row.Floats(4, goal => goal.difficultyIncrement)));

    public static readonly RowFormat<VantorGetTotalCustomersGoalData> TotalCustomers = new(row => new(
        row.Text(0, goal => goal.id), row.Text(4, goal => goal.dataName), row.Text(2, goal => goal.rewardId),
        row.Int(1, goal => goal.amount),
        row.Floats(3, goal => goal.difficultyIncrement)));

    // Its target is a card's level: whole, although the file has room for a real number.
    public static readonly RowFormat<VantorGetUpgradesForSpecificCurrencyGoalData> UpgradesForSpecificCurrency = new(row => new(
        row.Text(0, goal => goal.id), row.Text(5, goal => goal.dataName), row.Text(3, goal => goal.rewardId),
        row.Text(1, goal => goal.currencyId), row.Double(2, goal => Math.Truncate(goal.amount)),
        row.Floats(4, goal => goal.difficultyIncrement)));

    /// <summary>
    /// AutomateBusinesses, CustomersForAllBusinesses and TotalCustomers have the same slots, so the
    /// row itself doesn't tell which kind of goal it is.
    /// </summary>
    public static readonly RowFormat<VantorHitBreakpointsGoalData> HitBreakpoints = new(row => new(
        row.Text(0, goal => goal.id), row.Text(4, goal => goal.dataName), row.Text(2, goal => goal.rewardId),
        row.Int(1, goal => goal.amount),
        row.Floats(3, goal => goal.difficultyIncrement)));

    public static readonly RowFormat<VantorSpendCurrencyGoalData> SpendCurrency = new(row => new(
        row.Text(0, goal => goal.id), row.Text(5, goal => goal.dataName), row.Text(3, goal => goal.rewardId),
        row.Text(1, goal => goal.currencyId), row.Double(2, goal => goal.amount),
        row.Floats(4, goal => goal.difficultyIncrement)));

    /// <summary>
    /// The amount is a real number here but a whole one in UpgradeCurrencyOfType, so the two calls
    /// can't be made alike without changing the file's layout.
    /// </summary>
    public static readonly RowFormat<VantorUpgradeAnyCurrencyGoalData> UpgradeAnyCurrency = new(row => new(
        row.Text(0, goal => goal.id), row.Text(4, goal => goal.dataName), row.Text(2, goal => goal.rewardId),
        row.Double(1, goal => goal.amount),
        row.Floats(3, goal => goal.difficultyIncrement)));

    public static readonly RowFormat<VantorUpgradeCurrencyOfTypeGoalData> UpgradeCurrencyOfType = new(row => new(
        row.Text(0, goal => goal.id), row.Text(5, goal => goal.dataName),
        row.Enum(1, goal => goal.currencyType, VantorCurrencyTypeBuffer.Scheme), row.Int(2, goal => goal.amount),
        row.Text(3, goal => goal.rewardId),
        row.Floats(4, goal => goal.difficultyIncrement)));
}
