using Tessaro.Engine;

namespace Vantor;

/// <summary>The cards that can be burnt: the plainest first, and of each rarity the highest levels.</summary>
public sealed class BurnCardsContainerView : ViewTemplate
{
    [Authored]
    private float topMargin;

    /// <summary>Lets the last row scroll clear of the flames.</summary>
    [Authored]
    private float bottomMargin;

    private readonly OrderedDictionary<string, BurnCardWrapperView> cardViews = [];
    private ScreenServices services = null!;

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
        var cards = services
            .currencyManager.GetAllVantorCurrencies()
            .Where(card => card.cardData.isActive && SortingUtilities.sortingConfig.rarityIds.Contains(card.cardData.rarityId))
            .OrderBy(card => SortingUtilities.GetRarityOrderById(card.cardData.rarityId))
            .ThenByDescending(card => card.currentLevel)
            .ThenBy(card => card.upgradeableId, StringComparer.Ordinal);

        AddMargin(topMargin);
        foreach (var card in cards)
            AddCard(card);
        AddMargin(bottomMargin);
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

    private void AddMargin(float height)
    {
        var margin = lifetime.AddView<GenericDialogSpacer>(services, layoutGroup.Transform);
        margin.Init(height);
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
