using System.Buffers;
using System.Text;

namespace Tessaro.Engine;

/// <summary>Writes texts in which some bytes stand as something else. Forms of a quarter of a megabyte are common.</summary>
public sealed class EscapeTable
{
    private const int Block = 4096;

    private readonly byte[][] texts = new byte[256][];
    private readonly int longest;

    /// <param name="escapeOf">What stands for a byte; null leaves it as it is.</param>
    public EscapeTable(Func<byte, string?> escapeOf)
    {
        for (var value = 0; value < texts.Length; value++)
            texts[value] = escapeOf((byte)value) is { } escape ? Encoding.ASCII.GetBytes(escape) : [(byte)value];
        longest = texts.Max(static text => text.Length);
    }

    public void Write(ReadOnlySpan<byte> text, IBufferWriter<byte> target)
    {
        for (; text.Length > 0; text = text[Math.Min(Block, text.Length)..])
        {
            var block = text[..Math.Min(Block, text.Length)];
            target.Advance(Write(block, target.GetSpan(block.Length * longest)));
        }
    }

    private int Write(ReadOnlySpan<byte> text, Span<byte> target)
    {
        var length = 0;
        foreach (var value in text)
        {
            var written = texts[value];
            if (written.Length == 1)
                target[length++] = written[0];
            else
            {
                written.CopyTo(target[length..]);
                length += written.Length;
            }
        }

        return length;
    }
}
