namespace Vantor;

/// <summary>An amount that the content gives, for instance to begin with.</summary>
public class CurrencyAmount
{
    public CurrencyAmount() { }

    public CurrencyAmount(string currencyId, double currencyAmount)
    {
        this.currencyId = currencyId;
        this.currencyAmount = currencyAmount;
    }

    public string currencyId { get; set; } = "";

    public double currencyAmount { get; set; }
}
