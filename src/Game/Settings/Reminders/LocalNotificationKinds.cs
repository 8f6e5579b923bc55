namespace Vantor;

/// <summary>The schemes on autopilot have earned an amount that the player waits for.</summary>
public sealed class CashGoalLocalNotification : LocalNotification
{
    public IReadOnlyList<ActiveModifier> temporaryModifiers { get; set; } = [];

    /// <summary>With all temporary modifiers still running.</summary>
    public double cashPerMillisecond { get; set; }

    public double targetCashAmount { get; set; }

    public void Setup(double cashGoal, IReadOnlyList<ActiveModifier> temporaryModifiers, VantorContent content)
    {
        var cashPerSecond = content
            .currentEpisode!.businesses.Where(scheme =>
                scheme.businessSavedData is { isUnlocked: true, isPurchased: true, isAutomated: true }
            )
            .Sum(scheme => scheme.payoutCurrencyPerSecond);
        if (cashGoal <= 0 || cashPerSecond <= 0)
            return;

        (this.temporaryModifiers, targetCashAmount, cashPerMillisecond) = (temporaryModifiers, cashGoal, cashPerSecond * 0.001);
        // Once a modifier has run out, the whole absence is paid without it. So it counts only if it outlasts the wait.
        var plainRate = temporaryModifiers.Aggregate(cashPerMillisecond, (rate, modifier) => rate / modifier.Value);
        if (temporaryModifiers.Any(modifier => modifier.DurationInMilliseconds < cashGoal / plainRate))
            (cashPerMillisecond, this.temporaryModifiers) = (plainRate, []);

        Time = MillisecondsToReachCashGoal();
        ValidateAndSchedule();
    }

    /// <summary>The income drops each time that a modifier runs out.</summary>
    public long MillisecondsToReachCashGoal()
    {
        var (missing, rate, elapsed) = (targetCashAmount, cashPerMillisecond, 0.0);
        foreach (var modifier in temporaryModifiers.OrderBy(modifier => modifier.DurationInMilliseconds))
        {
            var segment = modifier.DurationInMilliseconds - elapsed;
            if (missing / rate < segment)
                break;

            missing -= rate * segment;
            elapsed += segment;
            rate /= modifier.Value;
        }

        return (long)(elapsed + missing / rate);
    }
}

/// <summary>A multiplier of the income, and how long it still runs.</summary>
public readonly record struct ActiveModifier(double Value, long DurationInMilliseconds);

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

/// <summary>The takings are no longer doubled.</summary>
public sealed class VideoAdMultiplierExpiredLocalNotification : LocalNotification
{
    public void Setup(VantorContent content)
    {
        Time = content.vantorContentSavedData.remainingVideoAdMultiplierDuration;
        ValidateAndSchedule();
    }
}
