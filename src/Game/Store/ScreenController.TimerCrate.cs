namespace Vantor;

/// <summary>The free crate that comes back every few hours.</summary>
public sealed partial class ScreenController
{
    /// <summary>The content's own, or the one that a tutorial hands out in its place.</summary>
    public TimerGachaReward timerGacha { get; private set; } = null!;

    public bool timerGachaEnabled { get; private set; }

    public void SetTimerGachaState(bool isEnabled)
    {
        timerGachaEnabled = isEnabled;
        services.actionManager.QueueAction(
            new EnableTimerGachaAction(isEnabled, services.timerService, content, shouldPreserveIncrementingProductData: false)
        );
    }

    /// <summary>The next free crate is this one. The tutorial shows what comes out of it.</summary>
    public void FtueOverrideTimerGacha(string overrideId)
    {
        timerGacha = FindTimerGacha(overrideId)
            ?? throw new InvalidCastException(
                "FTUE Override Timer Gacha Id is either invalid or does not point to a TimerGachaReward"
            );
        timerGacha.onOpenedGacha += HandleOverriddenTimerGachaOpened;
    }

    private void LoadTimerCrate()
    {
        timerGacha = FindContentTimerGacha();
        timerGachaEnabled = content.vantorContentSavedData.timerGachaEnabled;
    }

    private TimerGachaReward FindContentTimerGacha() =>
        FindTimerGacha(content.vantorContentData.timerGachaId)
        ?? throw new ArgumentException("Timer Gacha referenced in contentData is not a TimerGachaReward");

    private TimerGachaReward? FindTimerGacha(string rewardId) =>
        services.rewardManager.GetAllGachaRewards().GetValueOrDefault(rewardId) as TimerGachaReward;

    private void HandleOverriddenTimerGachaOpened(RewardResult[] results, RewardResult bonus)
    {
        timerGacha.onOpenedGacha -= HandleOverriddenTimerGachaOpened;
        timerGacha = FindContentTimerGacha();
    }
}
