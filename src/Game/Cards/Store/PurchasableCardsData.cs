namespace Vantor;

/// <summary>A card that the card store may offer, and how likely.</summary>
public sealed class PurchasableCardsData(string currencyId, int weight)
{
    public string currencyId { get; } = currencyId;

    public int weight { get; } = weight;
}
