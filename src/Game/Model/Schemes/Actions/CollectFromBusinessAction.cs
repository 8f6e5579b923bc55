/*
 * Credits a scheme's payout for a number of cycles, restarts production in its saved record, then
 * lets its state and listeners react.
 */
namespace Vantor;

/// <summary>Collects so many cycles of a scheme.</summary>
public struct CollectFromBusinessAction(
    IBusiness business,
    int count,
    ICurrencyManager currencyManager,
    IEconomy economy,
    ITimerService timerService
) : IAction
{
    public long timestamp = timerService.GetUnixTimeStampInMilliseconds();

    public readonly void Do()
    {
        currencyManager.AddCurrencyAmount(
            business.businessBalanceData.payoutCurrencyId,
            economy.GetPayout(business, true) * count
        );
        // The new cycle counts from when the action was made, not from when Do runs.
        business.businessSavedData.BeginProduction(UnixTime.ToDateTime(timestamp));
        business.businessState?.Collect();
        business.FireCollect(count);
    }
}
