namespace Vantor;

public sealed class NonPremiumProduct(IProductData data, double cost) : IProduct
{
    public IProductData productData => data;

    public double GetCost(long timestamp) => cost;
}

/// <summary>Sold for a currency of the game, at a fixed price.</summary>
[DataProviderGenerator("NonPremiumProductData", automap: true, inheritanceExclusions: [nameof(platformProductIds)])]
public sealed class NonPremiumProductData : BaseProductData
{
    public NonPremiumProductData() { }

    public NonPremiumProductData(
        string id,
        string dataName,
        bool isActive,
        string rewardId,
        ProductType productType,
        bool isFeatured
    )
        : base(id, dataName, isActive, rewardId, productType, isFeatured) { }

    public NonPremiumProductData(NonPremiumProductData other)
        : base(other)
    {
        cost = other.cost;
    }

    [field: CSVDataProviderProperty(atLeast: 0), FlatBufferProviderProperty]
    public double cost { get; set; }

    public override bool isPremium => false;

    public static NonPremiumProductData Create() => new();

    public override IProduct CreateProduct(IDataManager dataManager, ITimerService timerService, IUserData userData) =>
        new NonPremiumProduct(this, cost);
}
