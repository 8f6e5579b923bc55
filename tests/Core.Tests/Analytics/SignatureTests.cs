using Tessaro.Services.Trackwell;

namespace Tessaro.Core.Tests;

public sealed class SignatureTests
{
    [Theory]
    [InlineData("a b~*()", "a+b%7E%2A%28%29")]
    [InlineData("x=/é+-._", "x%3D%2F%C3%A9%2B-._")]
    public void Values_are_escaped_as_the_service_does_it(string text, string escaped) =>
        Assert.Equal(escaped, QueryWriter.EncodeForPHP(text));

    [Fact]
    public void A_table_is_written_in_the_order_of_its_keys_with_inner_ones_as_json()
    {
        var table = new Dictionary<string, object>
        {
            ["b"] = "x y",
            ["a"] = true,
            ["C"] = 5,
            ["d"] = 1.5,
            ["e"] = new Dictionary<string, object> { ["f"] = 1 },
        };
        Assert.Equal("C=5&a=1&b=x+y&d=1.5&e=%7B%22f%22%3A1%7D", QueryWriter.WriteData(table));
    }

    /// <summary>Reckoned with another program: HMAC-SHA1 with the key "key" over "a=1&amp;b=x+ykey" and over "key".</summary>
    [Theory]
    [InlineData(true, "uLON5b5Lxd8K0MmAJVlkUzufTm0=")]
    [InlineData(false, "bWhBLBhc4EwMFeYjgDk5+JXoBYA=")]
    public void The_signature_is_the_one_that_the_service_reckons(bool filled, string signature)
    {
        var table = filled ? new Dictionary<string, object> { ["b"] = "x y", ["a"] = 1 } : [];
        Assert.Equal(signature, HMACAuthenticator.CreateSignature(table, "key"));
    }
}
