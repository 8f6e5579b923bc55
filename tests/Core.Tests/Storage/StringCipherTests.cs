using System.Security.Cryptography;

namespace Tessaro.Core.Tests;

public sealed class StringCipherTests
{
    [Theory]
    [InlineData("", 128)]
    [InlineData("ünïcödé", 128)]
    [InlineData("exactly thirty-two bytes of text", 172)]
    public void A_text_comes_back_and_looks_different_each_time(string text, int length)
    {
        var enciphered = StringCipher.Encrypt(text, "phrase");
        Assert.Equal(length, enciphered.Length);
        Assert.NotEqual(enciphered, StringCipher.Encrypt(text, "phrase"));
        Assert.Equal(text, StringCipher.Decrypt(enciphered, "phrase"));
    }

    [Fact]
    public void A_wrong_phrase_and_a_damaged_text_are_refused()
    {
        var bytes = Convert.FromBase64String(StringCipher.Encrypt("secret", "phrase"));
        foreach (var cut in new[] { 40, 64, 95 })
            Assert.Throws<CryptographicException>(() => StringCipher.Decrypt(Convert.ToBase64String(bytes[..cut]), "phrase"));

        Assert.Throws<FormatException>(() => StringCipher.Decrypt("no base64!", "phrase"));
        var wrong = Enumerable
            .Range(0, 20)
            .Count(number => Fails(() => StringCipher.Decrypt(Convert.ToBase64String(bytes), $"phrase{number}")));
        Assert.True(wrong >= 18, $"{wrong} of 20 wrong phrases were refused."); // the padding can fit by chance
    }

    private static bool Fails(Action act) => Record.Exception(act) is CryptographicException;
}
