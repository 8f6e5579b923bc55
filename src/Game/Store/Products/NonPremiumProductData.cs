namespace Vantor;

/// <summary>Sold for a currency of the game, at a fixed price.</summary>
public sealed class NonPremiumProductData : BaseProductData
{
    public double cost { get; set; }

    public override bool isPremium => false;
}
