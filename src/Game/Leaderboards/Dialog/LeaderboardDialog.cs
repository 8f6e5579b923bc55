using System.Numerics;
using Tessaro.Engine;
using Tessaro.Services.Localization;

namespace Vantor;

public enum LeaderboardState
{
    None = 0,
    LoadingRanked = 10,
    LoadingFriends = 11,
    Ranked = 20,
    Friends = 30,
}

/// <summary>The leaderboard of the running event. This part loads and switches its tabs, and opens what its buttons lead to.</summary>
public sealed partial class LeaderboardDialog : TabbedLeaderboardDialog, IClosableDialog
{
    private const float DisabledInfoAlpha = 0.65f;

    [Authored]
    private Sprite eventIcon = null!;

    [Authored]
    private TzoButton closeButton = null!;

    [Authored]
    private TzoButton headerInfoButton = null!;

    [Authored]
    private Sprite headerInfoIcon = null!;

    [Authored]
    private TzoButton rewardsButton = null!;

    /// <summary>The lists and the player bar. They take the room of the prizes' button where there is none.</summary>
    [Authored]
    private Transform body = null!;

    [Authored]
    private float roomForRewardsButton;

    private ActiveEventData activeEventData = null!;
    private bool rewardedLeaderboardEnabled;
    private bool isRoomMade = true;

    /// <summary>The subscriber removes the dialog.</summary>
    public event Action? onClosePress;

    /// <summary>Tells how many friends were invited.</summary>
    public event Action<int>? onInviteAppRequestResponse;

    public void Init(ScreenServices services, ActiveEventData activeEventData)
    {
        var data = services.viewDataManager.Get<LeaderboardDialogData>();
        Init(
            services,
            data.mainLeaderboardBackgroundColor,
            data.headerSelectedColor,
            data.headerDeselectedColor,
            data.listingBackgroundColor
        );
        this.activeEventData = activeEventData;
        (eventIcon.Picture, eventLabel.Text) = (data.eventIcon, activeEventData.name);

        closeButton.onClick += HandleClosePress;
        rewardedTab.button.onClick += services.WithClick(HandleRewardedLeaderboardTabPressed);
        friendsTab.button.onClick += services.WithClick(HandleFriendsLeaderboardTabPressed);
        headerInfoButton.onClick += services.WithClick(HandleHeaderInfoPressed);
        rewardsButton.onClick += services.WithClick(HandleRewardsButtonPress);
        BindListButtons();

        rewardedLeaderboardEnabled = activeEventData.enabledLeaderboard && !services.backendManager.isRewardedLeaderboardHidden;
        if (rewardedLeaderboardEnabled)
        {
            HandleRewardedLeaderboardTabPressed();
            return;
        }

        rewardedTab.Deactivate();
        rewardedTab.button.onDisabledClick += HandleRewardedLeaderboardTabPressed; // tells the analytics that somebody misses it
        headerInfoButton.Object.IsActiveSelf = false;
        HandleFriendsLeaderboardTabPressed();
    }

    public void HandleRewardedLeaderboardTabPressed()
    {
        services.SendLeaderboardEvent(UIEventTypes.LEADERBOARD_REWARDED_OPENED);
        if (rewardedLeaderboardEnabled)
            OpenTab(LeaderboardState.Ranked, rewardedLeaderboardProvider, LoadRankedTab);
    }

    public void HandleFriendsLeaderboardTabPressed()
    {
        services.SendLeaderboardEvent(UIEventTypes.LEADERBOARD_FRIENDS_OPENED);
        OpenTab(LeaderboardState.Friends, friendsLeaderboardProvider, LoadFriendsTab);
    }

    public void HandleHeaderInfoPressed()
    {
        if (rewardedLeaderboardConfig is { } config)
            OpenAbove<RewardedLeaderboardRankInfoDialog>(dialog => dialog.Init(services, config));
    }

    public void HandleRewardsButtonPress()
    {
        if (rewardedLeaderboardConfig is { } config)
            OpenAbove<RewardedLeaderboardRewardDialog>(dialog => dialog.Init(services, thisUserEntry, config));
    }

    public void HandleFacebookInvitePress()
    {
        services.audioController.PlaySFXSound(VantorAudioDataBase.SUBCLICK);
        if (ServiceLocator.Get<FacebookService>() is { IsActiveAndAuthenticated: true } social)
        {
            social.SendInviteAppRequestNonUsers(leaderboardData.inviteMessage);
            return;
        }

        Log.Warning("Leaderboard Dialog: HandleFacebookInvitePress - Cannot locate Facebook Button");
        inviteButton?.Disable();
        services.ShowServiceError(services.shared.localizedFacebookService);
    }

    public void HandleClosePress()
    {
        services.SendLeaderboardEvent(UIEventTypes.LEADERBOARD_CLOSED);
        services.audioController.PlaySFXSound(VantorAudioDataBase.BACK);
        onClosePress?.Invoke();
    }

