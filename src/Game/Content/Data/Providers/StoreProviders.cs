/*
 * Declares which FlatBuffer slot holds which property of the store records, and builds the records
 * from those slots. Providers forward a nullable builder and a row callback to
 * FlatBufferDataProvider<T, TTable>, where TTable is the FlatBuffers struct paired with the
 * record. Inside the callback, a row call joins a slot number to a lambda that picks the same
 * value out of an existing record, so both must mean the same field. Comparison conditions share
 * an abstract base, and nested lists get an element provider. Slot numbers follow the stored
 * layout and arguments follow the constructor, so their orders often differ.
 */
using Google.FlatBuffers;

namespace Vantor;

/// <summary>
/// This constructor takes its arguments in the order the base supplies them, so the lambda
/// rearranges nothing.
/// </summary>
public sealed class AccountAgeConditionFlatBufferDataProvider(FlatBufferBuilder? builder = null)
    : ComparableOfferConditionFlatBufferDataProvider<AccountAgeConditionData, AccountAgeConditionDataBuffer>(
        builder,
        (id, comparisonType, comparisonValue, dataName) => new(id, comparisonType, comparisonValue, dataName)
    );

/// <summary>
/// Slots are requested as 0, 2, 3, 1 to suit the delegate, so dataName comes last although it sits
/// in slot 1. The value is read with row.Int but handed over as a double: a stored 30 reaches
/// create as 30.0. The struct constraint on TTable admits only FlatBuffers object structs, so a
/// record type cannot be passed there by mistake.
/// </summary>
public abstract class ComparableOfferConditionFlatBufferDataProvider<T, TTable>(
    FlatBufferBuilder? builder,
    Func<string, ComparisonType, double, string, T> create
)
    : FlatBufferDataProvider<T, TTable>(builder, row =>
        create(
            row.Text(0, condition => condition.id),
            row.Enum(2, condition => condition.comparisonType, ConditionComparisonTypeBuffer.lt),
            row.Int(3, condition => condition.comparisonValue),
            row.Text(1, condition => condition.dataName)
        )
    )
    where T : ComparableOfferConditionData
    where TTable : struct, IFlatbufferObject;

/// <summary>
/// Bypasses the comparison base because slots 2 and 3 hold an episode id and a flag here, where
/// comparison conditions keep an operator and a number.
/// </summary>
public sealed class EpisodeCompleteConditionFlatBufferDataProvider(FlatBufferBuilder? builder = null)
    : FlatBufferDataProvider<EpisodeCompleteConditionData, EpisodeCompleteConditionDataBuffer>(builder, row => new()
        {
            id = row.Text(0, condition => condition.id),
            dataName = row.Text(1, condition => condition.dataName),
            episodeId = row.Text(2, condition => condition.episodeId),
            shouldComplete = row.Bool(3, condition => condition.shouldComplete),
        });

/// <summary>
/// Slot 6 is a list, read with row.Doubles, whereas the non-premium product keeps one double in the
/// same slot. The extra slot 7 for the reset period puts dataName at 8.
/// </summary>
public sealed class IncrementingProductFlatBufferDataProvider(FlatBufferBuilder? builder = null)
    : FlatBufferDataProvider<IncrementingProductData, IncrementingProductDataBuffer>(builder, row => new(
            row.Text(0, product => product.id),
            row.Text(8, product => product.dataName),
            row.Bool(1, product => product.isActive),
            row.Text(2, product => product.rewardId),
            row.Enum(3, product => product.productType, ProductTypeBuffer.PremiumConsumable),
            row.Bool(4, product => product.isFeatured)
        )
        {
            currencyId = row.Text(5, product => product.currencyId),
            costs = row.Doubles(6, product => product.costs),
            secondsPerReset = row.Long(7, product => product.secondsPerReset),
        });

