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
