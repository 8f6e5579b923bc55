/*
 * Describes a story scene with the AscensionAvailable trigger, adding no condition of its own to
 * the base data.
 */
namespace Vantor;

/// <summary>When the season can end.</summary>
public sealed class AscensionAvailablePlotpointSequenceData(
    string id = "",
    int plotpointFormat = 0,
    string[]? frameDataIds = null
) : VantorPlotpointSequenceData(id, plotpointFormat, frameDataIds)
{
    /// <summary>
    /// Takes over the id alone; format and frames fall back to the constructor's defaults.
    /// </summary>
    public AscensionAvailablePlotpointSequenceData(AscensionAvailablePlotpointSequenceData other)
        : this(other.id) { }

    public override PlotpointTrigger triggerType => PlotpointTrigger.AscensionAvailable;

    public static AscensionAvailablePlotpointSequenceData Create() => new(NewId.Text());
}
