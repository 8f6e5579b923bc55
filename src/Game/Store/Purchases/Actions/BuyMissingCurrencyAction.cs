namespace Vantor;

/// <summary>Buys what an upgrade lacks. The caller has checked that the player holds the rounded price.</summary>
public sealed class BuyMissingCurrencyAction(
    List<SerializableCurrencyAmount> currencies,
    string source,
    string subsource,
    string inputCurrencyId,
    IExchangeRateCollection exchangeRateCollection,
    ICurrencyManager currencyManager,
    ITimerService timerService
) : IAction
{
    public string inputCurrencyId = inputCurrencyId;
    public double currencyFinalAmount;
    public double delta;
    public string source = source;
    public string subsource = subsource;
    public long timestamp = timerService.GetUnixTimeStampInMilliseconds();
    public List<SerializableCurrencyAmount> currencies = currencies;

    public void Do()
    {
        var worth = Shortfall.WorthOf(currencies, inputCurrencyId, exchangeRateCollection, currencyManager);
        for (var i = 0; i < currencies.Count; i++)
        {
            var (id, amount) = (currencies[i].currencyId, currencies[i].amount);
            currencyManager.AddCurrencyAmount(id, amount);
            currencies[i] = new(id, amount, TrackwellActionUtil.GetCurrencyBalance(currencyManager, id));
        }

        // The button and the bar show whole numbers, so whole eggs are left: 19.85 would read as 20, and not pay what costs 20.
        var held = currencyManager.GetCurrencyAmount(inputCurrencyId);
        delta = held - Math.Max(0, Whole(held) - Whole(worth));
        currencyManager.RemoveCurrencyAmount(inputCurrencyId, delta);
        currencyFinalAmount = TrackwellActionUtil.GetCurrencyBalance(currencyManager, inputCurrencyId);

        static double Whole(double amount) => Math.Round(amount, MidpointRounding.AwayFromZero);
    }
}
