namespace Vantor;

public sealed class MaxAllCardCheatController : CheatController
{
    public override void DoCheat() => Queue(new MaxAllCardsAction(services.currencyManager));
}
