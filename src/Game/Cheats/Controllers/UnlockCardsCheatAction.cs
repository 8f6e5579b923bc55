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

public sealed class UnlockCardsCheatController : CheatController
{
    public override void DoCheat() => Queue(new UnlockCardsCheatAction(services.currencyManager, services.timerService));
}
