/*
 * Describes a story scene with the AutomationAvailable trigger and keeps the businessId it belongs
 * to.
 */
namespace Vantor;

/// <summary>When a scheme can be automated.</summary>
public sealed class AutomationAvailablePlotpointSequenceData(
    string id = "",
    int plotpointFormat = 0,
    string[]? frameDataIds = null,
    string businessId = ""
) : VantorPlotpointSequenceData(id, plotpointFormat, frameDataIds)
{
    /// <summary>
    /// Carries over the id only, so businessId is empty again and format and frames have their
    /// defaults.
    /// </summary>
    public AutomationAvailablePlotpointSequenceData(AutomationAvailablePlotpointSequenceData other)
        : this(other.id) { }

    public override PlotpointTrigger triggerType => PlotpointTrigger.AutomationAvailable;

    public string businessId { get; set; } = businessId;

    public static AutomationAvailablePlotpointSequenceData Create() => new(NewId.Text());
}
