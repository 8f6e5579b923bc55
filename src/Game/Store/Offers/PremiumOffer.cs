namespace Vantor;

/// <summary>An offer in the catalogue of products. The app store names its price.</summary>
public sealed class PremiumOffer(PremiumOfferData data) : IProduct
{
    public IProductData productData => data;

    public double GetCost(long timestamp) => 0;
}

// Its table has other names for the inherited texts, so no reader of the table can be generated.
[DataProviderGenerator(
    "PremiumOffers",
    automap: true,
    inheritanceExclusions: [nameof(isFeatured), nameof(currencyId)],
    mode: GeneratorMode.CSV
)]
public sealed class PremiumOfferData : BaseOfferData
{
    public PremiumOfferData() => platformProductIds = [];

    public PremiumOfferData(
        string id,
        string dataName,
        bool isActive,
        string rewardId,
        ProductType productType,
        string nameLocId,
        string descLocId,
        OfferTrigger[] triggers,
        long startTime,
        long endTime,
        long duration,
        int maxActivations,
        string discountBadgeLineA,
        string discountBadgeLineB,
        bool showTimer,
        string backgroundColor,
        int sizeContainer,
        int purchaseLimit,
        OfferType offerType,
        OfferDisplay[] offerDisplays
    )
        : base(
            id,
            dataName,
            isActive,
            rewardId,
            productType,
            nameLocId,
            descLocId,
            triggers,
            startTime,
            endTime,
            duration,
            maxActivations,
            discountBadgeLineA,
            discountBadgeLineB,
            showTimer,
            backgroundColor,
            sizeContainer,
            purchaseLimit,
            offerType,
            offerDisplays
        ) => platformProductIds = [];

    public PremiumOfferData(PremiumOfferData other)
        : base(other) { }

    public static PremiumOfferData Create() => new();

    public override IProduct CreateProduct(IDataManager dataManager, ITimerService timerService, IUserData userData) =>
        new PremiumOffer(this);
}
