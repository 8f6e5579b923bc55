using Tessaro.Services.Localization;

namespace Vantor;

/// <summary>The ways into a crate's opening and out of it.</summary>
public sealed partial class ScreenController
{
    /// <summary>Shows what a bought crate has paid.</summary>
    public void HandlePurchasedGachaFlowBegin(string rewardId, RewardResult[] rewardResults) =>
        services.gachaOpenAnimationManager.OpenGacha(rewardId, rewardResults, RewardResult.none, hasSummaryView: true, null);

    /// <summary>The server didn't fill the crate of a goal or a breakpoint. A fire that has been lit would take it from the player.</summary>
    public void ShowCrateMissingNotice()
    {
        services.presentationManager.CancelAfterRewards();
        ShowNotice(new LocalizableString("Goal.noCrate.title"), new LocalizableString("Goal.noCrate.message"));
    }

    /// <summary>While a crate's screen is set, the back key belongs to it.</summary>
    public void SetGachaScreenView(GachaScreenView? view)
    {
        if (view is null)
            backKeyHandlers.Remove(ScreenId.Gacha);
        else
            backKeyHandlers[ScreenId.Gacha] = view.HandleBackButtonPress;
    }

    internal GachaScreenView AddGachaScreen(CrateOpening opening, Lifetime until)
    {
        var data = services.viewDataManager.Get<GachaScreenViewData>();
        var screen = AddScreen<GachaScreenView>(ScreenId.Gacha, data, until, view => view.Init(opening, services));
        SetGachaScreenView(screen);
        until.OnEnd(() => SetGachaScreenView(null));
        return screen;
    }

    /// <summary>Switches at once: a queued switch would wait until the crate's presentation is over.</summary>
    internal void SwitchForCrate(ScreenId screenId)
    {
        SetMainHudVisibility(screenId != ScreenId.Gacha);
        SwitchTo(screenId);
    }

    private void LoadCrateOpening() =>
        BlockBackKeyWhile(() =>
            currentScreen != ScreenId.Gacha && services.presentationManager.IsPresentatingGachaPresentation()
        );

    private void HandleGoalRewardsReceived(string rewardId, RewardResult[] results, bool isGacha)
    {
        if (isGacha)
            services.presentationManager.InitGachaPresentation(
                this,
                rewardId,
                results,
                RewardResult.none,
                true,
                GachaOpenSource.Goal,
                null
            );
    }
}
