namespace Vantor.ContentTools;

/// <summary>Reads a row as a record that has an id, whatever its class.</summary>
public interface IStaticDataProvider<out T>
    where T : IStaticData
{
    /// <summary>The columns of the sheet, in reading order.</summary>
    IReadOnlyList<Column> columns { get; }

    T ReadData(CSVTreeDataBranch data);
}
