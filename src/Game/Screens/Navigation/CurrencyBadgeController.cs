/*
 * Recounts whenever a card is upgraded or a currency that matters to upgrades changes. The badge
 * needs a count above zero, its own switch and an enabled button, all checked together in
 * OnCountChanged.
 */
using Tessaro.Engine;

namespace Vantor;

/// <summary>Counts the cards that the player can upgrade now.</summary>
public sealed class CurrencyBadgeController : BaseBadgeController
{
    [Authored]
    private TzoButton button = null!;

    /// <summary>
    /// Off at first, so the badge stays hidden, whatever the count, until ToggleBadgeEnabled turns
    /// it on.
    /// </summary>
    private bool badgeEnabled;

    /// <summary>What upgrades cost beside copies of the card.</summary>
    [Authored]
    public string beerCurrencyId { get; private set; } = "";

    public void Init(IDataManager dataManager, VantorCurrencyManager currencyManager)
    {
        FindCards(dataManager, currencyManager);
        Init();
        // A repeated call finds and counts the cards again, but must not subscribe a second time.
        if (initialized)
            return;

        initialized = true;
        lifetime.Follow(currencyManager, nameof(currencyManager.onCurrencyChanged), HandleCurrencyChanged);
        lifetime.Follow(currencyManager, nameof(currencyManager.onCurrencyUpgraded), new Action(Init)); // the level rises after the price is paid
    }

    public void ToggleBadgeEnabled(bool toggle)
    {
        badgeEnabled = toggle;
        OnCountChanged();
    }

    public override void UpdateCount() => count = OwnedCards.Count(card => card.CanUpgrade());

    protected override void OnCountChanged() => showBadge = count > 0 && badgeEnabled && button.isEnabled;

    private void HandleCurrencyChanged(ICurrency currency, double oldAmount, double newAmount, double difference)
    {
        var id = currency.currencyData.id;
        // Either side of the price can change what is affordable: beer, or copies of a card of
        // this badge's kinds. Other currencies are skipped to spare a recount.
        if (id == beerCurrencyId || (currency is VantorCurrency && IsCounted(id)))
            Init();
    }
}
