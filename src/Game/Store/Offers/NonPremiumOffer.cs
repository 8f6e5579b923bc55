namespace Vantor;

/// <summary>An offer in the catalogue of products, paid with a currency of the game.</summary>
public sealed class NonPremiumOffer(NonPremiumOfferData data) : IProduct
{
    public IProductData productData => data;

    public double GetCost(long timestamp) => data.cost;
}

// No reader of the table can be generated: it holds lists of enumerations.
[DataProviderGenerator(
    "NonPremiumOfferData",
    automap: true,
    inheritanceExclusions: [nameof(isFeatured), nameof(platformProductIds)],
    mode: GeneratorMode.CSV
)]
public sealed class NonPremiumOfferData : BaseOfferData
{
    public NonPremiumOfferData() { }

    public NonPremiumOfferData(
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
        ) { }

    public NonPremiumOfferData(NonPremiumOfferData other)
        : base(other)
    {
        cost = other.cost;
    }

    [field: CSVDataProviderProperty(atLeast: 0), FlatBufferProviderProperty]
    public double cost { get; set; }

    public static NonPremiumOfferData Create() => new();

    public override IProduct CreateProduct(IDataManager dataManager, ITimerService timerService, IUserData userData) =>
        new NonPremiumOffer(this);
}
