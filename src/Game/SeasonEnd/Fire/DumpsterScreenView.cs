using Tessaro.Engine;

namespace Vantor;

/// <summary>The season's end: first the fire with what it throws back, then the summary.</summary>
/// <remarks>It only shows. The rewards are paid, and the next season loads, before the player's first click.</remarks>
public sealed class DumpsterScreenView : HideableView, IScreenView
{
    private ScreenServices services = null!;
    private DumpsterFireRewardView? rewardView;
    private DumpsterFireSummaryView? summaryView;
    private RewardResult[] rewardsFromServer = [];
    private Sound? ambientSound;

    public event Action? onDumpsterFireFlowOver;

    public void Init(ScreenServices services)
    {
        this.services = services;
        ambientSound = lifetime.PlayLooped(services, VantorAudioDataBase.AMB_ALLEY);

        var data = services.viewDataManager.Get<DumpsterFireRewardViewData>();
        rewardView = lifetime.AddView<DumpsterFireRewardView>(services.viewManager, data, Transform);
        rewardView.Init(data, services);
        rewardView.onRewardViewFinished += ShowSummary;
        services.audioController.PlaySFXSound(VantorAudioDataBase.DUMPSTERFIRE);
    }

    public void StartRewardFlow(RewardResult[] rewardsFromServer)
    {
        this.rewardsFromServer = Array.FindAll(rewardsFromServer, reward =>
            services.currencyManager.HasCurrency(reward.currencyId)
        );
        rewardView?.StartRewardFlow(this.rewardsFromServer);
    }

    /// <summary>The back key leads on, like a click.</summary>
    public void HandleBackButtonPress()
    {
        if (rewardView is not null)
            rewardView.HandleBackButtonPress();
        else
            summaryView?.HandleBackButtonPress();
    }

    private void ShowSummary()
    {
        services.viewManager.Remove(rewardView);
        rewardView = null;

        var data = services.viewDataManager.Get<DumpsterFireSummaryViewData>();
        summaryView = lifetime.AddView<DumpsterFireSummaryView>(services.viewManager, data, Transform);
        summaryView.Init(rewardsFromServer, data.localizedTitle, ambientSound, services);
        summaryView.onSummaryViewFinished += () => onDumpsterFireFlowOver?.Invoke();
    }
}

[Authored]
public sealed class DumpsterScreenViewData : ViewDataTemplate;
