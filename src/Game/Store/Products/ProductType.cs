namespace Vantor;

/// <summary>How a product is paid for.</summary>
public enum ProductType
{
    PremiumConsumable = 0,
    PremiumNonConsumable = 1,
    PremiumSubscription = 2,
    NonPremium = 3,
    Free = 4,
}
