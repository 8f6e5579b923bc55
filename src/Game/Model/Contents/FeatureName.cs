namespace Vantor;

public enum FeatureName
{
    SellCards,
    BuyCurrency,
    VideoAdForCurrency,
}
