using Tessaro.Engine;
using Tessaro.Services.Localization;

namespace Vantor;

/// <summary>Shows what an ended event has earned. The code that opens it claims the prizes.</summary>
public sealed partial class VantorCollectEventRewardsDialog : VantorEventDialog
{
    private static readonly LocalizableString Consolation = new("Event.collect.nothing");

    private Transform collectRewardsButtonTransform = null!;

    /// <summary>Gives the prizes of the milestones and those of the leaderboard. Either may be null.</summary>
    public event Action<CachedMilestoneRewards?, List<CachedEventReward>?>? onCollectRewardsPress;

    /// <summary>Whether a crate is being opened, or is about to be.</summary>
    public bool isInGachaProcess =>
        services.rewardManager.ProcessingGachaReward || services.presentationManager.IsPresentatingGachaPresentation();

    private List<CachedEventReward>? rewardedLeaderboardRewards { get; set; }

    public void Init(CachedMilestoneRewards? milestoneRewards, LeaderboardConfig? leaderboardConfig, ScreenServices services)
    {
        // The event is over and its own colours may be gone.
        var data = services.viewDataManager.Get<VantorCollectEventRewardsDialogData>();
        Init(
            services,
            new PreShowViewData { dialogPanelTint = data.dialogPanelTint, dialogPanelDarkTint = data.dialogPanelDarkTint }
        );
        AddSpacer(20);
        AddEventTitle(data.localizedTitle, hasCloseButton: true);
        AddSpacer(20);
        var hasWon = AddMilestonePrizes(milestoneRewards, leaderboardConfig) | AddLeaderboardPrizes(leaderboardConfig);
        if (!hasWon)
            AddConsolation();

        var button = AddLargeButton(hasWon ? data.localizedCollectButton : services.shared.localizedOkay, () =>
            onCollectRewardsPress?.Invoke(milestoneRewards, rewardedLeaderboardRewards)
        );
        button.SetButtonName("collectPrizesButton");
        collectRewardsButtonTransform = button.button.Transform;
        FinalizeSections();
    }

    /// <returns>Whether any milestone was reached.</returns>
    private bool AddMilestonePrizes(CachedMilestoneRewards? milestoneRewards, LeaderboardConfig? leaderboardConfig)
    {
        if (milestoneRewards is not { rewards.Count: > 0, milestone: > 0 } won)
            return false;

        AddRewards(null, won.rewards, won.milestone, won.mainMilestoneAmount).ShowCompletedMilestone();
        AddSpacer(leaderboardConfig is null ? 95 : 55);
        return true;
    }

    private void AddConsolation()
    {
        AddText(Consolation, verticalPadding: 10, Colour.White, size: 30);
        AddSpacer(40);
    }

    /// <summary>The prizes fly to their counters, and then the new cards are shown, but never over a crate.</summary>
    public void ClaimRewardsAnimated(RewardResult[] rewards) =>
        services.presentationManager.PresentPayout(rewards, collectRewardsButtonTransform, isHeldUp: () => isInGachaProcess);
}

[Authored]
public sealed class VantorCollectEventRewardsDialogData : ViewDataTemplate, IDialogViewData
{
    public Colour dialogPanelTint = Colour.Parse("#683CB5");
    public Colour dialogPanelDarkTint = Colour.Parse("#20103B");

    [Authored("titleLoc")]
    public LocalizableString localizedTitle { get; private set; } = null!;

    [Authored("collectButtonLocId")]
    public LocalizableString localizedCollectButton { get; private set; } = null!;
}
