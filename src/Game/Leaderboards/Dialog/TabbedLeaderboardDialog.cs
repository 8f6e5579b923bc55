/*
 * Runs the two tabs of a leaderboard dialog and the lists, spinner and failure notice beneath
 * them. A subclass calls Init first, then OpenTab, which either shows a tab that has its provider
 * or runs the subclass's load. Loading passes through a loading state, which blocks further
 * requests, to a loaded one, which reveals the list. UpdateLeaderboardState is the one place that
 * sets the state, and AddRows fills a list from entries. The tab class at the end draws each
 * header.
 */
using Tessaro.Engine;

namespace Vantor;

/// <summary>What the running leaderboard and the final standings share: a tab for the player's tier, and one for the friends.</summary>
public abstract class TabbedLeaderboardDialog : PopupView, IDialog
{
    [Authored]
    private Sprite background = null!;

    [Authored]
    private Sprite listingBorder = null!;

    /// <summary>Its rounded edge and its plain middle, which is far cheaper to draw than a stretched picture.</summary>
    [Authored]
    private Sprite[] listingBG = [];

    [Authored]
    private SceneObject spinnerBlockerView = null!;

    [Authored]
    private SceneObject failureNotice = null!;

    /// <summary>
    /// Set once in Init and read at each change of state, so Init must come before the first
    /// UpdateLeaderboardState.
    /// </summary>
    private (Colour Selected, Colour Deselected) tabColours;

    /// <summary>While an answer is awaited, no other list is asked for.</summary>
    private bool loadingLeaderboard;

    /// <summary>
    /// Stays at the loading value after a failed ranked load, so the tab that failed remains the
    /// selected one.
    /// </summary>
    public LeaderboardState currentLeaderboardState { get; private set; }

    [Authored]
    public LeaderboardListView rewardedList { get; private set; } = null!;

    [Authored]
    public LeaderboardListView friendsList { get; private set; } = null!;

    [Authored]
    protected Label eventLabel { get; private set; } = null!;

    [Authored]
    protected LeaderboardTabView rewardedTab { get; private set; } = null!;

    [Authored]
    protected LeaderboardTabView friendsTab { get; private set; } = null!;

    protected ScreenServices services { get; private set; } = null!;

    protected LeaderboardDialogData leaderboardData { get; private set; } = null!;

    protected AvatarPictures avatars { get; private set; } = null!;

    protected string playerTier { get; private set; } = "";

    /// <summary>
    /// Must be set before AddRows fills the ranked list, or its rows get neither dividers nor
    /// prizes.
    /// </summary>
    protected LeaderboardConfig? rewardedLeaderboardConfig { get; set; }

    /// <summary>Null where the server's tiers lack the player's.</summary>
    protected LeaderboardTierConfig? playerTierConfig => rewardedLeaderboardConfig?.tiers.GetValueOrDefault(playerTier);

    /// <summary>A tab that has its provider is loaded. A failure drops it, so that the next press loads again.</summary>
    protected RewardedLeaderboardProvider? rewardedLeaderboardProvider { get; set; }

    protected FriendsLeaderboardProvider? friendsLeaderboardProvider { get; set; }

    /// <summary>
    /// Counts the loading state too, so a tab looks selected from the moment its load starts. It is
    /// false for None as well.
    /// </summary>
    protected bool IsOnRankedTab => currentLeaderboardState is LeaderboardState.Ranked or LeaderboardState.LoadingRanked;

    /// <summary>
    /// Prepares the shared parts but opens no tab; that is left to the subclass. The services, data
    /// and tier are stored first because LabelTabs reads them.
    /// </summary>
    protected void Init(ScreenServices services, Colour main, Colour selected, Colour deselected, Colour listing)
    {
        this.services = services;
        leaderboardData = services.viewDataManager.Get<LeaderboardDialogData>();
        // A player without a tier gets an empty one, which keeps the later lookups free of null.
        playerTier = services.userData.UserRewardedLeaderboardCurrentTier ?? "";
        avatars = new AvatarPictures(lifetime, new Uri(services.backendManager.serviceBaseUrl), leaderboardData.avatarHosts);
        (background.Colour, listingBorder.Colour) = (main, selected);
        Array.ForEach(listingBG, part => part.Colour = listing);
        tabColours = (selected, deselected);
        LabelTabs();
        rewardedList.Init(services, this, lifetime);
        friendsList.Init(services, this, lifetime);
        // The providers don't exist yet at this point. The fields are read only when the dialog's
        // lifetime ends, so whichever providers are held then get cleaned up.
        lifetime.OnEnd(() =>
        {
            rewardedLeaderboardProvider?.Cleanup();
            friendsLeaderboardProvider?.Cleanup();
        });
    }

    /// <summary>Shows a tab. One without a provider is loaded first.</summary>
    protected void OpenTab(LeaderboardState loaded, ILeaderboardProvider? provider, Action load)
    {
        // A press during a load is dropped, not queued; the player has to press again afterwards.
        if (loadingLeaderboard)
            return;

        // The load action must set the provider itself, or the next press will load once more.
        if (provider is null)
            load();
        else
            UpdateLeaderboardState(loaded);
    }