/// <summary>
/// Carries no id, since VantorEventFlatBufferDataProvider reads milestones as elements of the list
/// in its slot 4.
/// </summary>
public sealed class MilestoneFlatBufferDataProvider(FlatBufferBuilder? builder = null)
    : FlatBufferDataProvider<MilestoneData, MilestoneDataBuffer>(builder, row => new()
        {
            amount = row.Double(0, milestone => milestone.amount),
            rewardId = row.Text(1, milestone => milestone.rewardId),
            newTag = row.Bool(2, milestone => milestone.newTag),
        });

/// <summary>
/// The three time values are adjacent row.Long calls taken from slots 13, 14 and 12, so swapping
/// them would compile and mix up start, end and duration. Slots 4 and 5 hold the price; the premium
/// offer uses slot 5 for something else, so the two mappings are not interchangeable.
/// </summary>
public sealed class NonPremiumOfferFlatBufferDataProvider(FlatBufferBuilder? builder = null)
    : FlatBufferDataProvider<NonPremiumOfferData, NonPremiumOfferDataBuffer>(builder, row => new(
            row.Text(0, offer => offer.id),
            row.Text(6, offer => offer.dataName),
            row.Bool(1, offer => offer.isActive),
            row.Text(2, offer => offer.rewardId),
            row.Enum(3, offer => offer.productType, ProductTypeBuffer.PremiumConsumable),
            row.Text(7, offer => offer.nameLocId),
            row.Text(8, offer => offer.descLocId),
            row.Enums<OfferTrigger, OfferTriggerBuffer>(9, offer => offer.triggers),
            row.Long(13, offer => offer.startTime),
            row.Long(14, offer => offer.endTime),
            row.Long(12, offer => offer.duration),
            row.Int(15, offer => offer.maxActivations),
            row.Text(22, offer => offer.discountBadgeLineALocId),
            row.Text(23, offer => offer.discountBadgeLineBLocId),
            row.Bool(16, offer => offer.showTimer),
            row.Text(17, offer => offer.backgroundColor),
            row.Int(18, offer => offer.sizeContainer),
            row.Int(20, offer => offer.purchaseLimit),
            row.Enum(21, offer => offer.offerType, OfferTypeBuffer.CharacterOffer),
            row.Enums<OfferDisplay, OfferDisplayBuffer>(11, offer => offer.displays)
        )
        {
            conditionIds = row.Texts(10, offer => offer.conditionIds),
            currencyId = row.Text(4, offer => offer.currencyId),
            cost = row.Double(5, offer => offer.cost),
        });

/// <summary>
/// dataName sits in slot 7 here, but in 6 for premium and 8 for incrementing products, so do not
/// copy its slot number between them.
/// </summary>
public sealed class NonPremiumProductFlatBufferDataProvider(FlatBufferBuilder? builder = null)
    : FlatBufferDataProvider<NonPremiumProductData, NonPremiumProductDataBuffer>(builder, row =>
        new(
            row.Text(0, product => product.id),
            row.Text(7, product => product.dataName),
            row.Bool(1, product => product.isActive),
            row.Text(2, product => product.rewardId),
            row.Enum(3, product => product.productType, ProductTypeBuffer.PremiumConsumable),
            row.Bool(4, product => product.isFeatured)
        )
        {
            currencyId = row.Text(5, product => product.currencyId),
            cost = row.Double(6, product => product.cost),
        }
    );

/// <summary>
/// This constructor wants dataName second, so the lambda turns the incoming (id, type, value, name)
/// into (id, name, type, value).
/// </summary>
public sealed class NumGoalsCompleteConditionFlatBufferDataProvider(FlatBufferBuilder? builder = null)
    : ComparableOfferConditionFlatBufferDataProvider<NumGoalsCompleteConditionData, NumGoalsCompleteConditionDataBuffer>(
        builder,
        (id, comparisonType, comparisonValue, dataName) => new(id, dataName, comparisonType, comparisonValue)
    );

/// <summary>
/// Serves as the element provider for slot 5 of premium offers and premium products. Those callers
/// create it without a builder, even when they were given one themselves.
/// </summary>
public sealed class PlatformProductIdFlatBufferDataProvider(FlatBufferBuilder? builder = null)
    : FlatBufferDataProvider<PlatformProductId, PlatformProductIdBuffer>(builder, row =>
        new(row.Enum(0, product => product.platform, StorePlatformBuffer.None), row.Text(1, product => product.productId))
    );

