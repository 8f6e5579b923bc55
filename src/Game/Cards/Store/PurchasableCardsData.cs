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
