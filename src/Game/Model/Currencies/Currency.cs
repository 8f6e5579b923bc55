namespace Vantor;

public class Currency(CurrencyParameters parameters) : ICurrency
{
    public event OnCurrencyChangedHandler? onCurrencyChanged;

    public virtual ICurrencyData currencyData { get; } = parameters.currencyData;

    public virtual ICurrencySavedData currencySavedData { get; } = parameters.currencySavedData;

    public virtual double Get() => currencySavedData.amount;

    public virtual double GetLootValue() => currencyData.lootValue;

    public virtual bool Has(double amount) => amount <= currencySavedData.amount;

    public virtual void Add(double amount) => Change(Get() + amount, amount);

    public virtual void Remove(double amount) => Change(Get() - amount, -amount);

    public virtual void Set(double amount) => Change(amount, amount - Get());

    private void Change(double amount, double difference)
    {
        var old = Get();
        currencySavedData.SetAmount(amount);
        onCurrencyChanged?.Invoke(this, old, Get(), difference);
    }
}
