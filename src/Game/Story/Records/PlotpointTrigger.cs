/*
 * Lists the events that can make a story scene due, and turns each into an empty scene of the
 * matching class. The enum value picks the class, and that class returns the same value as its
 * triggerType. A new trigger therefore needs an enum value, a data class and an arm in the switch.
 */
namespace Vantor;

/// <summary>What makes a story scene due.</summary>
public enum PlotpointTrigger
{
    /// <summary>
    /// The numbers are written out, so moving a line doesn't change a value.
    /// </summary>
    EpisodeStart = 0,
    GoalReadyToClaim = 1,
    GoalClaimed = 2,
    NumGoalsClaimed = 3,
    SchemeAvailable = 4,
    AutomationAvailable = 5,
    AscensionAvailable = 6,
    AscensionStarted = 7,
    ManualTrigger = 8,
    NumMilestoneClaimed = 9,
}

/// <summary>
/// Hands the id to the constructor and leaves the rest at its defaults. A value without an arm,
/// such as 10, throws.
/// </summary>
public static class PlotpointTriggerExtensions
{
    /// <summary>A new scene of the trigger's kind.</summary>
    public static VantorPlotpointSequenceData CreateData(this PlotpointTrigger triggerType, string id) =>
        triggerType switch
        {
            PlotpointTrigger.EpisodeStart => new EpisodeStartPlotpointSequenceData(id),
            PlotpointTrigger.GoalReadyToClaim => new GoalReadyToClaimPlotpointSequenceData(id),
            PlotpointTrigger.GoalClaimed => new GoalClaimedPlotpointSequenceData(id),
            PlotpointTrigger.NumGoalsClaimed => new NumGoalsClaimedPlotpointSequenceData(id),
            PlotpointTrigger.SchemeAvailable => new SchemeAvailablePlotpointSequenceData(id),
            PlotpointTrigger.AutomationAvailable => new AutomationAvailablePlotpointSequenceData(id),
            PlotpointTrigger.AscensionAvailable => new AscensionAvailablePlotpointSequenceData(id),
            PlotpointTrigger.AscensionStarted => new AscensionStartPlotpointSequenceData(id),
            PlotpointTrigger.ManualTrigger => new ManualTriggerPlotpointSequenceData(id),
            PlotpointTrigger.NumMilestoneClaimed => new NumMilestoneClaimedPlotpointSequenceData(id),
            _ => throw new NotImplementedException($"No scene has the trigger {triggerType}."),
        };
}
