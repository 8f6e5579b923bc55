namespace Vantor;

public sealed class BuyCardsCheatController : CheatController
{
    public override void DoCheat() =>
        services.purchaseCardsManager.RefreshCardsCheat(services.timerService.GetUnixTimeStampInMilliseconds());
}
