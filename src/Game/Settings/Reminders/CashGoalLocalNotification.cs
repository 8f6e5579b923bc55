/*
 * Predicts when the automated businesses will have earned a missing amount, and schedules a
 * reminder for then. Setup stores the goal, the modifiers and the summed income, from which
 * MillisecondsToReachCashGoal works out the delay, so the three properties must be set before it
 * is called.
 */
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
            .currentEpisode!.businesses.Where(scheme => scheme.businessSavedData is { isUnlocked: true, isPurchased: true, isAutomated: true })
            .Sum(scheme => scheme.payoutCurrencyPerSecond);
        // A goal already reached or an income of zero gives no reminder, which also keeps a zero
        // rate out of the later division.
        if (cashGoal <= 0 || cashPerSecond <= 0)
            return;

        (this.temporaryModifiers, targetCashAmount, cashPerMillisecond) = (temporaryModifiers, cashGoal, cashPerSecond * 0.001);
        Time = MillisecondsToReachCashGoal();
        ValidateAndSchedule();
    }

    /// <summary>The income drops each time that a modifier runs out.</summary>
    public long MillisecondsToReachCashGoal()
    {
        var (missing, rate, elapsed) = (targetCashAmount, cashPerMillisecond, 0.0);
        // Shortest first, so that no segment is negative. Example: 1000 missing at 2 per
        // millisecond, with a doubling for 300 ms. These bring 600, the other 400 come at 1 per
        // millisecond, and the result is 700.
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
