namespace Vantor.ContentTools;

/// <summary>Reads the columns of a row in order and builds the record from them. The first that fails ends the read.</summary>
public abstract class CSVTreeDataProvider<T>(params Column[] columns) : IDataProvider<T, CSVTreeDataBranch, CSVTreeDataBranch>
{
    public IReadOnlyList<Column> columns { get; } = columns;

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
public abstract class CSVTreeStaticDataProvider<T>(params Column[] columns)
    : CSVTreeDataProvider<T>(columns),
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
