namespace Vantor.ContentTools;

/// <summary>
/// Reads the columns of a row in order and builds the record from them. The first that fails ends the read. The marks on the
/// record's fields name the columns.
/// </summary>
/// <param name="special">Columns that a mark can't describe. They take the place of the mark on the same field.</param>
public abstract class CSVTreeDataProvider<T>(params Column[] special) : IDataProvider<T, CSVTreeDataBranch, CSVTreeDataBranch>
{
    private static readonly Column[] Marked = [.. MarkedColumns.Of(typeof(T))];

    public IReadOnlyList<Column> columns { get; } =
    [.. special, .. Marked.ExceptBy(special.Select(column => column.Field), column => column.Field)];

    public virtual T ReadData(CSVTreeDataBranch data)
    {
        var values = new object?[columns.Count];
        for (var i = 0; i < values.Length; i++)
            values[i] = columns[i].Read(data);

        return RecordMaker<T>.For(columns).Make(values);
    }

    public CSVTreeDataBranch WriteData(T data) => throw new NotImplementedException("Sheets are only read.");
}

/// <summary>The reader of a record that has an id.</summary>
public abstract class CSVTreeStaticDataProvider<T>(params Column[] special)
    : CSVTreeDataProvider<T>(special),
        IStaticDataProvider<IStaticData>
    where T : IStaticData
{
    IStaticData IStaticDataProvider<IStaticData>.ReadData(CSVTreeDataBranch data) => ReadData(data);
}

/// <summary>Reads a row as a record that has an id, whatever its class.</summary>
public interface IStaticDataProvider<out T>
    where T : IStaticData
{
    /// <summary>The columns of the sheet, in reading order.</summary>
    IReadOnlyList<Column> columns { get; }

    T ReadData(CSVTreeDataBranch data);
}