/// <summary>
/// Follows the non-premium offer's slots except for the price: slot 4 is not read, and slot 5 holds
/// a list of platform product ids. The ?? [] gives row.Tables an empty list when the record's own
/// list is null.
/// </summary>
public sealed class PremiumOfferFlatBufferDataProvider(FlatBufferBuilder? builder = null)
    : FlatBufferDataProvider<PremiumOfferData, PremiumOfferDataBuffer>(builder, row =>
        new(
            row.Text(0, offer => offer.id),
            row.Text(6, offer => offer.dataName),
            row.Bool(1, offer => offer.isActive),
            row.Text(2, offer => offer.rewardId),
            row.Enum(3, offer => offer.productType, ProductTypeBuffer.PremiumConsumable),
            row.Text(7, offer => offer.nameLocId),
            row.Text(8, offer => offer.descLocId),
            row.Enums<OfferTrigger, OfferTriggerBuffer>(9, offer => offer.triggers),
            row.Long(13, offer => offer.startTime),
            row.Long(14, offer => offer.endTime),
            row.Long(12, offer => offer.duration),
            row.Int(15, offer => offer.maxActivations),
            row.Text(22, offer => offer.discountBadgeLineALocId),
            row.Text(23, offer => offer.discountBadgeLineBLocId),
            row.Bool(16, offer => offer.showTimer),
            row.Text(17, offer => offer.backgroundColor),
            row.Int(18, offer => offer.sizeContainer),
            row.Int(20, offer => offer.purchaseLimit),
            row.Enum(21, offer => offer.offerType, OfferTypeBuffer.CharacterOffer),
            row.Enums<OfferDisplay, OfferDisplayBuffer>(11, offer => offer.displays)
        )
        {
            conditionIds = row.Texts(10, offer => offer.conditionIds),
            platformProductIds = row.Tables(5, new PlatformProductIdFlatBufferDataProvider(), offer =>
                offer.platformProductIds ?? []
            ),
        }
    );

/// <summary>
/// Slots 0 to 4 match the other products in meaning and type. Slot 5 is a nested list here, not the
/// currency id it is for the non-premium product, and a null list is again replaced by an empty
/// one.
/// </summary>
public sealed class PremiumProductFlatBufferDataProvider(FlatBufferBuilder? builder = null)
    : FlatBufferDataProvider<PremiumProductData, PremiumProductDataBuffer>(builder, row =>
        new(
            row.Text(0, product => product.id),
            row.Text(6, product => product.dataName),
            row.Bool(1, product => product.isActive),
            row.Text(2, product => product.rewardId),
            row.Enum(3, product => product.productType, ProductTypeBuffer.PremiumConsumable),
            row.Bool(4, product => product.isFeatured)
        )
        {
            platformProductIds = row.Tables(5, new PlatformProductIdFlatBufferDataProvider(), product =>
                product.platformProductIds ?? []
            ),
        }
    );

/// <summary>
/// Uses only text slots, in the order of the initializer, so the compiler cannot catch two
/// exchanged slot numbers.
/// </summary>
public sealed class SocialRewardFlatBufferDataProvider(FlatBufferBuilder? builder = null)
    : FlatBufferDataProvider<SocialRewardData, SocialRewardDataBuffer>(builder, row => new()
        {
            id = row.Text(0, page => page.id),
            dataName = row.Text(1, page => page.dataName),
            rewardId = row.Text(2, page => page.rewardId),
            labelLocId = row.Text(3, page => page.labelLocId),
            url = row.Text(4, page => page.url),
            image = row.Text(5, page => page.image),
        });

