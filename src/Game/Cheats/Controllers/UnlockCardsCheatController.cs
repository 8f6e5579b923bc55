namespace Vantor;

public sealed class UnlockCardsCheatController : CheatController
{
    public override void DoCheat() => Queue(new UnlockCardsCheatAction(services.currencyManager, services.timerService));
}
