namespace Vantor;

/// <summary>Raises every scheme card to its last level. It costs nothing, since nobody could pay for that.</summary>
public sealed class MaxAllCardsAction(VantorCurrencyManager currencyManager) : CheatAction(null)
{
    public override void Do()
    {
        foreach (
            var card in currencyManager.GetAllVantorCurrencies().Where(card => card.currencyType == VantorCurrencyType.Scheme)
        )
        {
            if (!card.isUnlocked)
                currencyManager.AddCurrencyAmount(card.upgradeableId, 1);
            while (!card.isMaxLevel)
            {
                var oldLevel = card.upgradeableSavedData.upgradeLevel;
                card.upgradeableSavedData.Upgrade();
                card.FireUpgraded(oldLevel);
            }
        }
    }
}

/// <summary>A change that only a server with the debug setting accepts.</summary>
public abstract class CheatAction(ITimerService? timerService) : IAction
{
    public long timestamp = timerService?.GetUnixTimeStampInMilliseconds() ?? 0;

    public abstract void Do();
}

public sealed class MaxAllCardCheatController : CheatController
{
    public override void DoCheat() => Queue(new MaxAllCardsAction(services.currencyManager));
}
