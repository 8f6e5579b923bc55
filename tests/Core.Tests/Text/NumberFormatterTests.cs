namespace Tessaro.Core.Tests;

public sealed class NumberFormatterTests
{
    [Theory]
    [InlineData(0, "0")]
    [InlineData(-0.4, "0")]
    [InlineData(0.004, "0")]
    [InlineData(0.4, "0")]
    [InlineData(42.7, "43")]
    [InlineData(999.4, "999")]
    [InlineData(999.5, "1,000")]
    [InlineData(999.994, "1,000")]
    [InlineData(999.995, "1.00 K")]
    [InlineData(1_234, "1.23 K")]
    [InlineData(1_999.96, "2.00 K")]
    [InlineData(12_345.678, "12.34 K")]
    [InlineData(123_456, "123.46 K")]
    [InlineData(999_499, "999.50 K")]
    [InlineData(999_999, "1.00 M")]
    [InlineData(999_999.5, "999.99 K")]
    [InlineData(1_234_567, "1.23 M")]
    [InlineData(1_999_999, "1.99 M")]
    [InlineData(1.5e12, "1.50 T")]
    [InlineData(999_999_999_999_999, "999.99 T")]
    [InlineData(1e15, "1.00 aa")]
    [InlineData(1.234e20, "123.40 ab")]
    [InlineData(1e90, "1.00 az")]
    [InlineData(1e93, "1.00 ba")]
    [InlineData(double.MaxValue, "179.76 dt")]
    [InlineData(-1_234, "-1.23 K")]
    [InlineData(-1_234_567.8, "-1.23 M")]
    public void Amounts_read_as_players_expect(double amount, string text) =>
        Assert.Equal(text, NumberFormatter.FormatDouble(amount));

    [Theory]
    [InlineData(1200, 0, 2, "1.2 K")]
    [InlineData(1200, 2, 2, "1.20 K")]
    [InlineData(123456, 2, 4, "123.456 K")]
    [InlineData(123456, 0, 0, "123 K")]
    public void Decimals_are_what_the_caller_asks_for(double amount, int least, int most, string text) =>
        Assert.Equal(text, NumberFormatter.FormatDouble(amount, least, most));

    [Theory]
    [InlineData(double.NaN)]
    [InlineData(double.PositiveInfinity)]
    public void What_is_no_amount_is_refused(double amount) =>
        Assert.Contains(
            "[NumberFormatter]",
            Assert.Throws<ArgumentException>(() => NumberFormatter.FormatDouble(amount)).Message
        );
}
