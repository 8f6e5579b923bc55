using Tessaro.Engine;
using Tessaro.Services.Localization;

namespace Vantor;

public enum CardsEpisodeDisplayMode
{
    CurrentEpisode = 0,
    AllEpisodes = 1,
}

/// <summary>
/// The grid of a card screen. Every tile is made once a season; a refresh moves those that the filters select into the grid,
/// in order, and parks the others.
/// </summary>
public sealed partial class CardContainerView : ViewTemplate
{
    [Authored]
    private AdvancedLayoutGroup schemeLayoutGroup = null!;

    [Authored]
    private AdvancedLayoutGroup characterLayoutGroup = null!;

    [Authored]
    private Transform hiddenContainer = null!;

    [Authored, Layer]
    private int cardElementsLayer;

    [Authored, Layer]
    private int cardTextLayer;

    /// <summary>By card id, and the headers of groups by scheme id.</summary>
    private readonly Dictionary<string, ViewTemplate> viewsLookup = [];
    private ScreenServices services = null!;
    private CardContainerViewData viewData = null!;
    private ILookup<string?, VantorCurrency>? cardsByScheme;
    private string[] schemeIdsInContentUnlockOrder = [];
    private string[] schemeIdsInEpisodeUnlockOrder = [];
    private bool isEvent;

    /// <summary>Gives how many of the shown cards the player has found, and how many are shown.</summary>
    public event Action<int, int>? onRefreshCardContainer;

    public ScreenId screenID { get; private set; }

    public CardsEpisodeDisplayMode displayMode { get; private set; }

    public bool isInFTUE { get; private set; }

    public AdvancedLayoutGroup layoutGroup => IsGangScreen ? characterLayoutGroup : schemeLayoutGroup;

    private bool IsGangScreen => screenID is ScreenId.GangCards;

    public void Init(ScreenId screenID, CardContainerViewData viewData, ScreenServices services) =>
        (this.screenID, this.viewData, this.services) = (screenID, viewData, services);

    /// <param name="season">The tiles are removed when it ends.</param>
    public void LoadContent(VantorContent content, bool isInFTUE, Lifetime season)
    {
        (this.isInFTUE, isEvent) = (isInFTUE, content.vantorContentData.isEvent);
        var cards = services.currencyManager.GetAllVantorCurrencies();
        var ownCards = Array.FindAll(cards, card => screenID.AssociatedCurrencyTypes().Contains(card.currencyType));
        cardsByScheme = ownCards.ToLookup(SchemeOf);
        schemeIdsInEpisodeUnlockOrder = [.. content.currentSeason?.businesses.Select(scheme => scheme.businessData.id) ?? []];
        schemeIdsInContentUnlockOrder = content.vantorContentData.schemeIdsInUnlockOrder is { Length: > 0 } order
            ? order
            : [.. cards.Where(card => card.currencyType is VantorCurrencyType.Scheme).Select(SchemeOf).OfType<string>()];

        Log.Info($"<color=white>Scheme Ids in Content Unlock Order:</color> {string.Join(",", schemeIdsInContentUnlockOrder)}");
        Log.Info($"<color=white>Scheme Ids in Episode Order:</color> {string.Join(",", schemeIdsInEpisodeUnlockOrder)}");

        season.OnEnd(ForgetViews);
        if (IsGangScreen)
            CreateGangViews(season);
        else
            CreateSchemeViews(season);

        foreach (var card in ownCards.Where(card => !card.isUnlocked))
            season.WhenUnlocked(services.currencyManager, card, RefreshIfShown);
        season.Follow(typeof(VantorPlayerPrefs), nameof(VantorPlayerPrefs.onResetPlayerPrefs), UpdateNewTags);
    }

    public void SetEpisodeFilter(CardsEpisodeDisplayMode mode) => displayMode = mode;

    public void RefreshCards()
    {
        if (cardsByScheme is null)
            return;

        var shown = new List<Component>();
        var cards = IsGangScreen ? ChooseGangViews(shown) : ChooseSchemeViews(shown);
        Arrange(shown);
        onRefreshCardContainer?.Invoke(cards.Count(card => card.isUnlocked), cards.Count);
    }

    public IView? GetCardView(string cardId) => viewsLookup.GetValueOrDefault(cardId);

