using Tessaro.Engine;
using Tessaro.Services.Plotpoints;

namespace Vantor;

/// <summary>What a frame names, fetched from the bundles for the scene player.</summary>
public sealed partial class VantorFrameData : IPlotpointFrameData
{
    private IDataManager? dataManager;
    private ViewDataManager? viewDataManager;

    ISpeechBubbleData IPlotpointFrameData.speechBubbleData => speechBubbleData;

    IPlotpointActorData[] IPlotpointFrameData.actorDataAssets => [.. actorDataAssets];

    IPlotpointAction[] IPlotpointFrameData.plotpointActions => [.. plotpointActionRefs.Select(FindAction)];

    ObjectTemplate? IPlotpointFrameData.sceneAsset =>
        string.IsNullOrEmpty(sceneId) ? null : dataManager!.GetData<PlotpointSceneData>(sceneId).sceneAssetRef.asset;

    public void InjectFrameworks(IDataManager dataManager, ViewDataManager viewDataManager) =>
        (this.dataManager, this.viewDataManager) = (dataManager, viewDataManager);

    public void Load(Action onComplete)
    {
        foreach (var actor in actorDataAssets)
            actor.InjectFrameworks(viewDataManager!);

        actorDataAssets.LoadAll((actor, loaded) => actor.Load(loaded), onComplete);
    }

    public void Cleanup() => Array.ForEach(actorDataAssets, actor => actor.Cleanup());

    private static IPlotpointAction FindAction(AssetReferencePlotpointAction reference) =>
        new AssetReferenceConfigAsset(reference.path).asset as IPlotpointAction
        ?? throw new KeyNotFoundException($"No bundle has the frame action {reference.path}.");
}
