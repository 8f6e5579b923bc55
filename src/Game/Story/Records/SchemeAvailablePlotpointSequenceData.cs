/*
 * Describes a story scene with the SchemeAvailable trigger and keeps the businessId it belongs to.
 */
namespace Vantor;

/// <summary>When a scheme can be bought.</summary>
public sealed class SchemeAvailablePlotpointSequenceData(
    string id = "",
    int plotpointFormat = 0,
    string[]? frameDataIds = null,
    string businessId = ""
) : VantorPlotpointSequenceData(id, plotpointFormat, frameDataIds)
{
    /// <summary>
    /// Takes over the id only; businessId is empty again, and format and frames have their
    /// defaults.
    /// </summary>
    public SchemeAvailablePlotpointSequenceData(SchemeAvailablePlotpointSequenceData other)
        : this(other.id) { }

    public override PlotpointTrigger triggerType => PlotpointTrigger.SchemeAvailable;

    public string businessId { get; set; } = businessId;

    public static SchemeAvailablePlotpointSequenceData Create() => new(NewId.Text());
}