    public override void HandleUnderlayPress() => HandleClosePress();

    public override void HandleBackButtonPressed()
    {
        if (!isTransitioning)
            HandleClosePress();
    }

    protected override void UpdateLeaderboardState(LeaderboardState newState)
    {
        base.UpdateLeaderboardState(newState);
        rewardsButton.Object.IsActiveSelf = newState is LeaderboardState.Ranked;
        headerInfoButton.SetEnabled(IsOnRankedTab);
        headerInfoIcon.Alpha = IsOnRankedTab ? 1 : DisabledInfoAlpha;
        MakeRoomForRewardsButton(IsOnRankedTab);
        playerBar.Show(EntryOfTab);
        if (newState is LeaderboardState.Ranked or LeaderboardState.Friends && EntryOfTab is { } own)
            ReportPlace(own.LeaderboardEntryBase.placement);
    }

    private void MakeRoomForRewardsButton(bool isNeeded)
    {
        if (isRoomMade == isNeeded)
            return;

        isRoomMade = isNeeded;
        body.Size += new Vector2(0, isNeeded ? -roomForRewardsButton : roomForRewardsButton);
    }

    private void LoadRankedTab()
    {
        UpdateLeaderboardState(LeaderboardState.LoadingRanked);
        services.backendManager.FetchLeaderboardConfig(
            lifetime,
            activeEventData.tierDataId,
            activeEventData.rewardsDataId,
            FetchTierSize,
            tiersAlone =>
            {
                rewardedLeaderboardConfig = tiersAlone ?? rewardedLeaderboardConfig;
                HandleRankedLoadFailed();
            }
        );
    }

    private void FetchTierSize(LeaderboardConfig config)
    {
        rewardedLeaderboardConfig = config;
        services.backendManager.Ask(
            lifetime,
            LeaderboardCalls.GET_TIER_COUNT_CALL,
            new() { ["tier"] = playerTier },
            reply =>
            {
                config.UpdatePlayerTierSize(playerTier, reply);
                rewardedLeaderboardProvider = new(services.backendManager, services.userData)
                {
                    leaderboardPageSize = leaderboardData.rewardedPageSize,
                };
                FetchPage(ILeaderboardProvider.AroundThePlayer, CustomScroller.SnapTarget.None);
            },
            "Error trying to Fetch Rewarded Leaderboard Size",
            HandleRankedLoadFailed
        );
    }

    private void LoadFriendsTab()
    {
        var provider = MakeFriendsProvider(rows: null);
        provider.OnFacebookLoginNeeded += () => lifetime.After(0, provider.InitFacebookLoginDialog);
        provider.FetchLeaderboardList(BuildFriendsList, HandleFriendsLoadFailed, ILeaderboardProvider.AroundThePlayer);
    }

    private void HandleFriendsLoadFailed()
    {
        DropFriendsProvider();
        if (rewardedLeaderboardEnabled)
            HandleRewardedLeaderboardTabPressed();
        else
            HandleClosePress();
    }

    private void OpenAbove<TDialog>(Action<TDialog> init)
        where TDialog : GenericDialog => services.OpenDialog<TDialog>(init, parameters: DialogAddParameters.FreeFloating);
}

/// <summary>The leaderboard's dialog, and the colours and pictures that its other dialogs use as well.</summary>
[Authored]
public sealed class LeaderboardDialogData : ViewDataTemplate, IDialogViewData
{
    public int rewardedPageSize = 250;
    public LeaderboardTiersData leaderboardTiersData = null!;
    public LeaderboardRewardBracketsData leaderboardRewardBracketsData = null!;
    public LocalizableString headerFriendsLoc = null!;
    public LocalizableString inviteMessage = null!;
    public Picture eventIcon = null!;
    public Picture cashIcon = null!;

    /// <summary>Where avatars may be fetched from, beside the game's server.</summary>
    public List<string> avatarHosts = [];

    public Colour mainLeaderboardBackgroundColor = Colour.White;
    public Colour headerSelectedColor = Colour.White;
    public Colour headerDeselectedColor = Colour.White;
    public Colour listingBackgroundColor = Colour.White;
    public Colour playerNameLabelColor = Colour.White;
    public Colour playerRankingNumberColor = Colour.Parse("#7B5101");
    public Colour goldPlacementFontColor = Colour.Parse("#86551D");
    public Colour silverPlacementFontColor = Colour.Parse("#415657");
    public Colour bronzePlacementFontColor = Colour.Parse("#622E09");
    public Colour defaultPlacementFontColor = Colour.White;

    /// <summary>Null for a statistic that keeps the usual icon.</summary>
    public Picture? GetScoreIcon(string? statisticName) => statisticName == "CashEarned" ? cashIcon : null;
}
