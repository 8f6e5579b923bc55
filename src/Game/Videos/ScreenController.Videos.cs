namespace Vantor;

/// <summary>The multiplier that videos pay for.</summary>
public sealed partial class ScreenController
{
    private VideoAdMultiplier? videoAdMultiplier;

    /// <summary>Called before the schemes collect their time away, so that it counts for that too.</summary>
    public void SetupVideoAdMultiplier(VantorContent content)
    {
        var data = services.dataManager.GetData<VideoAdMultiplierData>(content.vantorContentData.videoAdMultiplierId);
        videoAdMultiplier ??= services.videoAdsManager.CreateVideoAdMultiplier(
            new(services.timerService, services.actionManager, services.economy, data, content)
        );
    }
}
