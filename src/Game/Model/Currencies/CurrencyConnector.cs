namespace Vantor;

/// <summary>An amount as the player sees it: it may wait for a reward that still flies across the screen.</summary>
public class CurrencyConnector(ICurrency currency)
{
    private double amount = currency.Get();

    public event OnCurrencyChangedHandler? onViewCurrencyChanged;

    public ICurrency Currency { get; } = currency;

    /// <summary>The currency as a card; none for any other.</summary>
    public IUpgradeable? UpgradableCurrency => Currency as IUpgradeable;

    public double Amount
    {
        get => amount;
        set => Show(value, value - amount);
    }

    public void ApplyDiff(double diff) => Show(Amounts.Add(amount, diff), diff);

    private void Show(double amount, double difference)
    {
        var old = this.amount;
        this.amount = amount;
        onViewCurrencyChanged?.Invoke(Currency, old, amount, difference);
    }
}
