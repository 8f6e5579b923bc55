using Tessaro.Engine;

namespace Vantor;

/// <summary>A row of prizes with arrows and dots for its pages. Milestones and leaderboards show theirs in it.</summary>
public abstract class PagedPrizesSection : GenericDialogSectionBase
{
    [Authored]
    private AdvancedLayoutGroup cardLayout = null!;

    /// <summary>One for each place on a page.</summary>
    [Authored]
    private VantorEventRewardsMilestoneBacking[] milestoneBackings = [];

    [Authored]
    private TzoButton prevPageButton = null!;

    [Authored]
    private TzoButton nextPageButton = null!;

    private readonly List<EventRewardMiniCardView> cardViews = [];
    private readonly List<VantorEventPageIndicator> pageIndicators = [];
    private List<CachedEventReward> eventRewards = [];
    private VantorEventRewardsSectionData dots = null!;
    private Paginator paginator = null!;

    [Authored]
    protected AdvancedLayoutGroup pageIndicatorLayout { get; private set; } = null!;

    protected ScreenServices services { get; private set; } = null!;

    public void HandlePreviousPagePressed() => TurnPage(paginator.TrySwitchToPreviousPage());

    public void HandleNextPagePressed() => TurnPage(paginator.HasNextPage() && paginator.TrySwitchToNextPage());

    public void HandleShowTooltip(EventRewardMiniCardView card, CardViewData cardViewData) =>
        services.Explain(card.Object, cardViewData.localizedName, PositionAlignment.VERTICAL);

    /// <summary>One card without a look leaves the whole row empty.</summary>
    protected void InitRewardCards(ScreenServices services, List<CachedEventReward> eventRewards, Paginator paginator)
    {
        (this.services, this.eventRewards, this.paginator) = (services, eventRewards, paginator);
        dots = services.viewDataManager.Get<VantorEventRewardsSectionData>();
        foreach (var backing in milestoneBackings)
            backing.Init(services.viewDataManager.Get<VantorEventSharedDialogData>());

        if (eventRewards.TrueForAll(TryAddTile))
            paginator.Add(cardViews);
        AddPageIndicators();
        prevPageButton.onClick += HandlePreviousPagePressed;
        nextPageButton.onClick += HandleNextPagePressed;
    }

    /// <summary>The page stays if there is none for this prize.</summary>
    protected void ShowPageOf(int index)
    {
        paginator.TryGoToPage(Math.Max(index, 0) / paginator.pageSize + 1);
        UpdatePagedDisplay();
    }

    protected void UpdatePagedDisplay()
    {
        UpdatePagedMilestones();
        UpdatePageIndicators();
        prevPageButton.Object.IsActiveSelf = paginator.HasPreviousPage();
        nextPageButton.Object.IsActiveSelf = paginator.HasNextPage();
    }

    /// <summary>Writes what stands around a prize's tile.</summary>
    protected abstract void Describe(CachedEventReward reward, int index, VantorEventRewardsMilestoneBacking backing);

    private bool TryAddTile(CachedEventReward reward)
    {
        var tile = lifetime.AddView<EventRewardMiniCardView>(services, Transform);
        tile.Hide();
        if (!tile.TryInit(reward, services))
        {
            Log.Warning("VantorEventRewardsSection: Cannot init reward cards, cardViewData or rarityViewData is null!");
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
        while (paginator.numPages > 1 && pageIndicators.Count < paginator.numPages)
        {
            var dot = dots.pageIndicatorTemplate.Make(pageIndicatorLayout.Object).Get<VantorEventPageIndicator>()!;
            dot.layerableElements.ShiftOrdersAbove(_layerableElements);
            _layerableElements.Add(dot.layerableElements);
            pageIndicators.Add(dot);
        }

        pageIndicatorLayout.ForceUpdateContents();
    }

    private void TurnPage(bool hasTurned)
    {
        if (!hasTurned)
            return;

        services.audioController.PlaySFXSound(VantorAudioDataBase.ARROW_CLICK);
        UpdatePagedDisplay();
    }

    private void UpdatePagedMilestones()
    {
        cardViews.ForEach(tile => tile.Hide());
        var shown = paginator.GetCurrentElementIndexes().ToArray();
        foreach (var (place, backing) in milestoneBackings.Index())
        {
            backing.Object.IsActiveSelf = place < shown.Length;
            if (place >= shown.Length)
                continue;

            Describe(eventRewards[shown[place]], shown[place], backing);
            backing.Show(cardViews[shown[place]], place);
        }

        cardLayout.ForceUpdateContents();
    }

    private void UpdatePageIndicators()
    {
        foreach (var (page, dot) in pageIndicators.Index())
            dot.UpdateSpriteTint(
                page == paginator.currentPageIndex ? dots.pageIndicatorActiveColor : dots.pageIndicatorInactiveColor
            );
    }
}

/// <summary>The dot of one page.</summary>
public sealed class VantorEventPageIndicator : Component
{
    [Authored]
    private LayerableComponentSet _layerableElements = new();

    [Authored]
    private Sprite sprite = null!;

    public LayerableComponentSet layerableElements => _layerableElements;

    public void UpdateSpriteTint(Colour tint) => sprite.Colour = tint;
}
