using Tessaro.Engine;
using Tessaro.Services.Localization;

namespace Vantor;

/// <summary>The prizes of every range of places in the player's tier. A golden frame marks the player's range.</summary>
public sealed class RewardedLeaderboardRewardDialog : FullScreenLeaderboardPage
{
    private const float SectionGap = 40;

    [Authored]
    private Sprite bodyHeaderPanel = null!;

    [Authored]
    private Sprite bodyMainPanel = null!;

    [Authored]
    private Label bodyHeaderText = null!;

    [Authored]
    private LeaderboardPlayerBar playerBar = null!;

    /// <summary>The gap above the player's bracket, into which its banner reaches.</summary>
    private Transform? userBracketRectTransform;

    /// <param name="thisUserEntry">Null if the player isn't on the board.</param>
    public void Init(ScreenServices services, LeaderboardEntryExtended? thisUserEntry, LeaderboardConfig leaderboardConfig)
    {
        var data = services.viewDataManager.Get<RewardedLeaderboardRewardDialogData>();
        Init(services, data.LeaderboardRewardsLoc);
        (bodyHeaderPanel.Colour, bodyMainPanel.Colour) = (
            leaderboardData.headerSelectedColor,
            leaderboardData.headerDeselectedColor
        );
        playerBar.Show(thisUserEntry);
        playerBar.playerBarOverlayButton.onClick += HandlePlayerBarOverlayButtonPressed;

        var tier = services.userData.UserRewardedLeaderboardCurrentTier ?? "";
        var brackets = leaderboardConfig.tiers.GetValueOrDefault(tier)?.rewardBracketsConfig ?? [];
        var worstPlaceForReward = brackets.Count > 1 ? $"{brackets[^2].rankEnd + 1}" : "";
        bodyHeaderText.Text = data.PlaceToEarnLoc.FormatLocalized(worstPlaceForReward);
        foreach (var bracket in brackets)
            AddBracket(bracket, isPlayers: !bracket.isNoReward && thisUserEntry?.bracketId == bracket.rewardBracketId);

        AddSpacer(SectionGap + 10);
        FinalizeSections();
        ScrollToPlayer();
    }

    public void HandlePlayerBarOverlayButtonPressed()
    {
        services.audioController.PlaySFXSound(VantorAudioDataBase.SUBCLICK);
        ScrollToPlayer();
    }

    private void ScrollToPlayer()
    {
        if (userBracketRectTransform is not null)
            scroller.ScrollToRow(userBracketRectTransform);
    }

    private void AddBracket(LeaderboardRewardBracketsConfig bracket, bool isPlayers)
    {
        var gap = AddSpacer(SectionGap);
        var section = AddSection<RewardedLeaderboardRewardsSection>();
        section.Init(
            services,
            bracket.isNoReward ? [] : bracket.GetBracketPrizesAsCachedEventRewards(),
            RewardViewType.FullListView
        );
        section.ShowSelectionBorder(isPlayers);
        section.SetBracket(bracket.rewardBracketId, bracket.PlacesText);
        if (isPlayers)
            userBracketRectTransform = gap.Transform;
    }
}

[Authored]
public sealed class RewardedLeaderboardRewardDialogData : ViewDataTemplate, IDialogViewData
{
    [Authored]
    public LocalizableString LeaderboardRewardsLoc { get; private set; } = null!;

    /// <summary>{0} is the last place that wins something.</summary>
    [Authored]
    public LocalizableString PlaceToEarnLoc { get; private set; } = null!;
}
