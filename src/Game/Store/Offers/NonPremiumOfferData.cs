namespace Vantor;

public sealed class NonPremiumOfferData : BaseOfferData
{
    public double cost { get; set; }
}
