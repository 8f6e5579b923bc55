using System.Buffers;
using System.Security.Cryptography;
using System.Text;
using Tessaro.Engine;

namespace Vantor;

/// <summary>
/// Writes fields as the game server takes them: each value escaped twice, in order of their names, and signed together. The
/// player's state goes this way every few seconds, so the buffers are kept.
/// </summary>
public sealed class RequestSigner(string secret)
{
    private static readonly EscapeTable Twice = new(static value =>
        EscapeForPHP(value) is { } once
            ? string.Concat(once.Select(static letter => HttpForm.Escape((byte)letter) ?? letter.ToString()))
            : null
    );

    private readonly byte[] secret = Encoding.UTF8.GetBytes(secret);
    private readonly ArrayBufferWriter<byte> form = new();
    private readonly ArrayBufferWriter<byte> text = new();

    public HttpForm SignRequest(IReadOnlyDictionary<string, string> fields)
    {
        form.ResetWrittenCount();
        foreach (var (name, value) in fields.OrderBy(static field => field.Key, StringComparer.Ordinal))
            Write(name, value, Twice);
        Write("signature", Sign(), HttpForm.Escapes);
        return new HttpForm(form.WrittenSpan.ToArray());
    }

    private static string? EscapeForPHP(byte value) =>
        (char)value switch
        {
            ' ' => "+",
            '~' => "%7E",
            '*' => "%2A",
            '(' => "%28",
            ')' => "%29",
            _ => HttpForm.Escape(value),
        };

    private void Write(string name, string value, EscapeTable escapes)
    {
        if (form.WrittenCount > 0)
            form.Write("&"u8);
        form.Write(Encoding.UTF8.GetBytes(name));
        form.Write("="u8);
        text.ResetWrittenCount();
        Encoding.UTF8.GetBytes(value, text);
        escapes.Write(text.WrittenSpan, form);
    }

    /// <summary>
    /// The server writes escapes in capitals before it checks the signature. In a value that was escaped twice only one of them
    /// has a letter: the "%2b" that a space has become.
    /// </summary>
    private string Sign()
    {
        using var signature = IncrementalHash.CreateHMAC(HashAlgorithmName.SHA1, secret);
        var rest = form.WrittenSpan;
        for (int space; (space = rest.IndexOf("%2b"u8)) >= 0; rest = rest[(space + 3)..])
        {
            signature.AppendData(rest[..space]);
            signature.AppendData("%2B"u8);
        }

        signature.AppendData(rest);
        signature.AppendData(secret);
        return Convert.ToBase64String(signature.GetHashAndReset());
    }
}
