/*
 * Describes a story scene with the ManualTrigger trigger, which holds no condition besides the
 * base data.
 */
namespace Vantor;

/// <summary>When the game asks for it by its id.</summary>
public sealed class ManualTriggerPlotpointSequenceData(string id = "", int plotpointFormat = 0, string[]? frameDataIds = null)
    : VantorPlotpointSequenceData(id, plotpointFormat, frameDataIds)
{
    /// <summary>
    /// The new scene has the other's id, but the default format and none of its frames.
    /// </summary>
    public ManualTriggerPlotpointSequenceData(ManualTriggerPlotpointSequenceData other)
        : this(other.id) { }

    public override PlotpointTrigger triggerType => PlotpointTrigger.ManualTrigger;

    public static ManualTriggerPlotpointSequenceData Create() => new(NewId.Text());
}
