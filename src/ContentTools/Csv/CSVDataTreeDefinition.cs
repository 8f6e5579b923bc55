using Tessaro.Engine;

namespace Vantor.ContentTools;

/// <summary>Hears about a problem of a row. Listeners can be chained; they are called in the order of joining.</summary>
public delegate void HandleCSVWarning(CSVTreeImportException csvTreeImportException);

/// <summary>
/// Turns one row of a sheet into a tree: the header gives each cell its path, as in "amounts/0". One definition serves one row.
/// </summary>
public sealed class CSVDataTreeDefinition
{
    public CSVDataTreeDefinition()
    {
        data = new CSVTreeDataBranch { path = ["CSV ROOT"] };
        data.Listen(HandleImportWarning);
    }

    public CSVTreeDataBranch data { get; }

    /// <summary>What the first cell of the sheet says.</summary>
    public string dataName { get; private set; } = "";

    public string fileName { get; set; } = "";

    /// <summary>Hears of every problem, and the import goes on with defaults. Without one the first problem is thrown.</summary>
    public HandleCSVWarning? OnCSVWarning { get; set; }

    public void Import(string[] headerRow, string[] dataRow)
    {
        if (dataRow.Length > headerRow.Length)
            HandleImportWarning(
                new CSVTreeImportException(
                    $"CSVData header: defines {headerRow.Length} columns but data has {dataRow.Length} "
                        + "the following data will be lost: "
                        + string.Join(',', dataRow.Skip(headerRow.Length)),
                    LogLevel.Error
                )
            );

        dataName = headerRow[0];
        data.path = [dataName];
        for (var column = 1; column < Math.Min(headerRow.Length, dataRow.Length); column++)
            AddDataColumn(headerRow[column].Split('/'), dataRow[column]);
    }

    /// <summary>Puts a cell at the end of its path. A path that is already there keeps what it holds.</summary>
    public void AddDataColumn(string[] tokens, string value)
    {
        if (tokens.Length == 0)
            throw new CSVTreeImportException(
                $"CSVDataDefinition.AddValue can't create value:{value} with null path ",
                LogLevel.Error
            );

        CSVTreeDataNode current = data;
        for (var depth = 0; depth < tokens.Length; depth++)
        {
            var branch = (ICSVParentObject)current;
            current = branch.HasChild(tokens[depth])
                ? branch.GetChild(tokens[depth])
                : branch.AddChild(NewNode(tokens, depth, value), tokens[depth]);
        }
    }

    public void HandleImportWarning(CSVTreeImportException csvTreeImportException)
    {
        if (OnCSVWarning is null)
            throw csvTreeImportException;
        OnCSVWarning(csvTreeImportException);
    }

    private CSVTreeDataNode NewNode(string[] tokens, int depth, string cell)
    {
        CSVTreeDataNode node =
            depth == tokens.Length - 1 ? new CSVTreeDataLeaf(cell is "" or " " ? null : cell) : new CSVTreeDataBranch();
        node.name = dataName;
        node.path = tokens[..(depth + 1)];
        return node;
    }
}
