/*
 * Describes a story scene with the NumGoalsClaimed trigger and holds the number of goals that goes
 * with it.
 */
namespace Vantor;

/// <summary>When a claim brings the season's completed goals to a number.</summary>
public sealed class NumGoalsClaimedPlotpointSequenceData(
    string id = "",
    int plotpointFormat = 0,
    string[]? frameDataIds = null,
    int numGoals = 0
) : VantorPlotpointSequenceData(id, plotpointFormat, frameDataIds)
{
    /// <summary>
    /// Passes on the id alone, so numGoals is 0 again and format and frames have their defaults.
    /// </summary>
    public NumGoalsClaimedPlotpointSequenceData(NumGoalsClaimedPlotpointSequenceData other)
        : this(other.id) { }

    public override PlotpointTrigger triggerType => PlotpointTrigger.NumGoalsClaimed;

    public int numGoals { get; set; } = numGoals;

    public static NumGoalsClaimedPlotpointSequenceData Create() => new(NewId.Text());
}
