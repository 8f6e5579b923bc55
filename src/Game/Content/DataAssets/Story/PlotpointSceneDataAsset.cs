/*
 * Wraps a plotpoint scene record, typed by its own class.
 */
namespace Vantor;

public sealed class PlotpointSceneDataAsset(PlotpointSceneData record)
    : CopiedDataAsset<PlotpointSceneData, PlotpointSceneData>(record);
