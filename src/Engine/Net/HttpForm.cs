using System.Globalization;
using System.Text;

namespace Tessaro.Engine;

/// <summary>
/// The body of a form post: URL-encoded text in the order in which fields were added, or, as soon as it holds
/// binary data, a multipart body. Encoded once, so it can be signed before it is sent.
/// </summary>
public sealed class HttpForm
{
    private const string Escaped = "@&;:<>=?\"'/\\!#%+$,{}|^[]`";

    private readonly List<Part> parts = [];
    private readonly string boundary = $"form-{Guid.NewGuid():N}";
    private byte[]? data;

    public string ContentType => IsMultipart ? $"multipart/form-data; boundary=\"{boundary}\"" : "application/x-www-form-urlencoded";

    public byte[] Data => data ??= IsMultipart ? EncodeParts() : Encoding.UTF8.GetBytes(EncodeFields());

    private bool IsMultipart => parts.Exists(part => part.FileName is not null);

    public void AddField(string name, string value) => Add(new Part(name, Encoding.UTF8.GetBytes(value), null, "text/plain; charset=utf-8"));

    public void AddBinary(string name, byte[] bytes, string? fileName = null, string? contentType = null) =>
        Add(new Part(name, bytes, fileName ?? $"{name}.dat", contentType ?? "application/octet-stream"));

    private void Add(Part part)
    {
        parts.Add(part);
        data = null;
    }

    private string EncodeFields() =>
        string.Join('&', parts.Select(part => $"{Escape(Encoding.UTF8.GetBytes(part.Name))}={Escape(part.Bytes)}"));

    private static string Escape(byte[] bytes)
    {
        var text = new StringBuilder(bytes.Length);
        foreach (var value in bytes)
        {
            if (value is <= 0x20 or > 0x7E || Escaped.Contains((char)value)) text.Append(CultureInfo.InvariantCulture, $"%{value:x2}");
            else text.Append((char)value);
        }

        return text.ToString();
    }

    private byte[] EncodeParts()
    {
        using var body = new MemoryStream();
        foreach (var part in parts)
        {
            var file = part.FileName is null ? "" : $"; filename=\"{Quote(part.FileName)}\"";
            Write($"--{boundary}\r\nContent-Disposition: form-data; name=\"{Quote(part.Name)}\"{file}\r\nContent-Type: {OneLine(part.ContentType)}\r\n\r\n");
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
