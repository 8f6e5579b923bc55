using System.Buffers;
using System.Text;

namespace Tessaro.Engine;

/// <summary>
/// The body of a form post: URL-encoded text in the order in which fields were added, or, as soon as it holds
/// binary data, a multipart body. Encoded once, so it can be signed before it is sent.
/// </summary>
public sealed class HttpForm
{
    private const string Escaped = "@&;:<>=?\"'/\\!#%+$,{}|^[]`";

    /// <summary>How names and values stand in a form.</summary>
    public static readonly EscapeTable Escapes = new(Escape);

    private readonly List<Part> parts = [];
    private readonly string boundary = $"form-{Guid.NewGuid():N}";
    private byte[]? data;

    public HttpForm() { }

    /// <summary>A complete form without files, encoded already.</summary>
    public HttpForm(byte[] encoded) => data = encoded;

    public string ContentType =>
        IsMultipart ? $"multipart/form-data; boundary=\"{boundary}\"" : "application/x-www-form-urlencoded";

    public byte[] Data => data ??= IsMultipart ? EncodeParts() : EncodeFields();

    private bool IsMultipart => parts.Exists(part => part.FileName is not null);

    /// <summary>What stands for a byte in a form; null where it stands for itself.</summary>
    public static string? Escape(byte value) =>
        value is <= 0x20 or > 0x7E || Escaped.Contains((char)value) ? $"%{value:x2}" : null;

    public void AddField(string name, string value) =>
        Add(new Part(name, Encoding.UTF8.GetBytes(value), null, "text/plain; charset=utf-8"));

    public void AddBinary(string name, byte[] bytes, string? fileName = null, string? contentType = null) =>
        Add(new Part(name, bytes, fileName ?? $"{name}.dat", contentType ?? "application/octet-stream"));

    private void Add(Part part)
    {
        parts.Add(part);
        data = null;
    }

    private byte[] EncodeFields()
    {
        var text = new ArrayBufferWriter<byte>();
        foreach (var part in parts)
        {
            if (text.WrittenCount > 0)
                text.Write("&"u8);
            Escapes.Write(Encoding.UTF8.GetBytes(part.Name), text);
            text.Write("="u8);
            Escapes.Write(part.Bytes, text);
        }

        return text.WrittenSpan.ToArray();
    }

    private byte[] EncodeParts()
    {
        using var body = new MemoryStream();
        foreach (var part in parts)
        {
            var file = part.FileName is null ? "" : $"; filename=\"{Quote(part.FileName)}\"";
            Write(
                $"--{boundary}\r\nContent-Disposition: form-data; name=\"{Quote(part.Name)}\"{file}\r\nContent-Type: {OneLine(part.ContentType)}\r\n\r\n"
            );
            body.Write(part.Bytes);
            Write("\r\n");
        }

        Write($"--{boundary}--\r\n");
        return body.ToArray();

        void Write(string text) => body.Write(Encoding.UTF8.GetBytes(text));
    }

    private static string Quote(string text) => text.Replace("\r", "%0D").Replace("\n", "%0A").Replace("\"", "%22");

    private static string OneLine(string text) => text.Replace("\r", "").Replace("\n", "");

    private sealed record Part(string Name, byte[] Bytes, string? FileName, string ContentType);
}
