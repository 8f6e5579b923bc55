using System.Text.Json;

namespace Vantor;

/// <summary>Turns copies of cards into another currency.</summary>
public sealed class BurnCardsAction : IBackendAction
{
    public long timestamp;
    public double currencyFinalAmount;
    public List<SerializableCurrencyAmount> cards;

    private readonly double crystalGainAmount;
    private readonly string burnCurrencyId;
    private readonly ICurrencyManager currencyManager;

    public BurnCardsAction(
        List<SerializableCurrencyAmount> cards,
        double crystalGainAmount,
        string burnCurrencyId,
        ICurrencyManager currencyManager,
        ITimerService timerService
    )
    {
        this.cards = cards;
        this.crystalGainAmount = crystalGainAmount;
        this.burnCurrencyId = burnCurrencyId;
        this.currencyManager = currencyManager;
        timestamp = timerService.GetUnixTimeStampInMilliseconds();
    }

    public bool requiresResponse => false;

    /// <summary>All cards burn, or none.</summary>
    public void Do()
    {
        RequireCards();

        for (var i = 0; i < cards.Count; i++)
        {
            var (id, amount) = (cards[i].currencyId, cards[i].amount);
            currencyManager.RemoveCurrencyAmount(id, amount);
            cards[i] = new(id, amount, TrackwellActionUtil.GetCurrencyBalance(currencyManager, id));
        }

        currencyManager.AddCurrencyAmount(burnCurrencyId, crystalGainAmount);
        currencyFinalAmount = currencyManager.GetCurrencyAmount(burnCurrencyId);
    }

    public void HandleRemoteResponse(JsonElement response) =>
        throw new NotImplementedException("Burning cards asks the server for nothing.");

    /// <summary>A card may be listed more than once.</summary>
    private void RequireCards()
    {
        foreach (var (id, amount) in cards.AggregateBy(card => card.currencyId, 0d, (sum, card) => sum + card.amount))
        {
            if (!currencyManager.HasCurrencyAmount(id, amount))
                throw new CurrencyException($"The player holds less than {amount} of {id}: nothing burns.");
        }
    }
}
