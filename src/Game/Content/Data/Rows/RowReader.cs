/*
 * Answers a provider's requests with values from one table of a content file. The functions that
 * pick a field out of a record go unused, as there is no record yet. ContentTable finds the slot
 * and ContentBytes checks the bounds and decodes; a slot left out gives zero, an empty text or an
 * empty array.
 */
namespace Vantor;

internal sealed class RowReader<T>(ContentTable table) : Row<T>
{
    /// <summary>
    /// Touched only after the table has found a slot, which it can't do without bytes, so an absent
    /// table never gets here.
    /// </summary>
    private ContentBytes Bytes => table.Bytes!;

    public override bool Bool(int slot, Func<T, bool> of) => table.Has(slot, 1, out var at) && Bytes.Byte(at) != 0;

    /// <summary>
    /// The byte is signed: 0xFF reads as -1, not 255.
    /// </summary>
    public override int Byte(int slot, Func<T, int> of) => table.Has(slot, 1, out var at) ? (sbyte)Bytes.Byte(at) : 0;

    public override int Short(int slot, Func<T, int> of) => table.Has(slot, 2, out var at) ? (short)Bytes.UShort(at) : 0;

    public override int Int(int slot, Func<T, int> of) => Int(slot);

    public override int Int(int slot, Func<T, double> of) => Int(slot);

    public override long Long(int slot, Func<T, long> of) => table.Has(slot, 8, out var at) ? Bytes.Long(at) : 0;

    public override double Double(int slot, Func<T, double> of) => table.Has(slot, 8, out var at) ? Bytes.Double(at) : 0;

    /// <summary>
    /// A missing slot yields the caller's default, which need not be the member numbered 0.
    /// </summary>
    public override TEnum Enum<TEnum, TStored>(int slot, Func<T, TEnum> of, TStored absent) =>
        table.Has(slot, 1, out var at) ? Member<TEnum, TStored>(at) : FlatBufferUtilities.ConvertEnum<TEnum>(absent);

    public override TEnum[] Enums<TEnum, TStored>(int slot, Func<T, TEnum[]> of) => table.Vector(slot, 1, Member<TEnum, TStored>);

    public override string Text(int slot, Func<T, string?> of) => table.Text(slot);

    public override string[] Texts(int slot, Func<T, string[]> of) => table.Vector(slot, 4, at => Bytes.Text(at));

    public override float[] Floats(int slot, Func<T, float[]> of) => table.Vector(slot, 4, at => Bytes.Float(at));

    public override double[] Doubles(int slot, Func<T, double[]> of) => table.Vector(slot, 8, at => Bytes.Double(at));

    /// <summary>
    /// An absent table goes through the same provider, so the result is a record of defaults, not
    /// null.
    /// </summary>
    public override TRow Table<TRow>(int slot, FlatBufferDataProvider<TRow> provider, Func<T, TRow> of) =>
        provider.ReadData(table.Table(slot) ?? ContentTable.Absent);

    /// <summary>
    /// The id in the message comes from slot 0 of the outer row.
    /// </summary>
    public override TRow RequiredTable<TRow>(int slot, FlatBufferDataProvider<TRow> provider, Func<T, TRow> of) =>
        provider.ReadData(
            table.Table(slot) ?? throw new ContentFileException($"{typeof(T).Name} {table.Id} lacks its {typeof(TRow).Name}")
        );

    public override TRow[] Tables<TRow>(int slot, FlatBufferDataProvider<TRow> provider, Func<T, TRow[]> of) =>
        Array.ConvertAll(table.Tables(slot), provider.ReadData);

    /// <summary>
    /// Takes the signed byte as a member of the file's enumeration first, then converts that to the
    /// game's.
    /// </summary>
    private TEnum Member<TEnum, TStored>(int position)
        where TEnum : struct, Enum
        where TStored : struct, Enum =>
        FlatBufferUtilities.ConvertEnum<TEnum>((TStored)System.Enum.ToObject(typeof(TStored), (sbyte)Bytes.Byte(position)));

    private int Int(int slot) => table.Has(slot, 4, out var at) ? Bytes.Int(at) : 0;
}

/// <summary>A row is of a kind that this version of the game doesn't know. It does without the row.</summary>
internal sealed class UnknownRowException(string message) : Exception(message);
