using Tessaro.Engine;

namespace Tessaro.Core.Tests;

public sealed class TimeFormatterTests : IDisposable
{
    private readonly Stage stage = new(DateTime.UnixEpoch);

    public TimeFormatterTests() => TimeFormatter.Init("d", "h", "m", "s");

    public void Dispose() => stage.Dispose();

    [Theory]
    [InlineData(0, true, "01s")]
    [InlineData(0, false, "00m 01s")]
    [InlineData(5, true, "06s")]
    [InlineData(5, false, "00m 06s")]
    [InlineData(59.4, true, "01m 00s")]
    [InlineData(60, true, "01m 01s")]
    [InlineData(90.2, true, "01m 31s")]
    [InlineData(3600, true, "01h 00m")]
    [InlineData(172_799.5, true, "02d 00h")]
    [InlineData(123 * 86_400, true, "123d 00h")]
    [InlineData(-30, true, "01s")]
    public void Durations_show_their_two_largest_units(double seconds, bool short_, string text) =>
        Assert.Equal(text, TimeFormatter.TimeFormat(TimeSpan.FromSeconds(seconds), short_));

    [Fact]
    public void Numbers_beyond_the_range_show_its_end()
    {
        Assert.Equal("24d 20h", TimeFormatter.TimeFormat(3_000_000_000L, true));
        Assert.Equal("24855d 03h", TimeFormatter.TimeFormat(1e20, true));
        Assert.Equal("24855d 03h", TimeFormatter.TimeFormat(1e20f, true));
        Assert.Equal("01s", TimeFormatter.TimeFormat(double.NaN, true));
        Assert.Equal("10675199d 02h", TimeFormatter.TimeFormat(TimeSpan.MaxValue, true));
    }
}
