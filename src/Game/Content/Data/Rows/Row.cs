namespace Vantor;

/// <summary>
/// A row of a content file that is being read or written. A <see cref="FlatBufferDataProvider{T}"/> asks for each value with its
/// slot in the file's table and its place in the record. Reading answers with the file's value; writing stores the
/// record's. An absent value reads as zero or empty.
/// </summary>
public abstract class Row<T>
{
    public abstract bool Bool(int slot, Func<T, bool> of);

    public abstract int Byte(int slot, Func<T, int> of);

    public abstract int Short(int slot, Func<T, int> of);

    public abstract int Int(int slot, Func<T, int> of);

    /// <summary>A whole number that the record keeps as a real one: the fraction is cut off.</summary>
    public abstract int Int(int slot, Func<T, double> of);

    public abstract long Long(int slot, Func<T, long> of);

    public abstract double Double(int slot, Func<T, double> of);

    /// <summary>The file has its own numbers for the members; only their names carry over.</summary>
    /// <param name="absent">What the file's reader takes an absent value for.</param>
    public abstract TEnum Enum<TEnum, TStored>(int slot, Func<T, TEnum> of, TStored absent)
        where TEnum : struct, Enum
        where TStored : struct, Enum;

    public abstract TEnum[] Enums<TEnum, TStored>(int slot, Func<T, TEnum[]> of)
        where TEnum : struct, Enum
        where TStored : struct, Enum;

    public abstract string Text(int slot, Func<T, string?> of);

    public abstract string[] Texts(int slot, Func<T, string[]> of);

    public abstract float[] Floats(int slot, Func<T, float[]> of);

    public abstract double[] Doubles(int slot, Func<T, double[]> of);

    /// <summary>A row inside this one. Where it is absent, all its values are.</summary>
    public abstract TRow Table<TRow>(int slot, FlatBufferDataProvider<TRow> provider, Func<T, TRow> of);

    /// <summary>A row inside this one, without which the file is of no use.</summary>
    public abstract TRow RequiredTable<TRow>(int slot, FlatBufferDataProvider<TRow> provider, Func<T, TRow> of);

    public abstract TRow[] Tables<TRow>(int slot, FlatBufferDataProvider<TRow> provider, Func<T, TRow[]> of);
}
