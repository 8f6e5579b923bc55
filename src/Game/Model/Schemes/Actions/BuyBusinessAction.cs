using Tessaro.Core;

namespace Vantor;

/// <summary>Pays for a scheme, and its first cycle begins with its first customer.</summary>
public struct BuyBusinessAction(IBusiness business, ICurrencyManager currencyManager, ITimerService timerService) : IAction
{
    public string businessId = business.businessData.id;
    public long timestamp = timerService.GetUnixTimeStampInMilliseconds();
    public double currencyFinalAmount;
    public double delta;

    public void Do()
    {
        var balance = business.businessBalanceData;
        delta = business.costToBuy;
        currencyManager.RemoveCurrencyAmount(balance.buyCurrencyId, delta);
        currencyFinalAmount = TrackwellActionUtil.GetCurrencyBalance(currencyManager, balance.progressionCurrencyId);

        var savedData = business.businessSavedData;
        var breakpointProgression = savedData.BuyBusiness(business.breakpointSequence);
        if (!savedData.isUnlocked)
            savedData.Unlock();
        savedData.BeginProduction(UnixTime.ToDateTime(timestamp));
        business.ChangeState(BusinessStateType.Produce);
        business.FireBuyBusiness();
        business.FireIncrementProgression(breakpointProgression, 1);
    }
}
