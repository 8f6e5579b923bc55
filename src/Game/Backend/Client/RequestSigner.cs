using System.Buffers;
using System.Security.Cryptography;
using System.Text;
using Tessaro.Engine;

namespace Vantor;

/// <summary>Fields as the game server takes them: each value escaped twice, in order of their names, and signed together.</summary>
public static class RequestSigner
{
    private static readonly EscapeTable Values = new(value => (char)value switch
    {
        ' ' => "+",
        '~' => "%7E",
        '*' => "%2A",
        '(' => "%28",
        ')' => "%29",
        _ => HttpForm.Escape(value),
    });

    public static HttpForm SignRequest(IReadOnlyDictionary<string, string> fields, string secret)
    {
        var form = new HttpForm();
        foreach (var (name, value) in fields.OrderBy(field => field.Key, StringComparer.Ordinal)) form.AddField(name, EncodeForPHP(value));
        form.AddField("signature", Sign(form.Data, Encoding.UTF8.GetBytes(secret)));
        return form;
    }

    private static byte[] EncodeForPHP(string value)
    {
        var text = new ArrayBufferWriter<byte>(value.Length + 64);
        Values.Write(Encoding.UTF8.GetBytes(value), text);
        return text.WrittenSpan.ToArray();
    }

    private static string Sign(byte[] form, byte[] secret)
    {
        using var signature = IncrementalHash.CreateHMAC(HashAlgorithmName.SHA1, secret);
        signature.AppendData(WithUppercaseHexCodes(form));
        signature.AppendData(secret);
        return Convert.ToBase64String(signature.GetHashAndReset());
    }

    /// <summary>The server signs with escapes in capitals, however they were sent.</summary>
    private static byte[] WithUppercaseHexCodes(byte[] form)
    {
        var text = (byte[])form.Clone();
        for (var i = 0; text.AsSpan(i).IndexOf((byte)'%') is >= 0 and var next; i += next + 3)
        {
            text[i + next + 1] = ToUpper(text[i + next + 1]);
            text[i + next + 2] = ToUpper(text[i + next + 2]);
        }

        return text;
    }

    private static byte ToUpper(byte letter) => letter is >= (byte)'a' and <= (byte)'f' ? (byte)(letter - 0x20) : letter;
}
