namespace Vantor;

public static class PlotpointSequenceKinds
{
    /// <summary>The scene that plays a record.</summary>
    public static PlotpointSequence CreateController(this IPlotpointSequenceData data) =>
        data switch
        {
            EpisodeStartPlotpointSequenceData record => new EpisodeStartPlotpointSequence(record),
            GoalReadyToClaimPlotpointSequenceData record => new GoalReadyToClaimPlotpointSequence(record),
            GoalClaimedPlotpointSequenceData record => new GoalClaimedPlotpointSequence(record),
            NumGoalsClaimedPlotpointSequenceData record => new NumGoalsClaimedPlotpointSequence(record),
            SchemeAvailablePlotpointSequenceData record => new SchemeAvailablePlotpointSequence(record),
            AutomationAvailablePlotpointSequenceData record => new AutomationAvailablePlotpointSequence(record),
            AscensionAvailablePlotpointSequenceData record => new AscensionAvailablePlotpointSequence(record),
            AscensionStartPlotpointSequenceData record => new AscensionStartPlotpointSequence(record),
            ManualTriggerPlotpointSequenceData record => new ManualTriggerPlotpointSequence(record),
            NumMilestoneClaimedPlotpointSequenceData record => new NumMilestoneClaimedPlotpointSequence(record),
            _ => throw new NotImplementedException($"No scene plays a {data.GetType().Name}."),
        };
}
