namespace Vantor;

public abstract class BaseProductData : IProductData, IVantorStaticData
{
    public string id { get; set; } = "";

    public string dataName { get; set; } = "";

    public string? assetName => null;

    public bool isActive { get; set; }

    public string rewardId { get; set; } = "";

    public ProductType productType { get; set; }

    public bool isFeatured { get; set; }

    public virtual bool isPremium => productType is not (ProductType.NonPremium or ProductType.Free);

    public virtual bool isContentSpecific => false;

    public PlatformProductId[]? platformProductIds { get; set; }

    public string currencyId { get; set; } = "";

    public ISavedData CreateSavedData() => throw new NotImplementedException("The content's saved record keeps what was bought.");
}
