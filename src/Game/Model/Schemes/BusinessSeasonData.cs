namespace Vantor;

/// <summary>A scheme's place in a season.</summary>
public class BusinessSeasonData
{
    public string businessId { get; set; } = "";

    public string businessBalanceId { get; set; } = "";

    public string breakpointSequenceId { get; set; } = "";

    /// <summary>What the season gives the scheme for each breakpoint that it reaches.</summary>
    public ModifierData[] modifierDatas { get; set; } = [];
}
