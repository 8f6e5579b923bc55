namespace Vantor;

/// <summary>The record of anything that the player holds an amount of.</summary>
public interface ICurrencyData : IStaticData, ILootValue
{
    string rarityId { get; }

    ICurrency CreateCurrency(CurrencySavedData currencySavedData);
}
