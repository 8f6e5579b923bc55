namespace Vantor.Tests;

public sealed class BuildInfoTests
{
    [Theory]
    [InlineData("1.10", "1.9", 1)]
    [InlineData("1.2", "1.2.1", -1)]
    [InlineData("1.2", "x", 0)]
    [InlineData(null, "1.2", 0)]
    public void Versions_are_compared_number_by_number(string? a, string b, int sign) =>
        Assert.Equal(sign, Math.Sign(VersionUtility.VersionStringCompare(a, b)));
}
