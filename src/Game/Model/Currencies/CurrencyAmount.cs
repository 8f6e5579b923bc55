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

/// <summary>An amount as actions report it to the game server.</summary>
public struct SerializableCurrencyAmount(string currencyId, double amount, double currencyFinalAmount)
{
    public string currencyId = currencyId;
    public double amount = amount;
    public double currencyFinalAmount = currencyFinalAmount;

    public static SerializableCurrencyAmount none => new("", 0, 0);
}

/// <summary>What an action changed in one currency, as it is reported to the game server.</summary>
public struct CurrencyAnalyticsData(double delta, double currencyInitialAmount, bool isNew)
{
    public double delta = delta;
    public double currencyFinalAmount = delta + currencyInitialAmount;

    /// <summary>The currency is a card that the player gets for the first time.</summary>
    public bool isNew = isNew;
}
