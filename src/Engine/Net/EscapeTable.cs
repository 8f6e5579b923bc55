using System.Buffers;
using System.Text;

namespace Tessaro.Engine;

/// <summary>Writes texts in which some bytes stand as something else. Forms of a megabyte are common, so long runs are copied.</summary>
public sealed class EscapeTable
{
    private readonly byte[]?[] escapes = new byte[256][];
    private readonly SearchValues<byte> escaped;

    /// <param name="escapeOf">What stands for a byte; null leaves it as it is.</param>
    public EscapeTable(Func<byte, string?> escapeOf)
    {
        for (var value = 0; value < escapes.Length; value++)
            if (escapeOf((byte)value) is { } escape) escapes[value] = Encoding.ASCII.GetBytes(escape);
        escaped = SearchValues.Create([.. Enumerable.Range(0, escapes.Length).Where(value => escapes[value] is not null).Select(value => (byte)value)]);
    }

    public void Write(ReadOnlySpan<byte> text, IBufferWriter<byte> target)
    {
        for (int plain; (plain = text.IndexOfAny(escaped)) >= 0; text = text[(plain + 1)..])
        {
            target.Write(text[..plain]);
            target.Write(escapes[text[plain]]);
        }

        target.Write(text);
    }
}
