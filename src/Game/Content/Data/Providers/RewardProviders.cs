/*
 * Describes how reward records map to numbered FlatBuffers slots. Every provider hands its base an
 * optional builder and a row function; each row call pairs a slot with a getter on the record, and
 * the results build a new record. Nested lists are delegated: a crate passes its gacha slots to
 * the slot provider, which passes their items to the item provider, and bundle items and ascension
 * groups work the same way. Slot numbers are the stored layout while argument order follows the
 * record's constructor, so the two can differ. Renumbering a slot breaks data already written
 * under the old number.
 */
using Google.FlatBuffers;

namespace Vantor;

/// <summary>
/// A group carries no id slot; the ascension reward reaches it as an element of its slot 3 list.
/// </summary>
public sealed class AscensionRewardGroupFlatBufferDataProvider(FlatBufferBuilder? builder = null)
    : FlatBufferDataProvider<AscensionRewardGroup, AscensionRewardGroupBuffer>(builder, row =>
        new(row.Double(0, group => group.ascendPowerRequired), row.Texts(1, group => group.rewardIds))
    );

/// <summary>
/// The constructor takes the item list before the id, so the row function touches slots 2, 1 and 0
/// in that order.
/// </summary>
public sealed class BundleRewardFlatBufferDataProvider(FlatBufferBuilder? builder = null)
    : FlatBufferDataProvider<BundleRewardData, BundleRewardDataBuffer>(builder, row =>
    {
        /// <summary>
        /// The result is dropped because the record gets fixed dataName and assetName values below.
        /// The call still claims slot 2, and its getter ignores the record and gives the literal
        /// text.
        /// </summary>
        row.Text(2, _ => "dataName");
        return new(
            row.Tables(1, new BundleRewardItemFlatBufferDataProvider(), reward => reward.rewards),
            row.Text(0, reward => reward.id),
            dataName: "",
            assetName: null
        );
    });

/// <summary>
/// amount is a double here, while a purchased crate's amount is an int, so the two need different
/// row calls.
/// </summary>
public sealed class BundleRewardItemFlatBufferDataProvider(FlatBufferBuilder? builder = null)
    : FlatBufferDataProvider<BundleRewardItem, BundleRewardItemBuffer>(builder, row =>
    {
        row.Text(3, _ => "dataName"); // bundles and their items have no names, but the file has room for them
        return new(row.Text(0, item => item.id), row.Text(1, item => item.rewardType), row.Double(2, item => item.amount));
    });

/// <summary>
/// Slot 0 holds the id of the reward the item points to, not an id of its own, so one reward can be
/// listed in several gacha slots with a different weight in each.
/// </summary>
public sealed class GachaItemFlatBufferDataProvider(FlatBufferBuilder? builder = null)
    : FlatBufferDataProvider<GachaItem, GachaItemBuffer>(builder, row =>
        new(row.Text(0, item => item.rewardId), row.Int(1, item => item.weight), row.Bool(2, item => item.allowAsRandomReward))
    );

/// <summary>
/// A FlatBuffers vector cannot hold vectors directly, so a crate's list of item lists needs this
/// one-field table as the middle level.
/// </summary>
public sealed class GachaSlotFlatBufferDataProvider(FlatBufferBuilder? builder = null)
    : FlatBufferDataProvider<GachaSlot, GachaSlotBuffer>(builder, row =>
        new(row.Tables(0, new GachaItemFlatBufferDataProvider(), slot => slot.gachaItems))
    );

/// <summary>
/// Slots 0 to 4 match the other two crate types. currencyId and amount then take 5 and 6, which
/// puts dataName at 7 although it is the second argument.
/// </summary>
public sealed class PurchasedGachaRewardFlatBufferDataProvider(FlatBufferBuilder? builder = null)
    : FlatBufferDataProvider<PurchasedGachaRewardData, PurchasedGachaRewardDataBuffer>(builder, row =>
        new(
            row.Text(0, crate => crate.id),
            row.Text(7, crate => crate.dataName),
            row.Tables(1, new GachaSlotFlatBufferDataProvider(), crate => crate.gachaSlots),
            row.Bool(2, crate => crate.isContentSpecific),
            row.Texts(3, crate => crate.highlightedCards),
            row.Texts(4, crate => crate.highlightedCurrencies),
            row.Text(5, crate => crate.currencyId),
            row.Int(6, crate => crate.amount)
        )
    );

