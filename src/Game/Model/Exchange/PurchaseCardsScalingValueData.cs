namespace Vantor;

[DataProviderGenerator(bufferOverride: typeof(BuyCardsScalingValueDataBuffer))]
public struct PurchaseCardsScalingValueData(string rarityId, string exchangeRateId)
{
    [field: CSVDataProviderProperty("Rarity"), FlatBufferProviderProperty, GuidReference(typeof(IRarityData))]
    public string rarityId { get; set; } = rarityId;

    [field: CSVDataProviderProperty("ExchangeRate"), FlatBufferProviderProperty, GuidReference(typeof(IExchangeRateData))]
    public string exchangeRateId { get; set; } = exchangeRateId;
}
