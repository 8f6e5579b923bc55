namespace Vantor;

/// <summary>A scheme's place in a season.</summary>
[DataProviderGenerator]
public class BusinessSeasonData
{
    [field: CSVDataProviderProperty("VantorScheme"), FlatBufferProviderProperty, GuidReference(typeof(IBusinessData))]
    public string businessId { get; set; } = "";

    [field: CSVDataProviderProperty("BusinessBalance"), FlatBufferProviderProperty, GuidReference(typeof(IBusinessBalanceData))]
    public string businessBalanceId { get; set; } = "";

    [field:
        CSVDataProviderProperty("BreakpointSequence"),
        FlatBufferProviderProperty,
        GuidReference(typeof(IBreakpointSequenceData))
    ]
    public string breakpointSequenceId { get; set; } = "";

    /// <summary>What the season gives the scheme for each breakpoint that it reaches.</summary>
    [field: CSVDataProviderProperty("VantorScheme", id: "breakpointModifierDatas"), FlatBufferProviderProperty]
    public ModifierData[] modifierDatas { get; set; } = [];
}

/// <summary>
/// How a scheme's requirements grow: each table has an entry for each playthrough of the season, the last
/// one also serves all later playthroughs.
/// </summary>
[DataProviderGenerator]
public class BusinessRequirementIncrementData
{
    /// <summary>Added to the card levels that buying asks for.</summary>
    [field:
        CSVDataProviderProperty(atLeast: 0),
        FlatBufferProviderProperty(
            "UpgradeableCurrencyForPurchase",
            write: "upgradeableCurrencyForPurchaseOffset",
            writePropertyName: nameof(upgradeableCurrencyForPurchase)
        )
    ]
    public float[] currencyLevelForPurchase { get; set; } = [];

    /// <summary>Added to the card levels that automation asks for.</summary>
    [field:
        CSVDataProviderProperty(atLeast: 0),
        FlatBufferProviderProperty(
            "CardLevelForAutomation",
            write: "cardLevelForAutomationOffset",
            writePropertyName: nameof(cardLevelForAutomation)
        )
    ]
    public float[] currencyLevelForAutomation { get; set; } = [];

    /// <summary>Multiplies the cost to buy.</summary>
    [field:
        CSVDataProviderProperty(atLeast: 0),
        FlatBufferProviderProperty(
            "CurrencyForPurchase",
            write: "currencyForPurchaseOffset",
            writePropertyName: nameof(currencyForPurchase)
        )
    ]
    public float[] currencyAmountForPurchase { get; set; } = [];

    /// <summary>Multiplies the cost to automate.</summary>
    [field:
        CSVDataProviderProperty(atLeast: 0),
        FlatBufferProviderProperty(
            "CurrencyForAutomation",
            write: "currencyForAutomationOffset",
            writePropertyName: nameof(currencyForAutomation)
        )
    ]
    public float[] currencyAmountForAutomation { get; set; } = [];

    public float[] upgradeableCurrencyForPurchase => currencyLevelForPurchase;

    public float[] cardLevelForAutomation => currencyLevelForAutomation;

    public float[] currencyForPurchase => currencyAmountForPurchase;

    public float[] currencyForAutomation => currencyAmountForAutomation;
}
