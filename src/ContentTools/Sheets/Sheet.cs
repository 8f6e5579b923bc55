using Tessaro.Core;

namespace Vantor.ContentTools;

/// <summary>
/// One file of records of a kind: a header, then a record in each row. A row with a fault is left out and named,
/// its neighbours load.
/// </summary>
public sealed class Sheet
{
    private const string Id = "id";

    private readonly string file;
    private readonly IStaticDataProvider<IStaticData> reader;
    private readonly List<SheetRow> rows = [];
    private readonly List<ContentFault> faults = [];
    private readonly List<SheetReference> references = [];
    private readonly List<string> faultyIds = [];

    public Sheet(string file, string text, IStaticDataProvider<IStaticData> reader)
    {
        this.file = file;
        this.reader = reader;

        var table = CSVReader.OfText(text.EndsWith('\n') ? text : text + "\n");
        var header = table.ReadNextRow() ?? [];
        if (header is [var all] && all.Contains(';'))
        {
            Fault(1, "Its cells have semicolons between them. Save the sheet with commas");
            return;
        }

        CheckHeader(header);
        table.ReadRemainingRows(cells =>
        {
            if (Array.Exists(cells, cell => cell.Length > 0))
                Read(table.line, header, cells);
        });
    }

    public IReadOnlyList<SheetRow> Rows => rows;

    public IReadOnlyList<ContentFault> Faults => faults;

    /// <summary>Every record that a sound row names.</summary>
    public IReadOnlyList<SheetReference> References => references;

    /// <summary>The ids of the rows that were left out. A record that names one of them isn't reported as well.</summary>
    public IReadOnlyList<string> FaultyIds => faultyIds;

    private void CheckHeader(string[] header)
    {
        foreach (var column in header.GroupBy(column => column).Where(column => column.Count() > 1))
            Fault(1, $"{column.Key}: two columns have this name");
        foreach (var column in header.Skip(1).Where(column => !SheetShape.Knows(reader.columns, column)))
            Fault(1, $"{column}: no record has such a column");
    }

    private void Read(int line, string[] header, string[] cells)
    {
        var faultsBefore = faults.Count;
        var tree = new CSVDataTreeDefinition { fileName = file };
        tree.OnCSVWarning = warning => Fault(line, warning.Message);
        try
        {
            tree.Import(header, [.. cells.Take(header.Length)]);
            if (cells.Length != header.Length) // most may stand under a wrong column, so what they hold says nothing
                throw new FormatException(
                    $"{cells.Length} cells stand under {header.Length} columns"
                        + (cells.Length > header.Length ? ". A text with a comma needs quotes" : "")
                );

            foreach (var gap in SheetShape.Gaps(reader.columns, tree.data))
                Fault(line, $"{gap}: is empty, but a later entry of the list is not");

            if (Number(tree.data) is { } number && !number.All(char.IsAsciiDigit))
                Fault(line, $"id: {number} is not a number");

            var record = reader.ReadData(tree.data);
            if (faults.Count == faultsBefore)
                Add(line, record, tree.data);
        }
        catch (Exception error)
        {
            Fault(line, error.Message);
        }

        if (faults.Count > faultsBefore && Number(tree.data) is not null)
            faultyIds.Add((string)reader.columns.Single(column => column.Name == Id).Read(tree.data)!);
    }

    private void Add(int line, IStaticData record, CSVTreeDataBranch row)
    {
        rows.Add(new SheetRow(file, line, record));
        references.AddRange(
            SheetShape
                .References(reader.columns, row)
                .Select(reference => new SheetReference(file, line, reference.Path, reference.Id))
        );
    }

    /// <summary>The cell that makes the record's id, if the row has one.</summary>
    private static string? Number(CSVTreeDataBranch row) =>
        row.HasChild(Id) && row.GetChild(Id) is CSVTreeDataLeaf cell ? cell.value : null;

    private void Fault(int line, string text) => faults.Add(new ContentFault(file, line, text));
}

/// <summary>A record with the place that it was read from.</summary>
public sealed record SheetRow(string File, int Line, IStaticData Record);

/// <summary>A cell that names another record.</summary>
public sealed record SheetReference(string File, int Line, string Column, string Id);
