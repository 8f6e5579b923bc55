/*
 * Writes one record as a table, driven by the same list of fields that reads it. Each call takes
 * its value from the record and returns it, so that the provider's lambda can finish. Texts,
 * vectors and inner rows go into the builder at once and leave only their place behind; numbers
 * wait in a list. End must come last, after all fields are named, and turns that list into the
 * table.
 */
using Google.FlatBuffers;

namespace Vantor;

/// <summary>
/// Stores texts and inner rows as they come, since no table may be open meanwhile, and the table itself at the end.
/// </summary>
internal sealed class RowWriter<T>(FlatBufferBuilder builder, T record) : Row<T>
{
    /// <summary>
    /// One entry for each slot asked for, whether a number or the place of something already
    /// written.
    /// </summary>
    private readonly List<Value> values = [];

    /// <returns>The finished row's place in the builder.</returns>
    public int End()
    {
        // The table needs room up to the highest slot, gaps included: slots 0 and 2 to 6 make 7.
        // Max would throw on an empty list, hence the separate 0.
        builder.StartTable(values.Count == 0 ? 0 : values.Max(value => value.Slot) + 1);
        // Going from 8 bytes down to 1 keeps each value aligned without padding between them. The
        // slot settles ties, so the layout doesn't depend on the order of the calls.
        foreach (var value in values.OrderByDescending(value => value.Size).ThenByDescending(value => value.Slot))
            Add(value);
        return builder.EndTable();
    }

    public override bool Bool(int slot, Func<T, bool> of) => Number(slot, 1, of(record) ? 1 : 0) != 0;

    /// <summary>
    /// The file has one signed byte for this, so 200 throws instead of turning into -56.
    /// </summary>
    public override int Byte(int slot, Func<T, int> of) => Number(slot, 1, of(record), sbyte.MinValue, sbyte.MaxValue);

    public override int Short(int slot, Func<T, int> of) => Number(slot, 2, of(record), short.MinValue, short.MaxValue);

    public override int Int(int slot, Func<T, int> of) => (int)Number(slot, 4, of(record));

    /// <summary>
    /// Cuts off the fraction before the range check: -3.7 becomes -3, and 2147483647.9 still fits.
    /// NaN fails both comparisons and throws.
    /// </summary>
    public override int Int(int slot, Func<T, double> of) =>
        Number(slot, 4, Math.Truncate(of(record)), int.MinValue, int.MaxValue);

    public override long Long(int slot, Func<T, long> of) => Number(slot, 8, of(record));

    /// <summary>
    /// Carries the bits in a long, as the list holds whole numbers only.
    /// </summary>
    public override double Double(int slot, Func<T, double> of) =>
        BitConverter.Int64BitsToDouble(Number(slot, 8, BitConverter.DoubleToInt64Bits(of(record))));

    public override TEnum Enum<TEnum, TStored>(int slot, Func<T, TEnum> of, TStored absent)
    {
        var member = of(record);
        // The default goes along so that the builder can leave out a member equal to it; the
        // reader then puts the same default back.
        values.Add(new(slot, 1, Stored<TEnum, TStored>(member), Convert.ToSByte(absent)));
        return member;
    }

    public override TEnum[] Enums<TEnum, TStored>(int slot, Func<T, TEnum[]> of) =>
        Vector(slot, 1, of(record), member => builder.AddSbyte(Stored<TEnum, TStored>(member)));

    public override string Text(int slot, Func<T, string?> of)
    {
        // Null is stored as an empty text, so it comes back as "" and not as null.
        var text = of(record) ?? "";
        Reference(slot, builder.CreateString(text).Value);
        return text;
    }

    public override string[] Texts(int slot, Func<T, string[]> of)
    {
        var texts = of(record);
        References(slot, Array.ConvertAll(texts.GetStringOffsets(builder), text => text.Value));
        return texts;
    }

    public override float[] Floats(int slot, Func<T, float[]> of) => Vector(slot, 4, of(record), builder.AddFloat);

    public override double[] Doubles(int slot, Func<T, double[]> of) => Vector(slot, 8, of(record), builder.AddDouble);

    public override TRow Table<TRow>(int slot, FlatBufferDataProvider<TRow> provider, Func<T, TRow> of)
    {
        var row = of(record);
        // The inner row is finished here with a writer of its own, before the outer table is
        // opened in End.
        Reference(slot, provider.WriteData(builder, row));
        return row;
    }

    /// <summary>
    /// Only reading can find the table missing, so writing treats it like any other.
    /// </summary>
    public override TRow RequiredTable<TRow>(int slot, FlatBufferDataProvider<TRow> provider, Func<T, TRow> of) =>
        Table(slot, provider, of);

    public override TRow[] Tables<TRow>(int slot, FlatBufferDataProvider<TRow> provider, Func<T, TRow[]> of)
    {
        var rows = of(record);
        // Writes all the rows before the vector of their places is begun, because a builder can't
        // nest the two.
        References(slot, Array.ConvertAll(rows, row => provider.WriteData(builder, row)));
        return rows;
    }

    /// <summary>
    /// Throws an overflow when the file's number for the member doesn't fit a signed byte.
    /// </summary>
    private static sbyte Stored<TEnum, TStored>(TEnum member)
        where TEnum : struct, Enum
        where TStored : struct, Enum => Convert.ToSByte(FlatBufferUtilities.ConvertEnum<TStored>(member));

    /// <summary>
    /// A double holds every int exactly, so one check serves whole numbers and truncated ones
    /// alike.
    /// </summary>
    private int Number(int slot, int size, double value, int min, int max) =>
        value >= min && value <= max
            ? (int)Number(slot, size, (long)value)
            : throw new ContentFileException($"{typeof(T).Name}: {value} lies outside {min} to {max}");

    private long Number(int slot, int size, long value)
    {
        values.Add(new(slot, size, value));
        return value;
    }

    /// <summary>
    /// The mark tells a place from an ordinary int, which also takes 4 bytes.
    /// </summary>
    private void Reference(int slot, int place) => values.Add(new(slot, 4, place, IsReference: true));

    private void References(int slot, int[] places) => Vector(slot, 4, places, builder.AddOffset);

    // A builder fills its buffer from the end, so the last element comes first.
    private TElement[] Vector<TElement>(int slot, int size, TElement[] elements, Action<TElement> add)
    {
        builder.StartVector(size, elements.Length, size);
        for (var i = elements.Length - 1; i >= 0; i--)
            add(elements[i]);
        Reference(slot, builder.EndVector().Value);
        return elements;
    }

    private void Add(Value value)
    {
        // References must be tested first, or their size would send them to AddInt. The builder
        // skips a value equal to the default passed with it, so zeros take no room.
        if (value.IsReference)
            builder.AddOffset(value.Slot, (int)value.Bits, 0);
        else if (value.Size == 1)
            builder.AddSbyte(value.Slot, (sbyte)value.Bits, (sbyte)value.Absent);
        else if (value.Size == 2)
            builder.AddShort(value.Slot, (short)value.Bits, 0);
        else if (value.Size == 4)
            builder.AddInt(value.Slot, (int)value.Bits, 0);
        else
            builder.AddLong(value.Slot, value.Bits, 0);
    }

    /// <param name="Absent">The value that the file leaves out.</param>
    private readonly record struct Value(int Slot, int Size, long Bits, int Absent = 0, bool IsReference = false);
}