/// <summary>
/// The constructor groups the three texts first, so slots run 0, 4, 5 before returning to 1, 2 and
/// 3. requiresAutomation comes last in both orders.
/// </summary>
public sealed class StoreCategoryFlatBufferDataProvider(FlatBufferBuilder? builder = null)
    : FlatBufferDataProvider<StoreCategoryData, StoreCategoryDataBuffer>(builder, row =>
        new(
            row.Text(0, category => category.id),
            row.Text(4, category => category.dataName),
            row.Text(5, category => category.assetName),
            row.Bool(1, category => category.isActive),
            row.Int(2, category => category.priority),
            row.Texts(3, category => category.productIds),
            row.Bool(6, category => category.requiresAutomation)
        )
    );

/// <summary>
/// The table struct is spelled differently from the record, so search for it by its own name when
/// tracing this mapping.
/// </summary>
public sealed class TimeSinceLastLogInConditionFlatBufferDataProvider(FlatBufferBuilder? builder = null)
    : ComparableOfferConditionFlatBufferDataProvider<TimeSinceLastLogInConditionData, TimeSinceLastLoginCondtionDataBuffer>(
        builder,
        (id, comparisonType, comparisonValue, dataName) => new(id, comparisonType, comparisonValue, dataName)
    );

/// <summary>
/// Differs from the last-login condition only in its record and table types; a slot change in the
/// shared base therefore affects both.
/// </summary>
public sealed class TimeSinceLastPurchaseConditionFlatBufferDataProvider(FlatBufferBuilder? builder = null)
    : ComparableOfferConditionFlatBufferDataProvider<
        TimeSinceLastPurchaseConditionData,
        TimeSinceLastPurchaseConditionDataBuffer
    >(builder, (id, comparisonType, comparisonValue, dataName) => new(id, comparisonType, comparisonValue, dataName));

/// <summary>
/// Milestones are read by a separate provider created without a builder. Unlike the platform id
/// lists, milestoneDatas is passed to row.Tables as it is, with no replacement for null.
/// </summary>
public sealed class VantorEventFlatBufferDataProvider(FlatBufferBuilder? builder = null)
    : FlatBufferDataProvider<VantorEventData, VantorEventDataBuffer>(builder, row => new()
        {
            id = row.Text(0, timed => timed.id),
            dataName = row.Text(1, timed => timed.dataName),
            name = row.Text(2, timed => timed.name),
            milestoneCurrencyId = row.Text(3, timed => timed.milestoneCurrencyId),
            milestoneDatas = row.Tables(4, new MilestoneFlatBufferDataProvider(), timed => timed.milestoneDatas),
            requiredEpisodeId = row.Text(5, timed => timed.requiredEpisodeId),
            mainMilestoneAmount = row.Int(6, timed => timed.mainMilestoneAmount),
        });

/// <summary>
/// Properties are set by name, so their order here is free; only the pairing of slot number and
/// lambda matters.
/// </summary>
public sealed class VideoAdForCurrencyFlatBufferDataProvider(FlatBufferBuilder? builder = null)
    : FlatBufferDataProvider<VideoAdForCurrencyData, VideoAdForCurrencyDataBuffer>(builder, row => new()
        {
            id = row.Text(0, ad => ad.id),
            rewardId = row.Text(1, ad => ad.rewardId),
            minDuration = row.Long(2, ad => ad.minDuration),
            maxDuration = row.Long(3, ad => ad.maxDuration),
            dataName = row.Text(4, ad => ad.dataName),
        });

/// <summary>
/// dataName moves from slot 4 to second argument, ahead of the two durations in slots 1 and 2.
/// Those share a type, so keep duration before maxDuration as the constructor expects.
/// </summary>
public sealed class VideoAdMultiplierFlatBufferDataProvider(FlatBufferBuilder? builder = null)
    : FlatBufferDataProvider<VideoAdMultiplierData, VideoAdMultiplierDataBuffer>(builder, row =>
        new(
            row.Text(0, ad => ad.id),
            row.Text(4, ad => ad.dataName),
            row.Long(1, ad => ad.duration),
            row.Long(2, ad => ad.maxDuration),
            row.Tables(3, new ModifierFlatBufferDataProvider(), ad => ad.modifierDatas)
        )
    );
