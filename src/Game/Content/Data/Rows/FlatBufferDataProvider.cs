using Google.FlatBuffers;

namespace Vantor;

/// <summary>Says how records of one kind lie in content files. One list of fields serves reading and writing.</summary>
public class FlatBufferDataProvider<T>
{
    private readonly Func<ContentTable, T> read;
    private readonly Func<FlatBufferBuilder, T, int> write;

    protected FlatBufferDataProvider(Func<Row<T>, T> fields)
        : this(table => fields(new RowReader<T>(table)), (builder, record) => Write(builder, record, fields)) { }

    private FlatBufferDataProvider(Func<ContentTable, T> read, Func<FlatBufferBuilder, T, int> write)
    {
        this.read = read;
        this.write = write;
    }

    /// <summary>The same rows where records of several kinds stand together.</summary>
    public FlatBufferDataProvider<TBase> As<TBase>() =>
        new(table => (TBase)(object)read(table)!, (builder, record) => write(builder, (T)(object)record!));

    internal T ReadData(ContentTable table) => read(table);

    /// <returns>The row's place in the builder.</returns>
    internal int WriteData(FlatBufferBuilder builder, T record) => write(builder, record);

    private static int Write(FlatBufferBuilder builder, T record, Func<Row<T>, T> fields)
    {
        var row = new RowWriter<T>(builder, record);
        _ = fields(row); // naming the fields is all it takes; what comes back is a mere copy
        return row.End();
    }
}

/// <summary>
/// Also serves those who hold a table of the schema, or a builder: <see cref="FlatBufferUtilities"/> and generated providers.
/// </summary>
public abstract class FlatBufferDataProvider<T, TTable>(FlatBufferBuilder? builder, Func<Row<T>, T> fields)
    : FlatBufferDataProvider<T>(fields),
        IDataProvider<T, TTable?, Offset<TTable>>
    where TTable : struct, IFlatbufferObject
{
    public T ReadData(TTable? data) => ReadData(ContentTable.Of(data!.Value));

    public Offset<TTable> WriteData(T data) =>
        new(WriteData(builder ?? throw new InvalidOperationException("Only a provider with a builder can write"), data));
}
