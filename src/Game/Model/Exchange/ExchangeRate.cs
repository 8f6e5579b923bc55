namespace Vantor;

public class ExchangeRate(IExchangeRateData exchangeRateData) : IExchangeRate
{
    public double Exchange(ILootValue inLootValueItem, ILootValue outLootValueItem) =>
        Exchange(inLootValueItem.lootValue, outLootValueItem.lootValue);

    public double Exchange(double inLootValue, double outLootValue) => inLootValue / outLootValue * exchangeRateData.modifier;
}
