namespace Vantor;

/// <summary>The schemes on autopilot have earned an amount that the player waits for.</summary>
public sealed class CashGoalLocalNotification : LocalNotification
{
    public IReadOnlyList<ActiveModifier> temporaryModifiers { get; set; } = [];

    /// <summary>With all temporary modifiers still running.</summary>
    public double cashPerMillisecond { get; set; }

    public double targetCashAmount { get; set; }

    public void Setup(double cashGoal, IReadOnlyList<ActiveModifier> temporaryModifiers, VantorContent content, DateTime now)
    {
        var schemes = Array.FindAll(content.currentEpisode!.businesses, scheme =>
            scheme.businessSavedData is { isUnlocked: true, isPurchased: true, isAutomated: true }
        );
        var cashPerSecond = schemes.Sum(scheme => scheme.payoutCurrencyPerSecond);
        if (cashGoal <= 0 || cashPerSecond <= 0)
            return;

        (this.temporaryModifiers, targetCashAmount, cashPerMillisecond) = (temporaryModifiers, cashGoal, cashPerSecond * 0.001);
        Time = (long)(1000 * WaitForRounds(MillisecondsToReachCashGoal() / 1000.0, schemes, now));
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

    /// <summary>Schemes pay at the end of a round, so the cash may be there up to one round later than their rate promises.</summary>
    private static double WaitForRounds(double promised, IBusiness[] schemes, DateTime now)
    {
        const int Steps = 200;
        var step = schemes.Max(scheme => scheme.speed) / Steps;
        var needed = promised * schemes.Sum(scheme => scheme.payoutCurrencyPerSecond);
        var times = Enumerable.Range(0, Steps).Select(i => Math.Ceiling(promised + i * step));
        return times.FirstOrDefault(time => schemes.Sum(scheme => PaidWithin(time, scheme)) >= needed, promised + Steps * step);

        double PaidWithin(double seconds, IBusiness scheme)
        {
            var begun = Math.Clamp((now - scheme.businessSavedData.startProducingTime).TotalSeconds, 0, scheme.speed);
            return Math.Floor((begun + seconds) / scheme.speed) * scheme.speed * scheme.payoutCurrencyPerSecond;
        }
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
