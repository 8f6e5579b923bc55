namespace Vantor;

/// <summary>A card on sale, and how often it was bought since the store's last refresh.</summary>
public sealed class PurchasableCardSavedData(string currencyId, int purchaseCount)
{
    public string currencyId { get; } = currencyId;

    public int purchaseCount { get; private set; } = purchaseCount;

    public void Purchase() => purchaseCount++;
}
