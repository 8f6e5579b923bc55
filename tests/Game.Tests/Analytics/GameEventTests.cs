/*
 * Checks the data that analytics events send, and that reports about malformed replies hide
 * secrets. DataOf gives an event its user data and returns its fields.
 */
using Tessaro.Services.Trackwell;

namespace Vantor.Tests;

public sealed class GameEventTests
{
    /// <summary>
    /// The exponent goes in steps of three: 1,234,567 is 1.235 × 10^6. Negative amounts keep
    /// exponent 0, and infinity is told as the largest double, 179.769 × 10^306.
    /// </summary>
    [Theory]
    [InlineData(999, "999.000", 0)]
    [InlineData(1000, "1.000", 3)]
    [InlineData(1_234_567, "1.235", 6)]
    [InlineData(-5000, "-5000.000", 0)]
    [InlineData(double.PositiveInfinity, "179.769", 306)]
    public void Cash_is_told_as_base_and_exponent(double amount, string amountBase, int exponent)
    {
        var data = DataOf(new VantorCashInEvent(amount, "WelcomeBack", null, null, null, 0));

        Assert.Equal((amountBase, exponent), ((string)data["amountBase"], (int)data["amountExp"]));
    }

    [Fact]
    public void The_source_of_a_ui_event_is_cut_and_its_name_is_not()
    {
        var data = DataOf(new UIEvent(new string('n', 70), new string('s', 70), null));

        Assert.Equal((70, 64, ""), (((string)data["name"]).Length, ((string)data["source"]).Length, (string)data["subsource"]));
    }

    /// <summary>
    /// An escaped quote must not end the secret early, or its rest would be reported. A number is
    /// replaced by an empty string too.
    /// </summary>
    [Theory]
    [InlineData("""{"seedToken": "top\"secret","a":1}""", """{"seedToken": "","a":1}""")]
    [InlineData("""{"user":{"sessionKey":12345},"a":1}""", """{"user":{"sessionKey":""},"a":1}""")]
    public void A_malformed_reply_is_reported_without_its_secrets(string reply, string reported) =>
        Assert.Equal(reported, BatchReports.WithoutSecrets(reply));

    private static Dictionary<string, object> DataOf(TrackwellEvent sent)
    {
        // Has to come before GetEventData, which takes the user's part from it.
        sent.userData = new Somebody();
        return sent.GetEventData();
    }

    private sealed class Somebody : ITrackwellUserData
    {
        public Dictionary<string, object> GetUserStats() => new() { ["id"] = 1, ["level"] = 1 };
    }
}
