namespace Vantor;

/// <summary>A negative amount takes away, down to nothing.</summary>
public class GetCurrencyCheatAction(
    string currencyId,
    double amount,
    ICurrencyManager currencyManager,
    ITimerService timerService
) : CheatAction(timerService)
{
    public string currencyId = currencyId;
    public double amount = amount;

    public override void Do()
    {
        if (amount >= 0)
            currencyManager.AddCurrencyAmount(currencyId, amount);
        else
            currencyManager.RemoveCurrencyAmount(currencyId, Math.Min(-amount, currencyManager.GetCurrencyAmount(currencyId)));
    }
}