    /// <summary>
    /// Brings everything on screen in line with the new state, so overrides should call the base.
    /// Example: LoadingFriends turns the spinner on, hides both lists and marks the friends tab as
    /// selected; Friends then turns the spinner off and shows the friends' list.
    /// </summary>
    protected virtual void UpdateLeaderboardState(LeaderboardState newState)
    {
        currentLeaderboardState = newState;
        // The flag and the spinner are set together, so any state other than the two loading ones
        // lets the tabs be used again.
        loadingLeaderboard = spinnerBlockerView.IsActiveSelf =
            newState is LeaderboardState.LoadingRanked or LeaderboardState.LoadingFriends;
        // A new state clears the notice of an earlier failure, so a retry starts without it.
        failureNotice.IsActiveSelf = false;
        rewardedList.Object.IsActiveSelf = newState is LeaderboardState.Ranked;
        friendsList.Object.IsActiveSelf = newState is LeaderboardState.Friends;
        rewardedTab.Show(IsOnRankedTab, IsOnRankedTab ? tabColours.Selected : tabColours.Deselected);
        friendsTab.Show(!IsOnRankedTab, IsOnRankedTab ? tabColours.Deselected : tabColours.Selected);
    }

    /// <summary>
    /// Ends the wait without changing the state, so both lists stay hidden behind the notice. With
    /// the provider gone, OpenTab takes its load path on the next press.
    /// </summary>
    protected virtual void HandleRankedLoadFailed()
    {
        rewardedLeaderboardProvider?.Cleanup();
        rewardedLeaderboardProvider = null;
        loadingLeaderboard = spinnerBlockerView.IsActiveSelf = false;
        failureNotice.IsActiveSelf = true;
    }

    /// <param name="rows">Null lets the provider fetch them.</param>
    protected FriendsLeaderboardProvider MakeFriendsProvider(IReadOnlyList<HostedLeaderboardEntry>? rows)
    {
        // Entered before the provider starts, so that the spinner is up and other presses are
        // refused while it works. The field is overwritten without a cleanup, so an earlier
        // provider must be dropped first.
        UpdateLeaderboardState(LeaderboardState.LoadingFriends);
        friendsLeaderboardProvider = new FriendsLeaderboardProvider(rows);
        friendsLeaderboardProvider.Init(services);
        return friendsLeaderboardProvider;
    }

    /// <summary>
    /// Frees the provider and lets tabs be opened again. Spinner, notice and state are left alone,
    /// so the caller must follow up with a change of state.
    /// </summary>
    protected void DropFriendsProvider()
    {
        friendsLeaderboardProvider?.Cleanup();
        friendsLeaderboardProvider = null;
        loadingLeaderboard = false;
    }

    /// <summary>On the ranked list, a divider stands above each row that follows the border of a zone.</summary>
    protected void AddRows(LeaderboardListView list, List<LeaderboardEntryBase> entries)
    {
        // On the friends' list both values are null, which leaves out the dividers here and the
        // prizes in each row.
        var (config, tier) = list == rewardedList ? (rewardedLeaderboardConfig, playerTierConfig) : default;
        var rowData = services.viewDataManager.Get<LeaderboardListingViewData>();
        var dividerData = services.viewDataManager.Get<LeaderboardListingDividerViewData>();
        foreach (var entry in entries)
        {
            // The key is the position of the row below the border. If position 11 maps to -1, a
            // divider for a drop of one tier is added just before the row of position 11.
            if (tier is not null && tier.tierPromotions.TryGetValue(entry.position, out var tiersMoved))
                list.Add<LeaderboardListingDividerView>(dividerData).Init(dividerData, tiersMoved);
            list.Add<LeaderboardListingView>(rowData).Init(leaderboardData, rowData, entry, playerTier, config, avatars);
        }
    }

    /// <summary>
    /// If the tier is unknown, the error is logged and the ranked tab keeps its authored text and
    /// icon; the dialog still opens.
    /// </summary>
    private void LabelTabs()
    {
        friendsTab.headerLabel.Text = leaderboardData.headerFriendsLoc;
        if (leaderboardData.leaderboardTiersData.TryGetTierAssetsForId(playerTier, out var tier))
            (rewardedTab.headerLabel.Text, rewardedTab.headerIcon.Picture) = (tier.TierFullName, tier.tierIconSprite);
        else
            Log.Error($"TIER data NOT in LeaderboardDialogData! For tier: {playerTier}");
    }
}

/// <summary>A tab above a leaderboard's list. The list hides its lower half, so the open one seems to rise.</summary>
public sealed class LeaderboardTabView : Component
{
    private const float SelectedHeight = 155;
    private const float DeselectedHeight = 120;
    private const float DeactivatedAlpha = 0.25f;

    [Authored]
    private Sprite headerBG = null!;

    [Authored]
    public TzoButton button { get; private set; } = null!;

    [Authored]
    public Sprite headerIcon { get; private set; } = null!;

    [Authored]
    public Label headerLabel { get; private set; } = null!;

    /// <summary>
    /// The fade depends on the button at the time of the call, so deactivate the tab before showing
    /// it.
    /// </summary>
    public void Show(bool isSelected, Colour colour)
    {
        headerBG.Transform.Size = headerBG.Transform.Size with { Y = isSelected ? SelectedHeight : DeselectedHeight };
        headerBG.Colour = colour;
        if (!button.isEnabled)
            headerBG.Alpha = DeactivatedAlpha;
    }

    /// <summary>
    /// Leaves the background as it is; the next Show fades it because the button is now disabled.
    /// </summary>
    public void Deactivate()
    {
        button.Disable();
        headerLabel.Object.IsActiveSelf = headerIcon.Object.IsActiveSelf = false;
    }
}
