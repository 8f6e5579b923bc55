/*
 * Wraps a plotpoint sequence controller record, typed by its own class.
 */
namespace Vantor;

public sealed class PlotpointSequenceControllerDataAsset(PlotpointSequenceControllerData record)
    : CopiedDataAsset<PlotpointSequenceControllerData, PlotpointSequenceControllerData>(record);
