using Tessaro.Engine;

namespace Vantor;

/// <summary>The scheme cards, one wide tile each, under the season's books.</summary>
public sealed partial class CardContainerView
{
    private SchemeStatsView schemeStats = null!;

    private void CreateSchemeViews(Lifetime season)
    {
        var statsData = services.viewDataManager.Get<SchemeStatsViewData>();
        schemeStats = AddParked<SchemeStatsView>(season, statsData);
        schemeStats.Init(statsData, services.screenController.content);
        Layer(season, schemeStats);

        foreach (var card in cardsByScheme!.Select(group => group.First()))
        {
            var tile = AddParked<SchemeCardView>(season, services.viewDataManager.Get<SchemeCardViewData>());
            tile.Init(card, services);
            tile.onViewStatsPress += HandleCardPress;
            tile.onGotoStore += HandleGoToStore;
            tile.onSchemeCardUpdated += schemeStats.LoadStats;
            Layer(season, tile);
            tile.SetupSchemeCard().onTooltip += HandleShowTooltip;
            viewsLookup[card.upgradeableId] = tile;
        }
    }

    /// <returns>The cards among them.</returns>
    private List<VantorCurrency> ChooseSchemeViews(List<Component> shown)
    {
        var cards =
            displayMode is CardsEpisodeDisplayMode.CurrentEpisode
                ? CardsOf(schemeIdsInEpisodeUnlockOrder)
                : [.. CardsOf(schemeIdsInContentUnlockOrder).OrderByDescending(card => card.isUnlocked)];
        if (displayMode is CardsEpisodeDisplayMode.CurrentEpisode && cards.Count > 0)
        {
            schemeStats.LoadStats();
            shown.Add(schemeStats);
        }

        if (isInFTUE) // there is no switch yet that would show the other seasons' cards
            cards = [.. cards.Union(CardsOf(schemeIdsInContentUnlockOrder))];
        shown.AddRange(cards.Select(card => viewsLookup[card.upgradeableId]));
        return cards;
    }

    private void HandleGoToStore(string productId) => services.screenController.GoToProduct(productId);

    private List<VantorCurrency> CardsOf(string[] schemeIds) =>
        [.. schemeIds.SelectMany(id => cardsByScheme![id].Take(1)).Where(MayBeShown)];
}
