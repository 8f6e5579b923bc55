namespace Vantor;

/// <summary>The free crate is ready again.</summary>
public sealed class FreeTimerGachaLocalNotification : LocalNotification
{
    /// <param name="now">By the game's clock, in Unix milliseconds.</param>
    public void Setup(VantorContent content, VantorRewardManager rewardManager, long now)
    {
        var crateId = content.vantorContentData.timerGachaId;
        if (!rewardManager.HasReward(crateId) || rewardManager.GetReward(crateId) is not TimerGachaReward crate)
            return;

        Time = content.vantorContentSavedData.timerGachaLastOpenedTime + crate.timerGachaRewardData.durationInMilliseconds - now;
        ValidateAndSchedule();
    }
}
