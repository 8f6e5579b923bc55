namespace Vantor;

/// <summary>
/// A product for pocket money. It has no price in the game's currencies, because the app store names the price.
/// </summary>
public sealed class PremiumProduct(IProductData data) : IProduct
{
    public IProductData productData => data;

    public double GetCost(long timestamp) => 0;
}

/// <summary>Sold for pocket money, by the platform's store.</summary>
[DataProviderGenerator("PremiumProductData", automap: true, inheritanceExclusions: [nameof(currencyId)])]
public sealed class PremiumProductData : BaseProductData
{
    public PremiumProductData() => platformProductIds = [];

    public PremiumProductData(
        string id,
        string dataName,
        bool isActive,
        string rewardId,
        ProductType productType,
        bool isFeatured
    )
        : base(id, dataName, isActive, rewardId, productType, isFeatured) => platformProductIds = [];

    public PremiumProductData(PremiumProductData other)
        : base(other) { }

    public static PremiumProductData Create() => new();

    public override IProduct CreateProduct(IDataManager dataManager, ITimerService timerService, IUserData userData) =>
        new PremiumProduct(this);
}
