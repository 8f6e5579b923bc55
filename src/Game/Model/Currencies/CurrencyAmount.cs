namespace Vantor;

/// <summary>An amount that the content gives, for instance to begin with.</summary>
[DataProviderGenerator]
public class CurrencyAmount
{
    public CurrencyAmount() { }

    public CurrencyAmount(string currencyId, double currencyAmount)
    {
        this.currencyId = currencyId;
        this.currencyAmount = currencyAmount;
    }

    [field: CSVDataProviderProperty("Currency"), FlatBufferProviderProperty, GuidReference(typeof(ICurrencyData))]
    public string currencyId { get; set; } = "";

    [field: CSVDataProviderProperty, FlatBufferProviderProperty]
    public double currencyAmount { get; set; }
}
