namespace Vantor;

public sealed class UnlockCardsCheatAction(VantorCurrencyManager currencyManager, ITimerService timerService)
    : CheatAction(timerService)
{
    public override void Do()
    {
        foreach (var card in currencyManager.GetAllVantorCurrencies().Where(card => !card.isUnlocked))
            currencyManager.AddCurrencyAmount(card.upgradeableId, 1);
    }
}
