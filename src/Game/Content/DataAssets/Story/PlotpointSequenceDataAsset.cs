/*
 * Gives plotpoint sequence assets shared typing, reset by copying and their trigger.
 */
namespace Vantor;

public abstract class PlotpointSequenceDataAsset<T>(T record) : CopiedDataAsset<T, IPlotpointSequenceData>(record)
    where T : IPlotpointSequenceData
{
    /// <summary>
    /// Read from the current record, so it follows a reset.
    /// </summary>
    public PlotpointTrigger triggerType => data.triggerType;
}
