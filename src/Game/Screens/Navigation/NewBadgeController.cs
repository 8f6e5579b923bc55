using Tessaro.Engine;

namespace Vantor;

/// <summary>Tells of cards that the player hasn't looked at yet. While it shows, the upgrade badge beside it doesn't.</summary>
public sealed class NewBadgeController : BaseBadgeController
{
    private const float RecountDelay = 0.1f;

    [Authored]
    private CurrencyBadgeController? currencyBadgeController;

    [Authored]
    private TzoButton button = null!;

    public void Init(IDataManager dataManager, VantorCurrencyManager currencyManager)
    {
        FindCards(dataManager, currencyManager);
        Init();
        if (initialized)
            return;

        initialized = true;
        lifetime.Follow(typeof(VantorPlayerPrefs), nameof(VantorPlayerPrefs.onCardViewedStateChanged), RecountSoon);
        lifetime.Follow(currencyManager, nameof(currencyManager.onCurrencyChanged), HandleCurrencyChanged);
    }

    public override void UpdateCount() =>
        count = OwnedCards.Count(card => VantorPlayerPrefs.GetCardViewedState(card) == CardViewedState.NotViewed);

    protected override void OnCountChanged()
    {
        showBadge = count > 0 && button.isEnabled;
        currencyBadgeController?.ToggleBadgeEnabled(!showBadge);
    }

    private void HandleCurrencyChanged(ICurrency currency, double oldAmount, double newAmount, double difference)
    {
        if (currency is VantorCurrency && (oldAmount <= 0 || newAmount <= 0))
            RecountSoon();
    }

    /// <summary>Not at once: a card that is just being credited isn't unlocked yet.</summary>
    private void RecountSoon() => lifetime.After(RecountDelay, Init);
}
