using Tessaro.Engine;

namespace Vantor;

/// <summary>Tells the player in which tier they play this event, and whether that is a climb or a drop.</summary>
public sealed class RewardedLeaderboardTierDivisionDialog : VantorEventDialog
{
    public enum HeaderType
    {
        SameTier = 0,
        StartingTier = 1,
        NewDivision = 2,
        NewTier = 3,
        TierDrop = 4,
    }

    public enum BodyTextType
    {
        PlayingToClimb = 0,
        PlayingToCompete = 1,
    }

    public enum TierJumpArrow
    {
        None = 0,
        Up = 1,
        Down = 2,
    }

    /// <summary>Chooses what to say by comparing the player's tier with that of their last event.</summary>
    public void Init(ScreenServices services)
    {
        var tier = services.userData.UserRewardedLeaderboardCurrentTier ?? "";
        var before = services.userData.TierHistory is [.., { tier: { } last }] ? last : tier;
        var isSameFamily = LeaderboardTierConfig.FamilyOf(before) == LeaderboardTierConfig.FamilyOf(tier);
        var (header, body, arrow) = services
            .viewDataManager.Get<LeaderboardDialogData>()
            .leaderboardTiersData.TierCompare(before, tier) switch
        {
            < 0 => (HeaderType.TierDrop, BodyTextType.PlayingToClimb, TierJumpArrow.Down),
            > 0 => (isSameFamily ? HeaderType.NewDivision : HeaderType.NewTier, BodyTextType.PlayingToCompete, TierJumpArrow.Up),
            0 => (HeaderType.SameTier, BodyTextType.PlayingToClimb, TierJumpArrow.None),
        };
        Init(services, header, body, arrow, tier);
    }

    public void Init(ScreenServices services, HeaderType header, BodyTextType body, TierJumpArrow arrow, string playerTier)
    {
        var data = services.viewDataManager.Get<RewardedLeaderboardTierDivisionData>();
        var leaderboardData = services.viewDataManager.Get<LeaderboardDialogData>();
        var tint = leaderboardData.mainLeaderboardBackgroundColor;
        leaderboardData.leaderboardTiersData.TryGetTierAssetsForId(playerTier, out var tier);
        var tierName = tier?.TierFullName.TrimEnd() ?? "";
        Init(services, new PreShowViewData { dialogPanelTint = tint, dialogPanelDarkTint = tint });

        AddSpacer(20);
        AddEventTitle(GetHeaderText(data, header).ToUpperInvariant(), hasCloseButton: false, panelPadding: 100);
        AddSpacer(20);
        AddSection<TierDivisionImageSection, TierDivisionImageSectionData>()
            .Init(data, tier, tierName, leaderboardData.listingBackgroundColor, arrow);
        var text =
            body is BodyTextType.PlayingToCompete ? data.KeepPlayingToCompete.FormatLocalized(tierName) : data.KeepPlayingToClimb;
        AddText(text, verticalPadding: 85, Colour.White, size: 51);
        AddSpacer(20);
        AddLargeButton(data.ContinueText, HandleClosePress).SetButtonName("continueButton");
        FinalizeSections();
    }

    private static string GetHeaderText(RewardedLeaderboardTierDivisionData data, HeaderType header) =>
        header switch
        {
            HeaderType.StartingTier => data.StartingTier,
            HeaderType.NewDivision => data.NewDivision,
            HeaderType.NewTier => data.NewTier,
            HeaderType.TierDrop => data.TierDrop,
            _ => data.SameTier,
        };
}
