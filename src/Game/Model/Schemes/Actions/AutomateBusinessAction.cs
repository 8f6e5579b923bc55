namespace Vantor;

/// <summary>Pays for a scheme to collect its cycles by itself.</summary>
public struct AutomateBusinessAction(IBusiness business, ICurrencyManager currencyManager, ITimerService timerService) : IAction
{
    public string businessId = business.businessData.id;
    public long timestamp = timerService.GetUnixTimeStampInMilliseconds();
    public double currencyFinalAmount;
    public double delta;

    public void Do()
    {
        var balance = business.businessBalanceData;
        delta = business.costToAutomate;
        currencyManager.RemoveCurrencyAmount(balance.automateCurrencyId, delta);
        currencyFinalAmount = TrackwellActionUtil.GetCurrencyBalance(currencyManager, balance.progressionCurrencyId);

        business.businessSavedData.Automate();
        business.businessState?.Automate();
        business.FireAutomate();
    }
}
