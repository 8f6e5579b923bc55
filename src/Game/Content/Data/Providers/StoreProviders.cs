namespace Vantor;

public sealed class StoreCategoryFlatBufferDataProvider()
    : FlatBufferDataProvider<StoreCategoryData>(row =>
        new()
        {
            id = row.Text(0, category => category.id),
            isActive = row.Bool(1, category => category.isActive),
            priority = row.Int(2, category => category.priority),
            productIds = row.Texts(3, category => category.productIds),
            dataName = row.Text(4, category => category.dataName),
            assetName = row.Text(5, category => category.assetName),
            requiresAutomation = row.Bool(6, category => category.requiresAutomation),
        }
    );

public abstract class ProductFlatBufferDataProvider<T>(Action<Row<T>, T> more) : FlatBufferDataProvider<T>(row => Read(row, more))
    where T : BaseProductData, new()
{
    private static T Read(Row<T> row, Action<Row<T>, T> more)
    {
        var product = new T
        {
            id = row.Text(0, product => product.id),
            isActive = row.Bool(1, product => product.isActive),
            rewardId = row.Text(2, product => product.rewardId),
            productType = row.Enum(3, product => product.productType, ProductTypeBuffer.PremiumConsumable),
            isFeatured = row.Bool(4, product => product.isFeatured),
        };
        more(row, product);
        return product;
    }
}

public sealed class NonPremiumProductFlatBufferDataProvider()
    : ProductFlatBufferDataProvider<NonPremiumProductData>(
        (row, product) =>
        {
            product.currencyId = row.Text(5, product => product.currencyId);
            product.cost = row.Double(6, product => product.cost);
            product.dataName = row.Text(7, product => product.dataName);
        }
    );

public sealed class PremiumProductFlatBufferDataProvider()
    : ProductFlatBufferDataProvider<PremiumProductData>(
        (row, product) =>
        {
            product.platformProductIds = row.Tables(5, new PlatformProductIdFlatBufferDataProvider(), product =>
                product.platformProductIds ?? []
            );
            product.dataName = row.Text(6, product => product.dataName);
        }
    );

public sealed class IncrementingProductFlatBufferDataProvider()
    : ProductFlatBufferDataProvider<IncrementingProductData>(
        (row, product) =>
        {
            product.currencyId = row.Text(5, product => product.currencyId);
            product.costs = row.Doubles(6, product => product.costs);
            product.secondsPerReset = row.Long(7, product => product.secondsPerReset);
            product.dataName = row.Text(8, product => product.dataName);
        }
    );

public sealed class PlatformProductIdFlatBufferDataProvider()
    : FlatBufferDataProvider<PlatformProductId>(row =>
        new(row.Enum(0, product => product.platform, StorePlatformBuffer.None), row.Text(1, product => product.productId))
    );

public abstract class OfferFlatBufferDataProvider<T>(Action<Row<T>, T> more) : FlatBufferDataProvider<T>(row => Read(row, more))
    where T : BaseOfferData, new()
{
    private static T Read(Row<T> row, Action<Row<T>, T> more)
    {
        var offer = new T
        {
            id = row.Text(0, offer => offer.id),
            isActive = row.Bool(1, offer => offer.isActive),
            rewardId = row.Text(2, offer => offer.rewardId),
            productType = row.Enum(3, offer => offer.productType, ProductTypeBuffer.PremiumConsumable),
            dataName = row.Text(6, offer => offer.dataName),
            nameLocId = row.Text(7, offer => offer.nameLocId),
            descLocId = row.Text(8, offer => offer.descLocId),
            triggers = row.Enums<OfferTrigger, OfferTriggerBuffer>(9, offer => offer.triggers),
            conditionIds = row.Texts(10, offer => offer.conditionIds),
            displays = row.Enums<OfferDisplay, OfferDisplayBuffer>(11, offer => offer.displays),
            duration = row.Long(12, offer => offer.duration),
            startTime = row.Long(13, offer => offer.startTime),
            endTime = row.Long(14, offer => offer.endTime),
            maxActivations = row.Int(15, offer => offer.maxActivations),
            showTimer = row.Bool(16, offer => offer.showTimer),
            backgroundColor = row.Text(17, offer => offer.backgroundColor),
            sizeContainer = row.Int(18, offer => offer.sizeContainer),
            purchaseLimit = row.Int(20, offer => offer.purchaseLimit),
            offerType = row.Enum(21, offer => offer.offerType, OfferTypeBuffer.CharacterOffer),
            discountBadgeLineALocId = row.Text(22, offer => offer.discountBadgeLineALocId),
            discountBadgeLineBLocId = row.Text(23, offer => offer.discountBadgeLineBLocId),
        };
        more(row, offer);
        return offer;
    }
}

