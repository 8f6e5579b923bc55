/*
 * Describes a story scene with the GoalReadyToClaim trigger and names its goal by two indexes,
 * slot and place.
 */
namespace Vantor;

/// <summary>When a goal becomes claimable.</summary>
public sealed class GoalReadyToClaimPlotpointSequenceData(
    string id = "",
    int plotpointFormat = 0,
    string[]? frameDataIds = null,
    int slotIndex = 0,
    int goalIndex = 0
) : VantorPlotpointSequenceData(id, plotpointFormat, frameDataIds)
{
    /// <summary>
    /// Copies the id alone: a scene for slot 2, goal 3 yields one for slot 0, goal 0, without its
    /// frames.
    /// </summary>
    public GoalReadyToClaimPlotpointSequenceData(GoalReadyToClaimPlotpointSequenceData other)
        : this(other.id) { }

    public override PlotpointTrigger triggerType => PlotpointTrigger.GoalReadyToClaim;

    /// <summary>The goal slot, and the goal's place in it.</summary>
    public int slotIndex { get; set; } = slotIndex;

    public int goalIndex { get; set; } = goalIndex;

    public static GoalReadyToClaimPlotpointSequenceData Create() => new(NewId.Text());
}
