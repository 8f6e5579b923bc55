namespace Vantor;

/// <summary>Sold for real money, by the platform's store.</summary>
public sealed class PremiumProductData : BaseProductData
{
    public PremiumProductData() => platformProductIds = [];
}
