namespace Vantor.ContentTools;

/// <summary>
/// One file of records of a kind. A record with a fault is left out and named, its neighbours load.
/// </summary>
public sealed class Sheet
{
    private readonly string file;
    private readonly SheetTable table;
    private readonly IStaticDataProvider<IStaticData> reader;
    private readonly List<SheetRow> rows = [];
    private readonly List<ContentFault> faults = [];
    private readonly List<SheetReference> references = [];
    private readonly List<string> faultyIds = [];

    public Sheet(string file, string text, IStaticDataProvider<IStaticData> reader)
    {
        this.file = file;
        this.reader = reader;

        table = new SheetTable(StrayQuotes.Remove(file, text, faults));
        if (!table.Header.Contains(SheetTable.Id))
        {
            Fault("no column is named id. Is the sheet empty, or saved with semicolons between its cells?");
            return;
        }

        CheckHeader();
        foreach (var record in table.Records)
            Read(record);
    }

    public IReadOnlyList<SheetRow> Rows => rows;

    public IReadOnlyList<ContentFault> Faults => faults;

    /// <summary>Every record that a sound row names.</summary>
    public IReadOnlyList<SheetReference> References => references;

    /// <summary>The ids of the records that were left out. A record that names one of them isn't reported as well.</summary>
    public IReadOnlyList<string> FaultyIds => faultyIds;

    private void CheckHeader()
    {
        foreach (var (column, count) in table.Header.CountBy(column => column))
            if (count > 1)
                Fault($"{Name(column)}: two columns have this name");
        foreach (var column in table.Header.Skip(1).Where(column => !SheetShape.Knows(reader.columns, column)))
            Fault($"{Name(column)}: no record has such a column");
        foreach (var (line, cells, columns) in table.UnevenFields)
            faults.Add(new ContentFault(file, line, Mismatch(cells, columns)));
    }

    private void Read(SheetRecord record)
    {
        var faultsBefore = faults.Count;
        var tree = new CSVDataTreeDefinition { fileName = file };
        tree.OnCSVWarning = warning => Fault(warning.Message, record);
        try
        {
            var (header, cells) = (table.Header, record.Cells);
            tree.Import(header, [.. cells.Take(header.Length)]);
            if (cells.Length != header.Length) // most may stand under a wrong column, so what they hold says nothing
                throw new FormatException(Mismatch(cells.Length, header.Length));

            foreach (var gap in SheetShape.Gaps(reader.columns, tree.data))
                Fault($"{gap}: is empty, but a later entry of the list is not", record);

            if (Number(tree.data) is { } number && !number.All(char.IsAsciiDigit))
                Fault($"id: {number} is not a number", record);

            var data = reader.ReadData(tree.data);
            if (faults.Count == faultsBefore)
                foreach (var fault in SheetShape.LowNumbers(reader.columns, tree.data))
                    Fault(fault, record);
            if (faults.Count == faultsBefore)
                Add(record, data, tree.data);
        }
        catch (Exception error)
        {
            Fault(error.Message, record);
        }

        if (faults.Count > faultsBefore && Number(tree.data) is not null)
            faultyIds.Add((string)reader.columns.Single(column => column.Name == SheetTable.Id).Read(tree.data)!);
    }

    private void Add(SheetRecord record, IStaticData data, CSVTreeDataBranch cells)
    {
        rows.Add(new SheetRow(file, table.Place(SheetTable.Id, record).Line, data));
        foreach (var (path, id) in SheetShape.References(reader.columns, cells))
        {
            var (line, column) = table.Place(path, record);
            references.Add(new SheetReference(file, line, column, id));
        }
    }

    private static string Name(string column) => column.Length > 0 ? column : "A column without a name";

    private static string Mismatch(int cells, int columns) =>
        $"{cells} cells stand under {columns} columns" + (cells > columns ? ". A text with a comma needs quotes" : "");

    /// <summary>The cell that makes the record's id, if it has one.</summary>
    private static string? Number(CSVTreeDataBranch row) =>
        row.HasChild(SheetTable.Id) && row.GetChild(SheetTable.Id) is CSVTreeDataLeaf cell ? cell.value : null;

    private void Fault(string text, SheetRecord? record = null)
    {
        var (line, named) = table.Place(text, record);
        faults.Add(new ContentFault(file, line, named));
    }
}

/// <summary>A record with the place that it was read from.</summary>
public sealed record SheetRow(string File, int Line, IStaticData Record);

/// <summary>A cell that names another record.</summary>
public sealed record SheetReference(string File, int Line, string Column, string Id);
