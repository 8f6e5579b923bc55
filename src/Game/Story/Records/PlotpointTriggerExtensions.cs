/*
 * Creates an empty scene for a trigger in two steps: the switch picks the class, then the id is
 * set on the result. Format, frames and conditions keep their defaults until the caller fills them
 * in.
 */
namespace Vantor;

public static class PlotpointTriggerExtensions
{
    /// <summary>A new scene of the trigger's kind.</summary>
    public static VantorPlotpointSequenceData CreateData(this PlotpointTrigger triggerType, string id)
    {
        // Declared as the base class, since each arm creates a different one. An undefined trigger
        // throws here, before any id is set.
        VantorPlotpointSequenceData data = triggerType switch
        {
            PlotpointTrigger.EpisodeStart => new EpisodeStartPlotpointSequenceData(),
            PlotpointTrigger.GoalReadyToClaim => new GoalReadyToClaimPlotpointSequenceData(),
            PlotpointTrigger.GoalClaimed => new GoalClaimedPlotpointSequenceData(),
            PlotpointTrigger.NumGoalsClaimed => new NumGoalsClaimedPlotpointSequenceData(),
            PlotpointTrigger.SchemeAvailable => new SchemeAvailablePlotpointSequenceData(),
            PlotpointTrigger.AutomationAvailable => new AutomationAvailablePlotpointSequenceData(),
            PlotpointTrigger.AscensionAvailable => new AscensionAvailablePlotpointSequenceData(),
            PlotpointTrigger.AscensionStarted => new AscensionStartPlotpointSequenceData(),
            PlotpointTrigger.ManualTrigger => new ManualTriggerPlotpointSequenceData(),
            PlotpointTrigger.NumMilestoneClaimed => new NumMilestoneClaimedPlotpointSequenceData(),
            _ => throw new NotImplementedException($"No scene has the trigger {triggerType}."),
        };
        // Set once for all kinds, so a new arm needs only a constructor without arguments.
        data.id = id;
        return data;
    }
}
