using Tessaro.Engine;

namespace Vantor;

/// <summary>The gang and support cards, in groups under their schemes.</summary>
public sealed partial class CardContainerView
{
    private readonly List<CardView> comingSoonCardViews = [];
    private CardFilterType filter;

    public void HandleFilterButtonPress(CardFilterType filter)
    {
        if (filter is CardFilterType.AllCharacters)
            ClearCardTypeFilter();
        else
            SetCardTypeFilter(filter);
        RefreshCards();
    }

    /// <summary>From the next refresh on, only one kind of card or one animal's cards are shown.</summary>
    public void SetCardTypeFilter(CardFilterType filter) => this.filter = filter;

    public void ClearCardTypeFilter() => filter = CardFilterType.AllCharacters;

    private void CreateGangViews(Lifetime season)
    {
        foreach (var schemeId in schemeIdsInContentUnlockOrder.Where(cardsByScheme!.Contains))
        {
            var header = AddParked<CardSchemeGroupHeaderView>(
                season,
                services.viewDataManager.Get<CardSchemeGroupHeaderViewData>()
            );
            header.Init(schemeId, services);
            Layer(season, header);
            viewsLookup[schemeId] = header;

            var group = cardsByScheme[schemeId].ToList();
            foreach (var card in group)
            {
                var tile = AddTile(season, card);
                tile.Init(card, services);
                viewsLookup[card.upgradeableId] = tile;
            }

            for (var i = 0; i < FreePlacesOf(schemeId); i++)
            {
                comingSoonCardViews.Add(AddTile(season, group[0]));
                comingSoonCardViews[^1].InitAsComingSoon();
            }
        }
    }

    private CardView AddTile(Lifetime season, VantorCurrency card)
    {
        var tile = AddParked<CardView>(season, services.viewDataManager.OfCard(card.upgradeableId));
        tile.PutOnCardLayers(services.layerManager);
        tile.onPress += HandleCardPress;
        tile.onTooltip += HandleShowTooltip;
        return tile;
    }

    private int FreePlacesOf(string schemeId) =>
        isEvent ? 0 : Math.Max(0, viewData.maxCardsPerScheme - cardsByScheme![schemeId].Count());

    /// <returns>The cards among them.</returns>
    private List<VantorCurrency> ChooseGangViews(List<Component> shown)
    {
        // The first seasons have no switch yet, so they show every card that has been found.
        var showsAll = isInFTUE || displayMode is CardsEpisodeDisplayMode.AllEpisodes;
        var schemeIds = schemeIdsInContentUnlockOrder
            .Where(id => showsAll || schemeIdsInEpisodeUnlockOrder.Contains(id))
            .ToList();
        var cards = Select(schemeIds.SelectMany(id => cardsByScheme![id]));
        if (filter.IsCharacter())
        {
            shown.AddRange(cards.Select(card => viewsLookup[card.upgradeableId]));
            return cards;
        }

        var placeholders = new Queue<CardView>(comingSoonCardViews);
        foreach (var schemeId in schemeIds)
            AddGroup(schemeId, placeholders, shown);
        return cards;
    }

    private void AddGroup(string schemeId, Queue<CardView> placeholders, List<Component> shown)
    {
        var group = Select(cardsByScheme![schemeId]);
        if (group.Count == 0)
            return;

        var free = isInFTUE || filter is not CardFilterType.AllCharacters ? 0 : FreePlacesOf(schemeId);
        var header = (CardSchemeGroupHeaderView)viewsLookup[schemeId];
        header.UpdateCardCount(group.Count(card => card.isUnlocked), group.Count + free);
        shown.Add(header);
        shown.AddRange(group.Select(card => viewsLookup[card.upgradeableId]));
        for (var i = 0; i < free; i++)
            shown.Add(placeholders.Dequeue());
    }

    private List<VantorCurrency> Select(IEnumerable<VantorCurrency> cards) =>
        [
            .. cards
                .Where(card => MayBeShown(card) && filter.Matches(card))
                .OrderByDescending(card => card.isUnlocked)
                .ThenByDescending(card => SortingUtilities.GetRarityOrderById(card.currencyData.rarityId))
                .ThenBy(
                    card => services.viewDataManager.OfCard(card.upgradeableId).localizedShortName,
                    StringComparer.InvariantCulture
                ),
        ];
}

/// <summary>The plank above the cards that belong to one scheme.</summary>
public sealed class CardSchemeGroupHeaderView : HideableView
{
    [Authored]
    private Sprite schemeIcon = null!;

    [Authored]
    private Label schemeNameLabel = null!;

    [Authored]
    private Label cardCountLabel = null!;

    public string schemeId { get; private set; } = "";

    public void Init(string schemeId, ScreenServices services)
    {
        this.schemeId = schemeId;
        var scheme = services.viewDataManager.OfCard(
            services.dataManager.GetData<IBusinessData>(schemeId).associatedUpgradeableCurrencyIds[0]
        );
        (schemeIcon.Picture, schemeNameLabel.Text) = (scheme.spriteSmall, scheme.localizedName);
    }

    public void UpdateCardCount(int unlocked, int total) => cardCountLabel.Text = $"{unlocked}/{total}";
}

[Authored]
public sealed class CardSchemeGroupHeaderViewData : ViewDataTemplate;
