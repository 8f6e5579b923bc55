using System.Security.Cryptography;
using System.Text;

namespace Vantor.Server;

/// <summary>Reads the form that the game posts, and checks that its sender knows the secret.</summary>
internal sealed class SignedForm(string secret)
{
    private static readonly byte[] SignatureField = "&signature="u8.ToArray();

    private readonly byte[] secret = Encoding.UTF8.GetBytes(secret);

    /// <exception cref="RefusedException">The signature is wrong or missing, or this is no form.</exception>
    public Dictionary<string, string> Read(byte[] body)
    {
        var end = body.AsSpan().LastIndexOf(SignatureField);
        var form = body.AsSpan(0, Math.Max(0, end)).ToArray().AsSpan(); // the caller may send the body again
        PutEscapesInCapitals(form);
        if (end < 0 || !IsSignature(body.AsSpan(end + SignatureField.Length).ToArray(), form))
            throw new RefusedException("INVALID_AUTH", "The call isn't signed");

        var fields = new Dictionary<string, string>();
        while (form.Length > 0)
        {
            var separator = form.IndexOf((byte)'&');
            Add(fields, separator < 0 ? form : form[..separator]);
            form = separator < 0 ? [] : form[(separator + 1)..];
        }

        return fields;
    }

    private static void Add(Dictionary<string, string> fields, Span<byte> field)
    {
        var separator = field.IndexOf((byte)'=');
        var name = separator < 0 ? "" : Encoding.UTF8.GetString(Unescape(field[..separator]));
        if (name.Length == 0 || !fields.TryAdd(name, Encoding.UTF8.GetString(Unescape(Unescape(field[(separator + 1)..])))))
            throw RefusedException.MalformedData("The call is no form, or names a field twice");
    }

    /// <summary>Writes over the text: states are long, and new arrays for them cost more than the reading.</summary>
    private static Span<byte> Unescape(Span<byte> text)
    {
        var length = 0;
        for (var i = 0; i < text.Length; i++)
        {
            var letter = text[i] == '+' ? (byte)' ' : text[i];
            if (IsEscape(text[i..]))
            {
                Convert.FromHexString(text.Slice(i + 1, 2), new Span<byte>(ref letter), out _, out _);
                i += 2;
            }

            text[length++] = letter;
        }

        return text[..length];
    }

    private static bool IsEscape(ReadOnlySpan<byte> text) =>
        text.Length > 2 && text[0] == '%' && char.IsAsciiHexDigit((char)text[1]) && char.IsAsciiHexDigit((char)text[2]);

    private bool IsSignature(Span<byte> sent, ReadOnlySpan<byte> form)
    {
        using var expected = IncrementalHash.CreateHMAC(HashAlgorithmName.SHA1, secret);
        expected.AppendData(form);
        expected.AppendData(secret);
        var text = Convert.ToBase64String(expected.GetHashAndReset());
        return CryptographicOperations.FixedTimeEquals(Unescape(sent), Encoding.ASCII.GetBytes(text));
    }

    /// <summary>The game signs its form with the escapes in capitals, and sends them in small letters.</summary>
    private static void PutEscapesInCapitals(Span<byte> text)
    {
        for (var i = 0; i < text.Length; i++)
        {
            if (!IsEscape(text[i..]))
                continue;

            text[i + 1] = (byte)char.ToUpperInvariant((char)text[i + 1]);
            text[i + 2] = (byte)char.ToUpperInvariant((char)text[i + 2]);
            i += 2;
        }
    }
}