public sealed class NonPremiumOfferFlatBufferDataProvider()
    : OfferFlatBufferDataProvider<NonPremiumOfferData>(
        (row, offer) =>
        {
            offer.currencyId = row.Text(4, offer => offer.currencyId);
            offer.cost = row.Double(5, offer => offer.cost);
        }
    );

public sealed class PremiumOfferFlatBufferDataProvider()
    : OfferFlatBufferDataProvider<PremiumOfferData>(
        (row, offer) =>
            offer.platformProductIds = row.Tables(5, new PlatformProductIdFlatBufferDataProvider(), offer =>
                offer.platformProductIds ?? []
            )
    );

public sealed class EpisodeCompleteConditionFlatBufferDataProvider()
    : FlatBufferDataProvider<EpisodeCompleteConditionData>(row =>
        new()
        {
            id = row.Text(0, condition => condition.id),
            dataName = row.Text(1, condition => condition.dataName),
            episodeId = row.Text(2, condition => condition.episodeId),
            shouldComplete = row.Bool(3, condition => condition.shouldComplete),
        }
    );

public abstract class ComparableOfferConditionFlatBufferDataProvider<T>()
    : FlatBufferDataProvider<T>(row =>
        new()
        {
            id = row.Text(0, condition => condition.id),
            dataName = row.Text(1, condition => condition.dataName),
            comparisonType = row.Enum(2, condition => condition.comparisonType, ConditionComparisonTypeBuffer.lt),
            comparisonValue = row.Int(3, condition => condition.comparisonValue),
        }
    )
    where T : ComparableOfferConditionData, new();

public sealed class NumGoalsCompleteConditionFlatBufferDataProvider
    : ComparableOfferConditionFlatBufferDataProvider<NumGoalsCompleteConditionData>;

public sealed class AccountAgeConditionFlatBufferDataProvider
    : ComparableOfferConditionFlatBufferDataProvider<AccountAgeConditionData>;

public sealed class TimeSinceLastLogInConditionFlatBufferDataProvider
    : ComparableOfferConditionFlatBufferDataProvider<TimeSinceLastLogInConditionData>;

public sealed class TimeSinceLastPurchaseConditionFlatBufferDataProvider
    : ComparableOfferConditionFlatBufferDataProvider<TimeSinceLastPurchaseConditionData>;

public sealed class VideoAdMultiplierFlatBufferDataProvider()
    : FlatBufferDataProvider<VideoAdMultiplierData>(row =>
        new()
        {
            id = row.Text(0, ad => ad.id),
            duration = row.Long(1, ad => ad.duration),
            maxDuration = row.Long(2, ad => ad.maxDuration),
            modifierDatas = row.Tables(3, new ModifierFlatBufferDataProvider(), ad => ad.modifierDatas),
            dataName = row.Text(4, ad => ad.dataName),
        }
    );

public sealed class VideoAdForCurrencyFlatBufferDataProvider()
    : FlatBufferDataProvider<VideoAdForCurrencyData>(row =>
        new()
        {
            id = row.Text(0, ad => ad.id),
            rewardId = row.Text(1, ad => ad.rewardId),
            minDuration = row.Long(2, ad => ad.minDuration),
            maxDuration = row.Long(3, ad => ad.maxDuration),
            dataName = row.Text(4, ad => ad.dataName),
        }
    );

public sealed class MilestoneFlatBufferDataProvider()
    : FlatBufferDataProvider<MilestoneData>(row =>
        new()
        {
            amount = row.Double(0, milestone => milestone.amount),
            rewardId = row.Text(1, milestone => milestone.rewardId),
            newTag = row.Bool(2, milestone => milestone.newTag),
        }
    );

public sealed class VantorEventFlatBufferDataProvider()
    : FlatBufferDataProvider<VantorEventData>(row =>
        new()
        {
            id = row.Text(0, timed => timed.id),
            dataName = row.Text(1, timed => timed.dataName),
            name = row.Text(2, timed => timed.name),
            milestoneCurrencyId = row.Text(3, timed => timed.milestoneCurrencyId),
            milestoneDatas = row.Tables(4, new MilestoneFlatBufferDataProvider(), timed => timed.milestoneDatas),
            requiredEpisodeId = row.Text(5, timed => timed.requiredEpisodeId),
            mainMilestoneAmount = row.Int(6, timed => timed.mainMilestoneAmount),
        }
    );

public sealed class SocialRewardFlatBufferDataProvider()
    : FlatBufferDataProvider<SocialRewardData>(row =>
        new()
        {
            id = row.Text(0, page => page.id),
            dataName = row.Text(1, page => page.dataName),
            rewardId = row.Text(2, page => page.rewardId),
            labelLocId = row.Text(3, page => page.labelLocId),
            url = row.Text(4, page => page.url),
            image = row.Text(5, page => page.image),
        }
    );
