namespace Vantor;

public sealed class GetCardCheatAction(
    string currencyId,
    double amount,
    ICurrencyManager currencyManager,
    ITimerService timerService
) : GetCurrencyCheatAction(currencyId, amount, currencyManager, timerService);
