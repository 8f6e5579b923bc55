using System.Buffers.Binary;
using System.Text;

namespace Vantor;

/// <summary>
/// The bytes of a content file. They come from outside, so every read checks first that what it wants lies within
/// them, and nothing is allocated that the file has no bytes for.
/// </summary>
internal sealed class ContentBytes(byte[] bytes)
{
    private static readonly UTF8Encoding StrictUtf8 = new(encoderShouldEmitUTF8Identifier: false, throwOnInvalidBytes: true);

    // Limits how much is read in all. Without it, a few bytes with many offsets to them could become gigabytes of records.
    private long unread = 2L * bytes.Length;

    // Rows may share their texts, and then each is read once.
    private readonly Dictionary<int, string> texts = [];

    public ContentTable Root => TableAt(0);

    /// <summary>The table that the offset at this position leads to.</summary>
    public ContentTable TableAt(int offsetPosition) => TableOf(Follow(offsetPosition));

    public ContentTable TableOf(int table)
    {
        var layout = Within((long)table - Int(table), 4);
        var layoutSize = UShort(layout);
        var size = UShort(layout + 2);
        Within(layout, layoutSize);
        Within(table, size);
        Spend(4 + size);
        return new(this, table, size, layout, layoutSize);
    }

    /// <summary>The place of a vector's first element.</summary>
    public int Vector(int offsetPosition, int elementSize, out int length)
    {
        var vector = Follow(offsetPosition);
        var count = UInt(vector);
        var size = count * elementSize;
        var elements = Within(vector + 4L, size);
        Spend(4 + size);
        length = (int)count;
        return elements;
    }

    public string Text(int offsetPosition)
    {
        var position = Follow(offsetPosition);
        if (texts.TryGetValue(position, out var known))
            return known;

        var length = UInt(position);
        var start = Within(position + 4L, length);
        Spend(4 + length);
        return texts[position] = Decode(start, (int)length);
    }

    public byte Byte(int position) => bytes[Within(position, 1)];

    public ushort UShort(int position) => BinaryPrimitives.ReadUInt16LittleEndian(bytes.AsSpan(Within(position, 2)));

    public int Int(int position) => BinaryPrimitives.ReadInt32LittleEndian(bytes.AsSpan(Within(position, 4)));

    public long Long(int position) => BinaryPrimitives.ReadInt64LittleEndian(bytes.AsSpan(Within(position, 8)));

    public float Float(int position) => (float)Finite(position, BitConverter.Int32BitsToSingle(Int(position)));

    public double Double(int position) => Finite(position, BitConverter.Int64BitsToDouble(Long(position)));

    // An endless price or payout would spread through every sum that it takes part in.
    private static double Finite(int position, double value) =>
        double.IsFinite(value) ? value : throw new ContentFileException($"The number at byte {position} is damaged");

    private long UInt(int position) => (uint)Int(position);

    private int Follow(int offsetPosition) => Within(offsetPosition + UInt(offsetPosition), 4);

    private string Decode(int start, int length)
    {
        try
        {
            return StrictUtf8.GetString(bytes, start, length);
        }
        catch (DecoderFallbackException)
        {
            throw new ContentFileException($"The text at byte {start} is damaged");
        }
    }

    private int Within(long position, long size) =>
        position >= 0 && position + size <= bytes.Length
            ? (int)position
            : throw new ContentFileException($"It ends at byte {bytes.Length}, but refers to byte {position + size}");

    private void Spend(long size)
    {
        unread -= size;
        if (unread < 0)
            throw new ContentFileException("It refers to the same bytes again and again");
    }
}
