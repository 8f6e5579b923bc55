namespace Vantor;

public class Currency(CurrencyParameters parameters) : ICurrency
{
    public event OnCurrencyChangedHandler? onCurrencyChanged;

    public virtual ICurrencyData currencyData { get; } = parameters.currencyData;

    public virtual ICurrencySavedData currencySavedData { get; } = parameters.currencySavedData;

    public virtual double Get() => currencySavedData.amount;

    public virtual double GetLootValue() => currencyData.lootValue;

    public virtual bool Has(double amount) => amount <= currencySavedData.amount;

    public virtual void Add(double amount) => ChangeBy(Amounts.Change(amount, currencyData.id));

    public virtual void Remove(double amount) => ChangeBy(-Amounts.Change(amount, currencyData.id));

    public virtual void Set(double amount)
    {
        var old = Get();
        var difference = Amounts.Change(amount - old, currencyData.id);
        Change(old, double.IsNaN(amount) ? old : Amounts.Finite(amount), difference);
    }

    private void ChangeBy(double difference)
    {
        var old = Get();
        Change(old, Amounts.Add(old, difference), difference);
    }

    private void Change(double old, double now, double difference)
    {
        currencySavedData.SetAmount(now);
        onCurrencyChanged?.Invoke(this, old, now, difference);
    }
}
