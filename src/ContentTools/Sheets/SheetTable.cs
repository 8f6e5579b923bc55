using Tessaro.Core;

namespace Vantor.ContentTools;

/// <summary>
/// The cells of a sheet, record by record. As a rule each record is a row. A sheet of many fields and few records is easier
/// to read on its side: there each record is a column, and the first column names the fields.
/// </summary>
public sealed class SheetTable
{
    /// <summary>The field that every sheet has.</summary>
    public const string Id = "id";

    private readonly List<(int Line, string[] Cells)> rows = [];
    private readonly bool isOnItsSide;

    public SheetTable(string text)
    {
        var reader = CSVReader.OfText(text.EndsWith('\n') ? text : text + "\n");
        reader.ReadRemainingRows(cells =>
        {
            if (rows.Count == 0 || HasText(cells))
                rows.Add((reader.line, cells));
        });
        CutEmptyColumns();

        var top = rows.Select(row => row.Cells).FirstOrDefault([]);
        isOnItsSide = !top.Contains(Id) && rows.Exists(row => row.Cells is [Id, ..]);
        Header = isOnItsSide ? Column(0) : top;
        Records = isOnItsSide
            ? [.. Enumerable.Range(1, top.Length - 1).Select(Column).Where(HasText).Select(cells => new SheetRecord(cells, 0))]
            : [.. rows.Skip(1).Select(row => new SheetRecord(row.Cells, row.Line))];
    }

    /// <summary>The sheet's name, then the fields.</summary>
    public string[] Header { get; }

    public IReadOnlyList<SheetRecord> Records { get; }

    /// <summary>The fields of a sheet on its side whose values don't fit its columns.</summary>
    public IEnumerable<(int Line, int Cells, int Columns)> UnevenFields =>
        isOnItsSide
            ? rows.Select(row => (row.Line, Cells: row.Cells.Length, Columns: rows[0].Cells.Length))
                .Where(row => row.Cells != row.Columns)
            : [];

    /// <summary>Where a fault of the header or of a record stands, and what to say there. The text has to name the field.</summary>
    public (int Line, string Text) Place(string text, SheetRecord? record = null)
    {
        if (!isOnItsSide)
            return (record?.Line ?? 1, text);

        var field = rows.Skip(1).Where(row => row.Cells[0] == Id || (row.Cells[0].Length > 0 && text.Contains(row.Cells[0])));
        return (field.MaxBy(row => row.Cells[0].Length).Line, record is null ? text : $"{record.Cells[0]}: {text}");
    }

    /// <summary>Office programs leave some behind the last one, as they leave empty rows.</summary>
    private void CutEmptyColumns()
    {
        var width = rows.Select(row => Array.FindLastIndex(row.Cells, cell => cell.Length > 0) + 1).DefaultIfEmpty().Max();
        for (var i = 0; i < rows.Count; i++)
            rows[i] = (rows[i].Line, [.. rows[i].Cells.Take(width)]);
    }

    private static bool HasText(string[] cells) => Array.Exists(cells, cell => cell.Length > 0);

    private string[] Column(int column) => [.. rows.Select(row => row.Cells.ElementAtOrDefault(column) ?? "")];
}

/// <summary>The cells of a record below or beside those of the header; the first is a note.</summary>
public sealed record SheetRecord(string[] Cells, int Line);
