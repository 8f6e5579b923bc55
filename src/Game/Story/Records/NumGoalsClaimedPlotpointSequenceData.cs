namespace Vantor;

/// <summary>When a claim brings the season's completed goals to a number.</summary>
public sealed class NumGoalsClaimedPlotpointSequenceData : VantorPlotpointSequenceData
{
    public override PlotpointTrigger triggerType => PlotpointTrigger.NumGoalsClaimed;

    public int numGoals { get; set; }
}
