namespace Vantor;

/// <summary>
/// How a scheme's requirements grow: each table has an entry for each playthrough of the season, the last
/// one also serves all later playthroughs.
/// </summary>
[DataProviderGenerator]
public class BusinessRequirementIncrementData
{
    /// <summary>Added to the card levels that buying asks for.</summary>
    [field: CSVDataProviderProperty, FlatBufferProviderProperty("UpgradeableCurrencyForPurchase")]
    public float[] currencyLevelForPurchase { get; set; } = [];

    /// <summary>Added to the card levels that automation asks for.</summary>
    [field: CSVDataProviderProperty, FlatBufferProviderProperty("CardLevelForAutomation")]
    public float[] currencyLevelForAutomation { get; set; } = [];

    /// <summary>Multiplies the cost to buy.</summary>
    [field: CSVDataProviderProperty, FlatBufferProviderProperty("CurrencyForPurchase")]
    public float[] currencyAmountForPurchase { get; set; } = [];

    /// <summary>Multiplies the cost to automate.</summary>
    [field: CSVDataProviderProperty, FlatBufferProviderProperty("CurrencyForAutomation")]
    public float[] currencyAmountForAutomation { get; set; } = [];

    public float[] upgradeableCurrencyForPurchase => currencyLevelForPurchase;

    public float[] cardLevelForAutomation => currencyLevelForAutomation;

    public float[] currencyForPurchase => currencyAmountForPurchase;

    public float[] currencyForAutomation => currencyAmountForAutomation;
}
