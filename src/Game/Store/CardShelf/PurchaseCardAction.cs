namespace Vantor;

/// <summary>Buys one copy of a card that the card store has on sale.</summary>
public sealed class PurchaseCardAction(
    string cardIdToBuy,
    string inputCurrencyId,
    double consumedInputCurrencyAmount,
    EpisodeSavedData episodeSavedData,
    ICurrencyManager currencyManager,
    ITimerService timerService,
    RewardPayoutHandler? purchaseHandler
) : IAction
{
    public string cardId = cardIdToBuy;
    public string inputCurrencyId = inputCurrencyId;
    public long timestamp = timerService.GetUnixTimeStampInMilliseconds();
    public double currencyFinalAmount;
    public double delta;
    public Dictionary<string, CurrencyAnalyticsData> rewards = [];

    private RewardPayoutHandler? purchaseHandler = purchaseHandler;

    public void Do()
    {
        if (!currencyManager.HasCurrencyAmount(inputCurrencyId, consumedInputCurrencyAmount))
            throw new CurrencyException(
                $"The player holds less than {consumedInputCurrencyAmount} of {inputCurrencyId}: nothing is bought."
            );

        episodeSavedData.PurchaseCard(cardId); // refuses a card that isn't on sale, before anything is paid

        RewardResult[] bought = [new(cardId, 1)];
        Payouts.Credit(currencyManager, bought, rewards);
        currencyManager.RemoveCurrencyAmount(inputCurrencyId, consumedInputCurrencyAmount);
        currencyFinalAmount = TrackwellActionUtil.GetCurrencyBalance(currencyManager, inputCurrencyId);
        delta = consumedInputCurrencyAmount;

        var told = purchaseHandler;
        purchaseHandler = null;
        told?.Invoke(bought);
    }
}
