/*
 * Describes a story scene with the AscensionStarted trigger, which needs nothing beyond the base
 * data.
 */
namespace Vantor;

/// <summary>When the player ends the season.</summary>
public sealed class AscensionStartPlotpointSequenceData(string id = "", int plotpointFormat = 0, string[]? frameDataIds = null)
    : VantorPlotpointSequenceData(id, plotpointFormat, frameDataIds)
{
    /// <summary>
    /// Only the id is carried over; the format is 0 again and no frames are passed on.
    /// </summary>
    public AscensionStartPlotpointSequenceData(AscensionStartPlotpointSequenceData other)
        : this(other.id) { }

    public override PlotpointTrigger triggerType => PlotpointTrigger.AscensionStarted;

    public static AscensionStartPlotpointSequenceData Create() => new(NewId.Text());
}
