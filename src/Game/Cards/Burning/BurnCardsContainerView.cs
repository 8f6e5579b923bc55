using Tessaro.Engine;

namespace Vantor;

/// <summary>
/// The cards that can be burnt: those with spare copies first, then the plainest, and of each rarity the highest levels.
/// </summary>
public sealed class BurnCardsContainerView : ViewTemplate
{
    [Authored]
    private float topMargin;

    /// <summary>Lets the last row scroll clear of the flames.</summary>
    [Authored]
    private float bottomMargin;

    private readonly OrderedDictionary<string, BurnCardWrapperView> cardViews = [];
    private ScreenServices services = null!;
    private GenericDialogSpacer bottom = null!;

    public event Action? onCardAmountChanged;

    [Authored]
    public AdvancedLayoutGroup layoutGroup { get; private set; } = null!;

    /// <summary>The cards of which copies are chosen.</summary>
    public List<SerializableCurrencyAmount> selection =>
        [
            .. cardViews
                .Where(view => view.Value.amountSelected > 0)
                .Select(view => new SerializableCurrencyAmount(view.Key, view.Value.amountSelected, 0)),
        ];

    public void Init(ScreenServices services)
    {
        this.services = services;
        var cards =
            from card in services.currencyManager.GetAllVantorCurrencies()
            let data = card.cardData
            where data.isActive && SortingUtilities.sortingConfig.rarityIds.Contains(data.rarityId)
            select card;

        AddMargin(topMargin);
        foreach (var card in cards)
            AddCard(card);
        bottom = AddMargin(bottomMargin);
        lifetime.Follow(services.currencyManager, nameof(services.currencyManager.onVantorCurrencyChanged), HandleCardsChanged);
        UpdateContentLayout();
    }

    public void SelectCard(string cardId) => ViewOf(cardId).Select();

    public Transform FindCard(string cardId) => ViewOf(cardId).Transform;

    public void DeselectAllCards()
    {
        foreach (var view in cardViews.Values)
            view.ResetCount();
    }

    /// <summary>Shows the cards of which the player holds copies.</summary>
    public void UpdateContentLayout()
    {
        layoutGroup.Lock();
        foreach (var view in cardViews.Values)
        {
            view.Object.IsActiveSelf = view.card.isUnlocked && view.card.Get() > 0;
            view.Refresh();
        }

        layoutGroup.Unlock(updateContents: false);
        layoutGroup.ForceUpdateContents();
    }

    /// <summary>Call this when the screen is shown: a card must not change its place under the mouse.</summary>
    public void Sort()
    {
        layoutGroup.Lock();
        foreach (
            var view in cardViews
                .Values.OrderByDescending(view => view.HasSpareCopies)
                .ThenBy(view => SortingUtilities.GetRarityOrderById(view.card.currencyData.rarityId))
                .ThenByDescending(view => view.card.currentLevel)
                .ThenBy(view => view.card.upgradeableId, StringComparer.Ordinal)
        )
        {
            view.Object.SetParent(layoutGroup.Object);
        }

        bottom.Object.SetParent(layoutGroup.Object);
        layoutGroup.Unlock(updateContents: false);
    }

    private GenericDialogSpacer AddMargin(float height)
    {
        var margin = lifetime.AddView<GenericDialogSpacer>(services, layoutGroup.Transform);
        margin.Init(height);
        return margin;
    }

    private void AddCard(VantorCurrency card)
    {
        var data = services.viewDataManager.Get<BurnCardWrapperViewData>();
        var view = cardViews[card.upgradeableId] = lifetime.AddView<BurnCardWrapperView>(
            services.viewManager,
            data,
            layoutGroup.Transform
        );
        view.Init(card, data, services);
        view.onAmountChanged += (_, _) => onCardAmountChanged?.Invoke();
    }

    /// <summary>A hidden screen catches up when it is shown.</summary>
    private void HandleCardsChanged()
    {
        if (!Object.IsActive)
            return;

        UpdateContentLayout();
        onCardAmountChanged?.Invoke();
    }

    private BurnCardWrapperView ViewOf(string cardId) =>
        cardViews.GetValueOrDefault(cardId)
        ?? throw new KeyNotFoundException($"SellCardsContainerView could not find a card with id: {cardId}");
}
