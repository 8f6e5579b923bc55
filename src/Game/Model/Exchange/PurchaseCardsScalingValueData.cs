namespace Vantor;

public struct PurchaseCardsScalingValueData(string rarityId, string exchangeRateId)
{
    public string rarityId { get; set; } = rarityId;

    public string exchangeRateId { get; set; } = exchangeRateId;
}
