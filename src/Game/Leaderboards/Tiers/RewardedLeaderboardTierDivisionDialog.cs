using Tessaro.Engine;
using Tessaro.Services.Localization;
using static Vantor.RewardedLeaderboardTierDivisionDialog;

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
        AddSection<TierDivisionImageSection>().Init(data, tier, tierName, leaderboardData.listingBackgroundColor, arrow);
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

[Authored]
public sealed class RewardedLeaderboardTierDivisionData : ViewDataTemplate, IDialogViewData
{
    [Authored]
    public LocalizableString SameTier { get; private set; } = null!;

    [Authored]
    public LocalizableString StartingTier { get; private set; } = null!;

    [Authored]
    public LocalizableString NewDivision { get; private set; } = null!;

    [Authored]
    public LocalizableString NewTier { get; private set; } = null!;

    [Authored]
    public LocalizableString TierDrop { get; private set; } = null!;

    [Authored]
    public LocalizableString KeepPlayingToClimb { get; private set; } = null!;

    /// <summary>{0} is the tier's name.</summary>
    [Authored]
    public LocalizableString KeepPlayingToCompete { get; private set; } = null!;

    [Authored]
    public LocalizableString ContinueText { get; private set; } = null!;

    [Authored]
    public Picture TierJumpUpArrow { get; private set; } = null!;

    [Authored]
    public Picture TierFallDownArrow { get; private set; } = null!;
}

/// <summary>The badge of the player's tier, falling onto a drum that bears its name.</summary>
public sealed class TierDivisionImageSection : GenericDialogSectionBase
{
    private const float RaysAfterDrop = 0.4f;

    [Authored]
    private Sprite panel = null!;

    [Authored]
    private Sprite rays = null!;

    [Authored]
    private Sprite tierIcon = null!;

    [Authored]
    private Sprite tierJumpArrow = null!;

    [Authored]
    private Label text = null!;

    public void Init(
        RewardedLeaderboardTierDivisionData data,
        LeaderboardTierAssets? tier,
        string tierName,
        Colour panelTint,
        TierJumpArrow arrow
    )
    {
        panel.Colour = panelTint;
        text.Text = tierName;
        tierIcon.Picture = tier?.tierIconSprite ?? tierIcon.Picture;
        tierJumpArrow.Object.IsActiveSelf = arrow is not TierJumpArrow.None;
        tierJumpArrow.Picture = arrow is TierJumpArrow.Down ? data.TierFallDownArrow : data.TierJumpUpArrow;
        if (arrow is TierJumpArrow.Down)
            (rays.Grey, rays.Alpha) = (1, RaysAfterDrop);
    }
}

[Authored]
public sealed class TierDivisionImageSectionData : ViewDataTemplate;
