using System.Net;
using System.Security.Cryptography;
using System.Text;

namespace Vantor.Server;

/// <summary>Reads the form that the game posts, and makes sure that somebody wrote it who knows the secret.</summary>
internal sealed class SignedForm(string secret)
{
    private static readonly byte[] SignatureField = "&signature="u8.ToArray();

    private readonly byte[] secret = Encoding.UTF8.GetBytes(secret);

    /// <exception cref="RefusedException">The signature is wrong or missing, or this is no form.</exception>
    public Dictionary<string, string> Read(byte[] body)
    {
        var end = body.AsSpan().LastIndexOf(SignatureField);
        if (end < 0 || !IsSignature(body.AsSpan(end + SignatureField.Length), body.AsSpan(0, end)))
            throw new RefusedException("INVALID_AUTH", "The call isn't signed");

        var fields = new Dictionary<string, string>();
        foreach (var range in body.AsSpan(0, end).Split((byte)'&')) Add(fields, body.AsSpan(0, end)[range]);
        return fields;
    }

    private static void Add(Dictionary<string, string> fields, ReadOnlySpan<byte> field)
    {
        var separator = field.IndexOf((byte)'=');
        var name = separator < 0 ? "" : Encoding.UTF8.GetString(Unescape(field[..separator]));
        if (name.Length == 0 || !fields.TryAdd(name, Encoding.UTF8.GetString(Unescape(Unescape(field[(separator + 1)..])))))
            throw new RefusedException("MALFORMED_DATA", "The call is no form, or names a field twice");
    }

    private static byte[] Unescape(ReadOnlySpan<byte> text) => WebUtility.UrlDecodeToBytes(text.ToArray(), 0, text.Length);

    private bool IsSignature(ReadOnlySpan<byte> sent, ReadOnlySpan<byte> form)
    {
        using var expected = IncrementalHash.CreateHMAC(HashAlgorithmName.SHA1, secret);
        expected.AppendData(WithUpperCaseEscapes(form));
        expected.AppendData(secret);
        var text = Convert.ToBase64String(expected.GetHashAndReset());
        return CryptographicOperations.FixedTimeEquals(Unescape(sent), Encoding.ASCII.GetBytes(text));
    }

    /// <summary>The game signs its form with the escapes in capitals, and sends them in small letters.</summary>
    private static byte[] WithUpperCaseEscapes(ReadOnlySpan<byte> form)
    {
        var text = form.ToArray();
        for (var i = 0; i + 2 < text.Length; i++)
        {
            if (text[i] != '%' || !char.IsAsciiHexDigit((char)text[i + 1]) || !char.IsAsciiHexDigit((char)text[i + 2])) continue;

            text[i + 1] = (byte)char.ToUpperInvariant((char)text[i + 1]);
            text[i + 2] = (byte)char.ToUpperInvariant((char)text[i + 2]);
            i += 2;
        }

        return text;
    }
}
