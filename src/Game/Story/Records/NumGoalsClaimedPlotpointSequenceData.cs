namespace Vantor;

/// <summary>When a claim brings the season's completed goals to a number.</summary>
public sealed class NumGoalsClaimedPlotpointSequenceData : VantorPlotpointSequenceData
{
    public NumGoalsClaimedPlotpointSequenceData() { }

    public NumGoalsClaimedPlotpointSequenceData(NumGoalsClaimedPlotpointSequenceData other)
        : base(other) { }

    public override PlotpointTrigger triggerType => PlotpointTrigger.NumGoalsClaimed;

    public int numGoals { get; set; }

    public static NumGoalsClaimedPlotpointSequenceData Create() => new() { id = NewId.Text() };
}
