using Tessaro.Engine;
using Tessaro.Services.Localization;

namespace Vantor;

/// <summary>Fills the lists, and pages through the player's tier.</summary>
public sealed partial class LeaderboardDialog
{
    [Authored]
    private TzoButton moveToTopButton = null!;

    [Authored]
    private TzoButton moveToBottomButton = null!;

    private int topMostPosition;
    private int bottomMostPosition;
    private int friendsLeaderboardSize;
    private FacebookInviteButton? inviteButton;

    private long TierSize => playerTierConfig?.tierSize ?? 0;

    private int HalfPage => leaderboardData.rewardedPageSize / 2;

    /// <summary>Null while none is shown.</summary>
    private LeaderboardListView? ShownList =>
        currentLeaderboardState switch
        {
            LeaderboardState.Ranked => rewardedList,
            LeaderboardState.Friends => friendsList,
            _ => null,
        };

    public void HandleLoadTopPressed() => FetchPage(Math.Max(topMostPosition - HalfPage, 0), CustomScroller.SnapTarget.Bottom);

    public void HandleLoadBottomPressed() =>
        FetchPage(int.CreateSaturating(Math.Min((long)bottomMostPosition + HalfPage, TierSize)), CustomScroller.SnapTarget.Top);

    public void HandleMoveTopPressed() => ShownList?.ScrollTo(ShownList.Views.ElementAtOrDefault(0));

    public void HandleMoveBottomPressed() => ShownList?.ScrollTo(ShownList.Views.ElementAtOrDefault(^1));

    public void HandlePlayerBarOverlayButtonPressed()
    {
        if (ShownList is { PlayerRow: { } row } list)
            list.ScrollTo(row);
        else if (ShownList == rewardedList)
            FetchPage(ILeaderboardProvider.AroundThePlayer, CustomScroller.SnapTarget.None);
    }

    private void BindListButtons()
    {
        playerBar.playerBarOverlayButton.onClick += services.WithClick(HandlePlayerBarOverlayButtonPressed);
        moveToTopButton.onClick += services.WithClick(HandleMoveTopPressed);
        moveToBottomButton.onClick += services.WithClick(HandleMoveBottomPressed);
        if (ServiceLocator.Get<FacebookService>() is { } social)
            lifetime.Follow(social, nameof(social.onInviteAppRequestResponse), HandleOnInviteAppRequestResponse);
    }

    private void HandleOnInviteAppRequestResponse(int invited)
    {
        if (invited == 0 && inviteButton is { } button)
            services.screenController.ShowTooltip(
                button.Object,
                new LocalizableString("Leaderboard.nobodyToInvite"),
                PositionAlignment.VERTICAL
            );
        onInviteAppRequestResponse?.Invoke(invited);
    }

    /// <param name="snapTarget">The end at which the new page joins the old one. None shows the player's row.</param>
    private void FetchPage(int position, CustomScroller.SnapTarget snapTarget)
    {
        if (rewardedLeaderboardProvider is not { } provider)
            return;

        UpdateLeaderboardState(LeaderboardState.LoadingRanked);
        rewardedList.Clear();
        provider.FetchLeaderboardList(
            entries => BuildRankedList(WithoutRepeats(entries, snapTarget), snapTarget),
            HandleRankedLoadFailed,
            position
        );
    }

    /// <summary>
    /// Pages overlap, most of all at the ends of the board. Without the repeated rows, the new page continues where the last
    /// one ended.
    /// </summary>
    private List<LeaderboardEntryBase> WithoutRepeats(List<LeaderboardEntryBase> entries, CustomScroller.SnapTarget snapTarget)
    {
        var fresh = snapTarget switch
        {
            CustomScroller.SnapTarget.Top => entries.FindAll(entry => entry.position > bottomMostPosition),
            CustomScroller.SnapTarget.Bottom => entries.FindAll(entry => entry.position < topMostPosition),
            _ => entries,
        };
        return fresh.Count > 0 ? fresh : entries;
    }

    private void BuildRankedList(List<LeaderboardEntryBase> entries, CustomScroller.SnapTarget snapTarget)
    {
        UpdateLeaderboardState(LeaderboardState.Ranked);
        ShowPlayerAmong(entries, playerTierConfig);

        var canPage = entries.Count > 0 && playerTierConfig is not null;
        if (canPage)
            (topMostPosition, bottomMostPosition) = (entries[0].position, entries[^1].position);
        rewardedList.Fill(() =>
        {
            if (canPage && topMostPosition > 0)
                AddLoadButton(isTop: true, HandleLoadTopPressed);
            AddRows(rewardedList, entries);
            if (canPage && bottomMostPosition < TierSize - 1)
                AddLoadButton(isTop: false, HandleLoadBottomPressed);
        });

        rewardedList.scroller.SnapToTarget(snapTarget);
        if (snapTarget is CustomScroller.SnapTarget.None)
            rewardedList.ScrollTo(rewardedList.PlayerRow);
    }

    private void BuildFriendsList(List<LeaderboardEntryBase> entries)
    {
        friendsLeaderboardSize = entries.Count;
        UpdateLeaderboardState(LeaderboardState.Friends);
        ShowPlayerAmong(entries, tier: null);
        friendsList.Fill(() =>
        {
            AddRows(friendsList, entries);
            var invite = services.viewDataManager.Get<FacebookInviteButtonData>();
            inviteButton = friendsList.Add<FacebookInviteButton>(invite);
            inviteButton.Init(invite, disabled: false);
            inviteButton.onPress += HandleFacebookInvitePress;
        });
        friendsList.ScrollTo(friendsList.PlayerRow);
    }

    private void AddLoadButton(bool isTop, Action load)
    {
        var data = services.viewDataManager.Get<LeaderboardListingButtonViewData>();
        var button = rewardedList.Add<LeaderboardListingButtonView>(data);
        button.Init(data, isTop);
        button.OnMoveButtonPressed += services.WithClick(load);
    }

    private void ShowPlayerAmong(List<LeaderboardEntryBase> entries, LeaderboardTierConfig? tier)
    {
        if (entries.Find(entry => entry.isPlayer) is not { } own)
            return;

        LoadPlayerBarContainer(own);
        SetPlayerMovementArrowAndLabel(tier, own.position);
        LoadPlayerPhoto(own.avatarUrl);
    }
}
