using System.Numerics;
using Tessaro.Core;
using Tessaro.Engine;

namespace Vantor;

/// <summary>The prizes of an event's milestones, page by page.</summary>
public sealed class VantorEventRewardsSection : GenericDialogSectionBase
{
    /// <summary>By how much the section, its background and its dots close up without the row of check marks.</summary>
    private const float ProgressHeight = 50;
    private const float ProgressPanelHeight = 69;
    private const float DotsRise = 65;

    [Authored]
    private AdvancedLayoutGroup cardLayout = null!;

    [Authored]
    private AdvancedLayoutGroup pageIndicatorLayout = null!;

    [Authored]
    private SceneObject progressSection = null!;

    /// <summary>One for each place on a page.</summary>
    [Authored]
    private VantorEventRewardsMilestoneBacking[] milestoneBackings = [];

    [Authored]
    private TzoButton prevPageButton = null!;

    [Authored]
    private TzoButton nextPageButton = null!;

    [Authored]
    private Sprite bgPanel = null!;

    private readonly List<EventRewardMiniCardView> cardViews = [];
    private readonly List<VantorEventPageIndicator> pageIndicators = [];
    private ScreenServices services = null!;
    private VantorEventRewardsSectionData viewData = null!;
    private MilestoneTints tints = null!;
    private Paginator paginator = null!;
    private List<CachedEventReward> eventRewards = [];
    private int milestonesCompleted;
    private int mainMilestoneAmount;

    /// <param name="preShowViewData">Null takes the section's own colours.</param>
    public void Init(
        PreShowViewData? preShowViewData,
        List<CachedEventReward> eventRewards,
        int milestonesCompleted,
        int mainMilestoneAmount,
        ScreenServices services
    )
    {
        (this.eventRewards, this.services) = (eventRewards, services);
        (this.milestonesCompleted, this.mainMilestoneAmount) = (milestonesCompleted, mainMilestoneAmount);
        viewData = services.viewDataManager.Get<VantorEventRewardsSectionData>();
        tints = (MilestoneTints?)preShowViewData ?? viewData;
        bgPanel.Colour = preShowViewData?.dialogPanelDarkTint ?? bgPanel.Colour;
        foreach (var backing in milestoneBackings)
            backing.Init(services.viewDataManager.Get<VantorEventSharedDialogData>());

        paginator = new Paginator(viewData.elementsPerPage, viewData.enforceStaticPageIndexes);
        if (eventRewards.TrueForAll(TryAddTile))
            paginator.Add(cardViews);
        AddPageIndicators();
        lifetime.Follow(prevPageButton, nameof(prevPageButton.onClick), HandlePreviousPagePressed);
        lifetime.Follow(nextPageButton, nameof(nextPageButton.onClick), HandleNextPagePressed);
        ShowPageOf(mainMilestoneAmount - 1);
    }

    public void ShowCurrentMilestone() => ShowPageOf(milestonesCompleted);

    public void ShowCompletedMilestone() => ShowPageOf(milestonesCompleted - 1);

    public void HideProgressSection()
    {
        progressSection.IsActiveSelf = false;
        pageIndicatorLayout.Transform.Offset += new Vector2(0, DotsRise);
        bgPanel.Transform.Size -= new Vector2(0, ProgressPanelHeight);
        height -= ProgressHeight;
        UpdatePagedDisplay();
    }

    public void HandlePreviousPagePressed() => TurnPage(paginator.TrySwitchToPreviousPage());

    public void HandleNextPagePressed() => TurnPage(paginator.HasNextPage() && paginator.TrySwitchToNextPage());

    public void HandleShowTooltip(EventRewardMiniCardView card, CardViewData cardViewData) =>
        services.screenController.ShowTooltip(card.Object, cardViewData.localizedName, PositionAlignment.VERTICAL);

    private bool TryAddTile(CachedEventReward reward)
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
            return false;
        }

        tile.onTooltipPress += HandleShowTooltip;
        tile.ShiftAbove(_layerableElements);
        _layerableElements.Add(tile.layerableElements);
        cardViews.Add(tile);
        return true;
    }

    private void AddPageIndicators()
    {
        while (pageIndicators.Count < paginator.numPages)
        {
            var dot = viewData.pageIndicatorTemplate.Make(pageIndicatorLayout.Object).Get<VantorEventPageIndicator>()!;
            dot.layerableElements.ShiftOrdersAbove(_layerableElements);
            _layerableElements.Add(dot.layerableElements);
            pageIndicators.Add(dot);
        }

        pageIndicatorLayout.ForceUpdateContents();
    }

    /// <summary>The page stays if there is none for the milestone.</summary>
    private void ShowPageOf(int milestone)
    {
        paginator.TryGoToPage(Math.Max(milestone, 0) / paginator.pageSize + 1);
        UpdatePagedDisplay();
    }

    private void TurnPage(bool hasTurned)
    {
        if (!hasTurned)
            return;

        services.audioController.PlaySFXSound(VantorAudioDataBase.ARROW_CLICK);
        UpdatePagedDisplay();
    }

    private void UpdatePagedDisplay()
    {
        cardViews.ForEach(tile => tile.Hide());
        var shown = paginator.GetCurrentElementIndexes().ToArray();
        foreach (var (place, backing) in milestoneBackings.Index())
        {
            backing.Object.IsActiveSelf = place < shown.Length;
            if (place < shown.Length)
                ShowMilestone(shown[place], backing, place);
        }

        cardLayout.ForceUpdateContents();
        foreach (var (page, dot) in pageIndicators.Index())
            dot.UpdateSpriteTint(
                page == paginator.currentPageIndex ? viewData.pageIndicatorActiveColor : viewData.pageIndicatorInactiveColor
            );
        prevPageButton.Object.IsActiveSelf = paginator.HasPreviousPage();
        nextPageButton.Object.IsActiveSelf = paginator.HasNextPage();
    }

    private void ShowMilestone(int index, VantorEventRewardsMilestoneBacking backing, int place)
    {
        var (isWon, isBonus, isEven) = (index < milestonesCompleted, index >= mainMilestoneAmount, index % 2 == 0);
        var head = (isBonus, isEven) switch
        {
            (true, true) => tints.bonusBGSideTint,
            (true, false) => tints.bonusBGMiddleTint,
            (false, true) => tints.milestoneBGSideTint,
            (false, false) => tints.milestoneBGMiddleTint,
        };
        backing.SetPanelTint(head, isWon ? tints.milestonePanelCompleteTint : tints.milestonePanelUncompleteTint);
        backing.SetTexts(
            isBonus ? index - mainMilestoneAmount : index,
            eventRewards[index].max,
            isBonus ? tints.bonusTextTint : tints.milestoneTextTint,
            isBonus
        );
        backing.Show(
            cardViews[index],
            isTopPrize: index + 1 == mainMilestoneAmount,
            progressSection.IsActiveSelf ? isWon : null,
            place
        );
    }
}
