namespace Vantor;

/// <summary>A card that the card store may offer, and how likely.</summary>
[DataProviderGenerator]
public sealed class PurchasableCardsData(string currencyId, int weight)
{
    [field: CSVDataProviderProperty("Currency"), FlatBufferProviderProperty, GuidReference(typeof(ICurrencyData))]
    public string currencyId { get; } = currencyId;

    [field: CSVDataProviderProperty, FlatBufferProviderProperty]
    public int weight { get; } = weight;
}

/// <summary>A card on sale, and how often it was bought since the store's last refresh.</summary>
public sealed class PurchasableCardSavedData(string currencyId, int purchaseCount)
{
    public string currencyId { get; } = currencyId;

    public int purchaseCount { get; private set; } = purchaseCount;

    public void Purchase() => purchaseCount++;
}
