/*
 * Describes a story scene with the EpisodeStart trigger, which needs nothing beyond the base data.
 */
namespace Vantor;

/// <summary>When the season starts.</summary>
public sealed class EpisodeStartPlotpointSequenceData(string id = "", int plotpointFormat = 0, string[]? frameDataIds = null)
    : VantorPlotpointSequenceData(id, plotpointFormat, frameDataIds)
{
    /// <summary>
    /// Keeps the other's id and nothing else; format and frames start from their defaults.
    /// </summary>
    public EpisodeStartPlotpointSequenceData(EpisodeStartPlotpointSequenceData other)
        : this(other.id) { }

    public override PlotpointTrigger triggerType => PlotpointTrigger.EpisodeStart;

    public static EpisodeStartPlotpointSequenceData Create() => new(NewId.Text());
}