    public Transform FindCard(string cardId) =>
        GetCardView(cardId)?.gameObject.Transform
        ?? throw new KeyNotFoundException($"CardContainerView could not find a view with cardId: {cardId}");

    public bool IsInGrid(string cardId) => FindCard(cardId).Parent == layoutGroup.Transform;

    private string? SchemeOf(VantorCurrency card) => card.cardData.GetAssociatedSchemeId(services.dataManager);

    /// <summary>In the first seasons, cards that haven't been found stay a surprise.</summary>
    private bool MayBeShown(VantorCurrency card) => card.isUnlocked || !isInFTUE;

    private T AddParked<T>(Lifetime season, IViewData data)
        where T : class, IView => season.AddView<T>(services.viewManager, data, hiddenContainer);

    private void Layer(Lifetime season, ViewTemplate view)
    {
        season.Layer(services.layerManager, view, cardElementsLayer, cardTextLayer);
    }

    private void Arrange(List<Component> shown)
    {
        var grid = layoutGroup.Object;
        if (grid.Children.SequenceEqual(shown.Select(view => view.Object)))
            return;

        layoutGroup.Lock();
        foreach (var child in grid.Children.ToArray())
            child.SetParent(hiddenContainer.Object);
        foreach (var view in shown)
        {
            (view as IHideable)?.Hide(); // the layout group shows those that are in sight
            view.Object.SetParent(grid);
        }

        layoutGroup.Unlock(updateContents: true);
    }

    /// <summary>A hidden screen refreshes when it is shown.</summary>
    private void RefreshIfShown()
    {
        if (Object.IsActive)
            RefreshCards();
    }

    private void UpdateNewTags()
    {
        foreach (var tile in Object.GetBelow<CardView>(includeInactive: true))
            tile.UpdateNewTag();
    }

    private void ForgetViews()
    {
        cardsByScheme = null;
        viewsLookup.Clear();
        comingSoonCardViews.Clear();
    }

    private void HandleCardPress(VantorCurrency card, CardViewData cardViewData)
    {
        services.audioController.PlaySFXSound(VantorAudioDataBase.INSPECT_CARD);
        if (card.currencyType is VantorCurrencyType.Scheme)
            services.ShowSchemeCardDetails(card);
        else
            services.ShowCardDetails(card);
    }

    private void HandleShowTooltip(CardView tile, CardViewData? cardViewData) =>
        services.Explain(tile.Object, ExplainAbsence(cardViewData), PositionAlignment.VERTICAL);

    /// <summary>The event's milestone that pays the card.</summary>
    private Milestone? PrizeOf(string cardId) =>
        services.screenController.content.vantorEvent?.milestoneTrack.FindMilestoneOf(cardId, services.dataManager);

    private string ExplainAbsence(CardViewData? cardViewData)
    {
        if (cardViewData is null)
            return viewData.tooltipCharUnlockComingSoon;
        if (PrizeOf(cardViewData.id) is { } milestone)
            return milestone.isReached ? viewData.tooltipWonPrize : viewData.tooltipPrize;
        if (GoalDescription.OfGoalThatPays(cardViewData.id, services) is { } goal)
            return goal;
        if (isEvent)
            return viewData.tooltipCharUnlockEvent;

        var scheme = SchemeOf(services.currencyManager.GetVantorCurrency(cardViewData.id));
        return schemeIdsInEpisodeUnlockOrder.Contains(scheme) ? viewData.tooltipCharUnlockNow : viewData.tooltipCharUnlockFuture;
    }
}

[Authored]
public sealed class CardContainerViewData : ViewDataTemplate
{
    [Authored]
    public LocalizableString tooltipCharUnlockNow { get; private set; } = null!;

    [Authored]
    public LocalizableString tooltipCharUnlockFuture { get; private set; } = null!;

    [Authored]
    public LocalizableString tooltipCharUnlockEvent { get; private set; } = null!;

    /// <summary>A milestone of the event pays the card.</summary>
    [Authored]
    public LocalizableString tooltipPrize { get; private set; } = null!;

    /// <summary>The milestone is reached, and pays when the event is over.</summary>
    [Authored]
    public LocalizableString tooltipWonPrize { get; private set; } = null!;

    [Authored]
    public LocalizableString tooltipCharUnlockComingSoon { get; private set; } = null!;

    /// <summary>A smaller group is filled up with placeholders.</summary>
    [Authored]
    public int maxCardsPerScheme { get; private set; } = 5;
}
