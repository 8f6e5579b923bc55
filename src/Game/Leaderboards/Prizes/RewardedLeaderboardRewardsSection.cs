using Tessaro.Engine;
using Tessaro.Services.Localization;

namespace Vantor;

/// <summary>Where a bracket's prizes are shown, which decides the banners above them.</summary>
public enum RewardViewType
{
    PreEvent = 0,
    Collection = 1,
    FullListView = 2,
}

/// <summary>The prizes of one range of places, page by page, under a banner that names the range.</summary>
public sealed class RewardedLeaderboardRewardsSection : PagedPrizesSection
{
    private const float RANK_OBJECT_ADJUSTED_POS = 166;
    private const float RANK_OBJECT_CENTERED_POS = 30;
    private const float HeightWithoutPrizes = 100;

    [Authored]
    private Sprite background = null!;

    [Authored]
    private SceneObject borderSelector = null!;

    [Authored]
    private Label noRewardsText = null!;

    [Authored]
    private SceneObject genericBannerObject = null!;

    [Authored]
    private Sprite genericBannerSprite = null!;

    [Authored]
    private SceneObject bannerTierObject = null!;

    [Authored]
    private Sprite bannerTierSprite = null!;

    [Authored]
    private Sprite tierSprite = null!;

    [Authored]
    private Label tierLabel = null!;

    [Authored]
    private SceneObject rankObject = null!;

    [Authored]
    private Sprite rankSprite = null!;

    [Authored]
    private Sprite rankBannerSprite = null!;

    [Authored]
    private Label rankLabel = null!;

    private LeaderboardDialogData LeaderboardData => services.viewDataManager.Get<LeaderboardDialogData>();

    /// <param name="look">The colours of the event's dialog. Null keeps the section's own.</param>
    public void Init(
        ScreenServices services,
        List<CachedEventReward> eventRewards,
        RewardViewType rewardViewType,
        PreShowViewData? look = null
    )
    {
        var data = services.viewDataManager.Get<RewardedLeaderboardRewardsSectionData>();
        if (look is not null)
            (background.Colour, bannerTierSprite.Colour, genericBannerSprite.Colour) = (
                look.dialogPanelDarkTint,
                look.dialogPanelDarkTint,
                look.dialogPanelHeaderTint
            );
        (noRewardsText.Text, noRewardsText.Object.IsActiveSelf) = (data.NoRewardsLoc, eventRewards.Count == 0);
        if (eventRewards.Count == 0)
            height = HeightWithoutPrizes;

        InitRewardCards(services, eventRewards, new Paginator(data.elementsPerPage, data.enforceStaticPageIndexes));
        CustomizeRewardView(rewardViewType);
        UpdatePagedDisplay();
    }

    public void ShowSelectionBorder(bool isShowing) => borderSelector.IsActiveSelf = isShowing;

    public void SetTier(string? playerTier)
    {
        if (LeaderboardData.leaderboardTiersData.TryGetTierAssetsForId(playerTier, out var tier))
            (tierLabel.Text, tierSprite.Picture) = (tier.TierFullName, tier.tierIconSprite);
    }

    public void SetBracket(string bracketId, string interval)
    {
        var brackets = LeaderboardData.leaderboardRewardBracketsData;
        rankLabel.Text = $"{brackets.rankLabelLocId} {interval}";
        if (brackets.TryGetBracketAssetsForId(bracketId, out var look))
            (rankSprite.Picture, rankBannerSprite.Picture, rankLabel.Colour) = (
                look.rewardBracketRewardSprite,
                look.rewardBracketPlateSprite,
                look.rewardBracketTextColor
            );
    }

    protected override void Describe(CachedEventReward reward, int index, VantorEventRewardsMilestoneBacking backing) =>
        backing.SetTexts(index, reward, Colour.White, isBonus: false);

    private void CustomizeRewardView(RewardViewType type)
    {
        genericBannerObject.IsActiveSelf = type is RewardViewType.PreEvent;
        rankObject.IsActiveSelf = type is not RewardViewType.PreEvent;
        bannerTierObject.IsActiveSelf = type is RewardViewType.Collection;
        rankObject.Transform.Offset = rankObject.Transform.Offset with
        {
            X = type is RewardViewType.Collection ? RANK_OBJECT_ADJUSTED_POS : RANK_OBJECT_CENTERED_POS,
        };
    }
}

[Authored]
public sealed class RewardedLeaderboardRewardsSectionData : ViewDataTemplate
{
    public int elementsPerPage = 3;
    public bool enforceStaticPageIndexes = true;

    [Authored]
    public LocalizableString NoRewardsLoc { get; private set; } = null!;
}
