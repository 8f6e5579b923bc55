using Tessaro.Core;
using Tessaro.Engine;

namespace Vantor;

/// <summary>The prizes of one range of places, page by page, under a banner that names the range.</summary>
public sealed class RewardedLeaderboardRewardsSection : GenericDialogSectionBase
{
    private const float RANK_OBJECT_ADJUSTED_POS = 166;
    private const float RANK_OBJECT_CENTERED_POS = 30;
    private const float HeightWithoutPrizes = 100;

    [Authored]
    private Sprite background = null!;

    [Authored]
    private SceneObject borderSelector = null!;

    [Authored]
    private SceneObject noRewardsText = null!;

    [Authored]
    private AdvancedLayoutGroup cardLayout = null!;

    [Authored]
    private LeaderboardPrizeSlot[] slots = [];

    [Authored]
    private AdvancedLayoutGroup pageIndicatorLayout = null!;

    [Authored]
    private TzoButton prevPageButton = null!;

    [Authored]
    private TzoButton nextPageButton = null!;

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

    private readonly List<EventRewardMiniCardView> cardViews = [];
    private readonly List<VantorEventPageIndicator> pageIndicators = [];
    private List<CachedEventReward> eventRewards = [];
    private ScreenServices services = null!;
    private Paginator paginator = null!;

    private LeaderboardDialogData LeaderboardData => services.viewDataManager.Get<LeaderboardDialogData>();

    /// <summary>The page dots are those of the milestones' prizes.</summary>
    private VantorEventRewardsSectionData DotData => services.viewDataManager.Get<VantorEventRewardsSectionData>();

    /// <param name="look">The colours of the event's dialog. Null keeps the section's own.</param>
    public void Init(
        ScreenServices services,
        List<CachedEventReward> eventRewards,
        RewardViewType rewardViewType,
        PreShowViewData? look = null
    )
    {
        (this.services, this.eventRewards) = (services, eventRewards);
        if (look is not null)
            (background.Colour, bannerTierSprite.Colour, genericBannerSprite.Colour) = (
                look.dialogPanelDarkTint,
                look.dialogPanelDarkTint,
                look.dialogPanelHeaderTint
            );
        noRewardsText.IsActiveSelf = eventRewards.Count == 0;
        if (eventRewards.Count == 0)
            height = HeightWithoutPrizes;

        InitRewardCards();
        AddPageIndicators();
        CustomizeRewardView(rewardViewType);
        prevPageButton.onClick += HandlePreviousPagePressed;
        nextPageButton.onClick += HandleNextPagePressed;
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

    public void HandlePreviousPagePressed() => TurnPage(paginator.TrySwitchToPreviousPage);

    public void HandleNextPagePressed() => TurnPage(paginator.TrySwitchToNextPage);

    public void HandleShowTooltip(EventRewardMiniCardView card, CardViewData cardViewData) =>
        services.screenController.ShowTooltip(card.Object, cardViewData.localizedName, PositionAlignment.VERTICAL);

    /// <summary>One card without a look leaves the whole row empty.</summary>
    private void InitRewardCards()
    {
        var data = services.viewDataManager.Get<RewardedLeaderboardRewardsSectionData>();
        paginator = new Paginator(data.elementsPerPage, data.enforceStaticPageIndexes);
        foreach (var reward in eventRewards)
        {
            var tile = lifetime.AddView<EventRewardMiniCardView>(
                services.viewManager,
                services.viewDataManager.Get<EventRewardMiniCardViewData>(),
                Transform
            );
            tile.Hide();
            if (!tile.TryInit(reward, services))
            {
                Debug.LogWarning("VantorEventRewardsSection: Cannot init reward cards, cardViewData or rarityViewData is null!");
                return;
            }

            tile.onTooltipPress += HandleShowTooltip;
            PutOnTop(tile.layerableElements, tile.ShiftAbove);
            cardViews.Add(tile);
        }

        paginator.Add(cardViews);
    }

    private void AddPageIndicators()
    {
        for (var page = 0; paginator.numPages > 1 && page < paginator.numPages; page++)
        {
            var dot = DotData.pageIndicatorTemplate.Make(pageIndicatorLayout.Object).Get<VantorEventPageIndicator>()!;
            PutOnTop(dot.layerableElements, dot.layerableElements.ShiftOrdersAbove);
            pageIndicators.Add(dot);
        }

        pageIndicatorLayout.ForceUpdateContents();
    }

    private void PutOnTop(ILayerable part, Action<ILayerable> shiftAbove)
    {
        shiftAbove(_layerableElements);
        _layerableElements.Add(part);
    }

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

    private void TurnPage(Func<bool> turn)
    {
        services.audioController.PlaySFXSound(VantorAudioDataBase.ARROW_CLICK);
        if (turn())
            UpdatePagedDisplay();
    }

    private void UpdatePagedDisplay()
    {
        var amountText = services.viewDataManager.Get<VantorEventSharedDialogData>().rewardAmountLocId;
        var shown = paginator.GetCurrentElementIndexes().ToArray();
        cardViews.ForEach(tile => tile.Hide());
        foreach (var (place, slot) in slots.Index())
            slot.Object.IsActiveSelf = place < shown.Length;
        foreach (var (index, slot) in shown.Zip(slots))
            slot.Show(cardViews[index], amountText.FormatLocalized(eventRewards[index].max));
        cardLayout.ForceUpdateContents();

        foreach (var (page, dot) in pageIndicators.Index())
            dot.UpdateSpriteTint(
                page == paginator.currentPageIndex ? DotData.pageIndicatorActiveColor : DotData.pageIndicatorInactiveColor
            );
        prevPageButton.Object.IsActiveSelf = paginator.HasPreviousPage();
        nextPageButton.Object.IsActiveSelf = paginator.HasNextPage();
    }
}