/// <summary>
/// Slot 5 is a double duration here but the currencyId text in a purchased crate, so data for one
/// crate type cannot be read with the other's provider.
/// </summary>
public sealed class TimerGachaRewardFlatBufferDataProvider(FlatBufferBuilder? builder = null)
    : FlatBufferDataProvider<TimerGachaRewardData, TimerGachaRewardDataBuffer>(builder, row =>
        new(
            row.Text(0, crate => crate.id),
            row.Text(6, crate => crate.dataName),
            row.Tables(1, new GachaSlotFlatBufferDataProvider(), crate => crate.gachaSlots),
            row.Bool(2, crate => crate.isContentSpecific),
            row.Texts(3, crate => crate.highlightedCards),
            row.Texts(4, crate => crate.highlightedCurrencies),
            row.Double(5, crate => crate.durationInSeconds)
        )
    );

/// <summary>
/// min and max are both doubles, so swapping slots 2 and 3 would still compile and quietly invert
/// the range.
/// </summary>
public sealed class TypeRarityCurrencyRewardFlatBufferDataProvider(FlatBufferBuilder? builder = null)
    : FlatBufferDataProvider<TypeRarityCurrencyRewardData, TypeRarityCurrencyRewardDataBuffer>(builder, row =>
        new(
            row.Text(0, reward => reward.id),
            row.Text(5, reward => reward.dataName),
            row.Text(1, reward => reward.rarityId),
            row.Double(2, reward => reward.min),
            row.Double(3, reward => reward.max),
            row.Enum(4, reward => reward.currencyType, VantorCurrencyTypeBuffer.Scheme)
        )
    );

/// <summary>
/// The slots are those of AscensionRewardDataBuffer, whose name lacks the record's prefix. The
/// nested groups at slot 3 push dataName to slot 4.
/// </summary>
public sealed class VantorAscensionRewardFlatBufferDataProvider(FlatBufferBuilder? builder = null)
    : FlatBufferDataProvider<VantorAscensionRewardData, AscensionRewardDataBuffer>(builder, row =>
        new(
            row.Text(0, reward => reward.id),
            row.Text(4, reward => reward.dataName),
            row.Bool(1, reward => reward.allowAsRewardWhenUnowned),
            row.Texts(2, reward => reward.availableCurrencyIds),
            row.Tables(3, new AscensionRewardGroupFlatBufferDataProvider(), reward => reward.ascensionRewardGroups)
        )
    );

/// <summary>
/// Argument order and slot order coincide here, with dataName last in both.
/// </summary>
public sealed class VantorCurrencyRewardFlatBufferDataProvider(FlatBufferBuilder? builder = null)
    : FlatBufferDataProvider<VantorCurrencyRewardData, VantorCurrencyRewardDataBuffer>(builder, row =>
        new(
            row.Text(0, reward => reward.id),
            row.Text(1, reward => reward.currencyId),
            row.Double(2, reward => reward.min),
            row.Double(3, reward => reward.max),
            row.Text(4, reward => reward.dataName)
        )
    );

/// <summary>
/// Has the same slot types as the plain currency reward, but slots 2 and 3 are a payout time and a
/// fallback amount instead of min and max, so a mix-up shows no type mismatch.
/// </summary>
public sealed class VantorDynamicCurrencyRewardFlatBufferDataProvider(FlatBufferBuilder? builder = null)
    : FlatBufferDataProvider<VantorDynamicCurrencyRewardData, VantorDynamicCurrencyRewardDataBuffer>(builder, row =>
        new(
            row.Text(0, reward => reward.id),
            row.Text(1, reward => reward.currencyId),
            row.Double(2, reward => reward.secondsOfPayout),
            row.Double(3, reward => reward.fallbackAmount),
            row.Text(4, reward => reward.dataName)
        )
    );

/// <summary>
/// With no fields beyond the shared crate slots 0 to 4, dataName sits directly after them at 5.
/// </summary>
public sealed class VantorGachaRewardFlatBufferDataProvider(FlatBufferBuilder? builder = null)
    : FlatBufferDataProvider<VantorGachaRewardData, VantorGachaRewardDataBuffer>(builder, row =>
        new(
            row.Text(0, crate => crate.id),
            row.Text(5, crate => crate.dataName),
            row.Tables(1, new GachaSlotFlatBufferDataProvider(), crate => crate.gachaSlots),
            row.Bool(2, crate => crate.isContentSpecific),
            row.Texts(3, crate => crate.highlightedCards),
            row.Texts(4, crate => crate.highlightedCurrencies)
        )
    );

/// <summary>
/// Has no currencyType, so slot 4 is dataName here, while the type-and-rarity reward keeps its enum
/// there and its name at 5.
/// </summary>
public sealed class VantorRarityCurrencyRewardFlatBufferDataProvider(FlatBufferBuilder? builder = null)
    : FlatBufferDataProvider<VantorRarityCurrencyRewardData, RarityCurrencyRewardDataBuffer>(builder, row =>
        new(
            row.Text(0, reward => reward.id),
            row.Text(1, reward => reward.rarityId),
            row.Double(2, reward => reward.min),
            row.Double(3, reward => reward.max),
            row.Text(4, reward => reward.dataName)
        )
    );
