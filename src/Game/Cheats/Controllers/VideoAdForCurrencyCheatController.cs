using Tessaro.Engine;

namespace Vantor;

public sealed class VideoAdForCurrencyCheatController : CheatController
{
    [Authored]
    private Function function;

    public enum Function
    {
        CollectReward = 0,
        TimerDebugging = 1,
    }

    public override void DoCheat()
    {
        if (services.screenController.notificationHub is not { } hub)
            return;

        if (function == Function.TimerDebugging)
            hub.StartAdsForCurrencyDebug();
        else if (hub.ValidateAdsForCurrencyFeatureGate())
            Collect(hub);
    }

    private void Collect(NotificationHubView hub)
    {
        var gift = services.dataManager.GetData<VideoAdForCurrencyData>(Content.vantorContentData.videoAdForCurrencyId);
        Queue(
            new VantorCollectCurrencyFromVideoAdCheatAction(
                Content,
                gift,
                services.rewardManager,
                services.currencyManager,
                services.timerService
            )
        );
        hub.UpdateAdsForCurrencyTimer(Content.vantorContentSavedData.nextCurrencyAdTime);
    }
}
