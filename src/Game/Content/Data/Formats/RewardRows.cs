/*
 * Maps rewards, crates and the tables nested in them to numbered slots, for reading and writing
 * alike: a row call returns the value for the constructor, and its selector gives the value to
 * write. Nested tables have private formats, which the outer ones pass to row.Tables. Crates and
 * ascension groups hold only the ids of rewards, so the rewards themselves need rows of their own,
 * as AddReward writes them.
 */
namespace Vantor;

/// <summary>Rewards and crates as they lie in content files.</summary>
internal static class RewardRows
{
    // The sheet of bundles has no column of names, but the file has one.
    private const string NoName = "dataName";

    public static readonly RowFormat<VantorCurrencyRewardData> Currency = new(row => new(
        row.Text(0, reward => reward.id),
        row.Text(1, reward => reward.currencyId),
        row.Double(2, reward => reward.min),
        row.Double(3, reward => reward.max),
        row.Text(4, reward => reward.dataName)));

    /// <summary>
    /// The slots have the same types as in Currency but other meanings. With 600 and 50 in slots 2
    /// and 3, this format reads 600 seconds of payout and a fallback of 50, while Currency would
    /// read a min of 600 and a max of 50.
    /// </summary>
    public static readonly RowFormat<VantorDynamicCurrencyRewardData> DynamicCurrency = new(row => new(
        row.Text(0, reward => reward.id),
        row.Text(1, reward => reward.currencyId),
        row.Double(2, reward => reward.secondsOfPayout),
        row.Double(3, reward => reward.fallbackAmount),
        row.Text(4, reward => reward.dataName)));

    public static readonly RowFormat<VantorRarityCurrencyRewardData> RarityCurrency = new(row => new(
        row.Text(0, reward => reward.id),
        row.Text(1, reward => reward.rarityId),
        row.Double(2, reward => reward.min),
        row.Double(3, reward => reward.max),
        row.Text(4, reward => reward.dataName)));

    /// <summary>
    /// Slot 4 holds the currency type here, so dataName moves to 5; in RarityCurrency the name
    /// itself lies in slot 4.
    /// </summary>
    public static readonly RowFormat<TypeRarityCurrencyRewardData> TypeRarityCurrency = new(row => new(
        row.Text(0, reward => reward.id),
        row.Text(5, reward => reward.dataName),
        row.Text(1, reward => reward.rarityId),
        row.Double(2, reward => reward.min),
        row.Double(3, reward => reward.max),
        row.Enum(4, reward => reward.currencyType, VantorCurrencyTypeBuffer.Scheme)));

    /// <summary>
    /// Static fields are set from top to bottom, so a nested format stands above the one that uses
    /// it and is there whenever the outer lambda runs.
    /// </summary>
    private static readonly RowFormat<BundleRewardItem> BundleItem = new(row =>
    {
        row.Text(3, _ => NoName);
        return new(
            row.Text(0, item => item.id),
            row.Text(1, item => item.rewardType),
            row.Double(2, item => item.amount));
    });

    public static readonly RowFormat<BundleRewardData> Bundle = new(row =>
    {
        // The result is dropped on purpose: the call is there to fill the slot on writing. A
        // bundle that is read gets an empty dataName, whatever the slot holds.
        row.Text(2, _ => NoName);
        return new(
            row.Tables(1, BundleItem, reward => reward.rewards),
            row.Text(0, reward => reward.id),
            dataName: "",
            assetName: null);
    });

    private static readonly RowFormat<GachaItem> CrateItem = new(row => new(
        row.Text(0, item => item.rewardId),
        row.Int(1, item => item.weight),
        row.Bool(2, item => item.allowAsRandomReward)));

    /// <summary>
    /// A crate nests two levels deep. With two slots of three items each, it has a vector of two
    /// tables, and each of these has a vector of three.
    /// </summary>
    private static readonly RowFormat<GachaSlot> CrateSlot = new(row => new(
        row.Tables(0, CrateItem, slot => slot.gachaItems)));

    /// <summary>
    /// Slots 0 to 4 are the same in all three crate formats. The fields of a special crate follow
    /// from slot 5, and dataName comes after them, in slot 5, 7 or 6.
    /// </summary>
    public static readonly RowFormat<VantorGachaRewardData> Crate = new(row => new(
        row.Text(0, crate => crate.id),
        row.Text(5, crate => crate.dataName),
        row.Tables(1, CrateSlot, crate => crate.gachaSlots),
        row.Bool(2, crate => crate.isContentSpecific),
        row.Texts(3, crate => crate.highlightedCards),
        row.Texts(4, crate => crate.highlightedCurrencies)));

    public static readonly RowFormat<PurchasedGachaRewardData> PurchasedCrate = new(row => new(
        row.Text(0, crate => crate.id),
        row.Text(7, crate => crate.dataName),
        row.Tables(1, CrateSlot, crate => crate.gachaSlots),
        row.Bool(2, crate => crate.isContentSpecific),
        row.Texts(3, crate => crate.highlightedCards),
        row.Texts(4, crate => crate.highlightedCurrencies),
        row.Text(5, crate => crate.currencyId),
        row.Int(6, crate => crate.amount)));

    public static readonly RowFormat<TimerGachaRewardData> TimerCrate = new(row => new(
        row.Text(0, crate => crate.id),
        row.Text(6, crate => crate.dataName),
        row.Tables(1, CrateSlot, crate => crate.gachaSlots),
        row.Bool(2, crate => crate.isContentSpecific),
        row.Texts(3, crate => crate.highlightedCards),
        row.Texts(4, crate => crate.highlightedCurrencies),
        row.Double(5, crate => crate.durationInSeconds)));

    /// <summary>
    /// Each group ties a required power to several reward ids, and the order of the groups is that
    /// of the vector in the file.
    /// </summary>
    private static readonly RowFormat<AscensionRewardGroup> AscensionGroup = new(row => new(
        row.Double(0, group => group.ascendPowerRequired),
        row.Texts(1, group => group.rewardIds)));

    public static readonly RowFormat<VantorAscensionRewardData> Ascension = new(row => new(
        row.Text(0, reward => reward.id),
        row.Text(4, reward => reward.dataName),
        row.Bool(1, reward => reward.allowAsRewardWhenUnowned),
        row.Texts(2, reward => reward.availableCurrencyIds),
        row.Tables(3, AscensionGroup, reward => reward.ascensionRewardGroups)));
}
