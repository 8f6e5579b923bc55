/*
 * Checks that the start of an event is described in the player's time zone: 21:00 UTC plus 5.5
 * hours is 2:30 on the next day, and a full hour is told without minutes.
 */
namespace Vantor.Tests;

public sealed class PreShowTimeTests
{
    [Theory]
    [InlineData(0, "Thursday, June 05", "9pm Alley Time")]
    [InlineData(5.5, "Friday, June 06", "2:30am Alley Time")]
    public void The_start_is_told_in_the_players_zone(double hoursAhead, string date, string hour)
    {
        var zone = TimeZoneInfo.CreateCustomTimeZone("alley", TimeSpan.FromHours(hoursAhead), "Alley", "Alley Time");

        Assert.Equal((date, hour), VantorEventPreShowDialog.Describe(new(2025, 6, 5, 21, 0, 0, DateTimeKind.Utc), zone));
    }
}
