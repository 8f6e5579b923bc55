using Tessaro.Engine;
using Tessaro.Services.Localization;

namespace Vantor;

/// <summary>The final standings of an event. It pays nothing, and is left only by its button, which leads on to the prizes.</summary>
public sealed class LeaderboardResultsDialog : TabbedLeaderboardDialog
{
    /// <summary>In seconds. A silent server keeps the player here no longer than this.</summary>
    private const float LongestWait = 10;

    [Authored]
    private Sprite topBG = null!;

    [Authored]
    private TzoButton continueButton = null!;

    private IReadOnlyList<HostedLeaderboardEntry>? friendsLeaderboardEntries;

    /// <summary>Hands on as much of the ranked board's tiers and prizes as has come; null if they were never asked for.</summary>
    public event Action<LeaderboardConfig?>? onContinuePress;

    /// <param name="friendsLeaderboardEntries">Null switches the friends' tab off.</param>
    public void Init(ScreenServices services, IReadOnlyList<HostedLeaderboardEntry>? friendsLeaderboardEntries)
    {
        var data = services.viewDataManager.Get<LeaderboardResultsDialogData>();
        Init(
            services,
            data.RmainLeaderboardBackgroundColor,
            data.RheaderSelectedColor,
            data.RheaderDeselectedColor,
            data.RlistingBackgroundColor
        );
        this.friendsLeaderboardEntries = friendsLeaderboardEntries;
        (eventLabel.Text, topBG.Colour) = (data.localizedTitle, data.RmainTopBottomOverlayColor);
        rewardedTab.button.onClick += services.WithClick(HandleRankedLeaderboardTabPressed);
        friendsTab.button.onClick += services.WithClick(HandleFriendsLeaderboardTabPressed);
        continueButton.onClick += HandleContinuePress;

        if (friendsLeaderboardEntries is null)
            friendsTab.Deactivate();
        if (friendsLeaderboardEntries is null || services.userData.HasCurrentLeaderboard)
            HandleRankedLeaderboardTabPressed();
        else
        {
            rewardedTab.Deactivate();
            HandleFriendsLeaderboardTabPressed();
        }
    }

    public void HandleRankedLeaderboardTabPressed() =>
        OpenTab(LeaderboardState.Ranked, rewardedLeaderboardProvider, LoadRankedTab);

    public void HandleFriendsLeaderboardTabPressed() =>
        OpenTab(LeaderboardState.Friends, friendsLeaderboardProvider, LoadFriendsTab);

    public void HandleContinuePress()
    {
        services.audioController.PlaySFXSound(VantorAudioDataBase.BACK);
        onContinuePress?.Invoke(rewardedLeaderboardConfig);
    }

    /// <summary>A failing server must not keep the player here.</summary>
    protected override void HandleRankedLoadFailed()
    {
        base.HandleRankedLoadFailed();
        continueButton.Enable();
    }

    private void LoadRankedTab()
    {
        UpdateLeaderboardState(LeaderboardState.LoadingRanked);
        rewardedLeaderboardConfig ??= new LeaderboardConfig();
        continueButton.Disable();
        lifetime.After(LongestWait, continueButton.Enable);
        services.backendManager.FetchLeaderboardConfig(
            lifetime,
            services.userData.UserLeaderboardTierConfigID,
            services.userData.UserLeaderboardRewardConfigID,
            config =>
            {
                rewardedLeaderboardConfig = config;
                rewardedLeaderboardProvider = new(services.backendManager, services.userData);
                rewardedLeaderboardProvider.FetchEndOfEventLeaderboardList(BuildLeaderboard, HandleRankedLoadFailed);
            },
            tiersAlone =>
            {
                rewardedLeaderboardConfig = tiersAlone ?? new LeaderboardConfig();
                HandleRankedLoadFailed();
            }
        );
    }

    private void LoadFriendsTab() =>
        MakeFriendsProvider(friendsLeaderboardEntries)
            .FetchLeaderboardList(BuildLeaderboard, HandleFriendsLoadFailed, ILeaderboardProvider.AroundThePlayer);

    private void HandleFriendsLoadFailed()
    {
        DropFriendsProvider();
        HandleRankedLeaderboardTabPressed();
    }

    private void BuildLeaderboard(List<LeaderboardEntryBase> entries)
    {
        var list = IsOnRankedTab ? rewardedList : friendsList;
        UpdateLeaderboardState(IsOnRankedTab ? LeaderboardState.Ranked : LeaderboardState.Friends);
        continueButton.Enable();
        list.Fill(() => AddRows(list, entries));
        list.ScrollTo(list.PlayerRow);
    }
}

[Authored]
public sealed class LeaderboardResultsDialogData : ViewDataTemplate, IDialogViewData
{
    [Authored("mainLeaderboardBackgroundColor")]
    public Colour RmainLeaderboardBackgroundColor { get; private set; } = Colour.White;

    [Authored("mainTopBottomOverlayColor")]
    public Colour RmainTopBottomOverlayColor { get; private set; } = Colour.White;

    [Authored("headerSelectedColor")]
    public Colour RheaderSelectedColor { get; private set; } = Colour.White;

    [Authored("headerDeselectedColor")]
    public Colour RheaderDeselectedColor { get; private set; } = Colour.White;

    [Authored("listingBackgroundColor")]
    public Colour RlistingBackgroundColor { get; private set; } = Colour.White;

    [Authored("titleLoc")]
    public LocalizableString localizedTitle { get; private set; } = null!;
}
