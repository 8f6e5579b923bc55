namespace Vantor;

/// <summary>An amount that the player holds. Change it through the currency manager, so that all listeners are told.</summary>
public interface ICurrency
{
    event OnCurrencyChangedHandler? onCurrencyChanged;

    ICurrencyData currencyData { get; }

    ICurrencySavedData currencySavedData { get; }

    double Get();

    double GetLootValue();

    bool Has(double amount);

    void Add(double amount);

    void Remove(double amount);

    void Set(double amount);
}
