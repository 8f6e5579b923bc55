namespace Vantor;

/// <summary>The exchange rate by which cards of a rarity get dearer in the card store.</summary>
public struct PurchaseCardsScalingValueData(string rarityId, string exchangeRateId)
{
    public string rarityId = rarityId;
    public string exchangeRateId = exchangeRateId;
}
