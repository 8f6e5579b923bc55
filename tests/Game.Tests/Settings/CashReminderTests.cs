namespace Vantor.Tests;

public class CashReminderTests
{
    [Theory]
    [InlineData(1000, 1700)] // 300 at the full rate, then 700 at half of it
    [InlineData(200, 200)] // reached while the bonus still runs
    public void The_income_drops_when_the_bonus_runs_out(double goal, long milliseconds)
    {
        var reminder = new CashGoalLocalNotification
        {
            targetCashAmount = goal,
            cashPerMillisecond = 1,
            temporaryModifiers = [new ActiveModifier(2, 300)],
        };

        Assert.Equal(milliseconds, reminder.MillisecondsToReachCashGoal());
    }
}
