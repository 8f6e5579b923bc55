namespace Vantor;

public sealed class PremiumOfferData : BaseOfferData
{
    public PremiumOfferData() => platformProductIds = [];
}
