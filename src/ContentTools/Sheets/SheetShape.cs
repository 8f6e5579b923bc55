using System.Globalization;

namespace Vantor.ContentTools;

/// <summary>What the table of columns tells about a sheet beyond the values: which headers fit, which records a row names.</summary>
public static class SheetShape
{
    /// <summary>Whether a header such as "gachaSlots/2/gachaItems/0/weight" leads to a cell that a record reads.</summary>
    public static bool Knows(IReadOnlyList<Column> columns, string header) => Knows(columns, header.Split('/'));

    /// <summary>The ids of other records in a row, each with its path.</summary>
    public static IEnumerable<(string Path, string Id)> References(IReadOnlyList<Column> columns, CSVTreeDataBranch row) =>
        Places(columns, row)
            .Where(place => place.Column.Names is not null && place.Node is CSVTreeDataLeaf { value: not null })
            .Select(place => (Path(place.Node), place.Column.Names + ((CSVTreeDataLeaf)place.Node).value));

    /// <summary>The empty entries before a filled one: whatever is counted by position would move.</summary>
    public static IEnumerable<string> Gaps(IReadOnlyList<Column> columns, CSVTreeDataBranch row)
    {
        var places = Places(columns, row).ToList();
        foreach (
            var list in places
                .Where(place => place.Column is { IsList: true, KeepsGaps: false })
                .GroupBy(place => place.Node.parent)
        )
        {
            var entries = list.Select(place => place.Node).ToList();
            var last = entries.FindLastIndex(entry => !IsEmpty(entry));
            foreach (var gap in entries.Take(Math.Max(0, last)).Where(IsEmpty))
                yield return Path(gap);
        }
    }

    /// <summary>The numbers that are lower than their fields allow. An empty cell counts as 0.</summary>
    public static IEnumerable<string> LowNumbers(IReadOnlyList<Column> columns, CSVTreeDataBranch row) =>
        from place in Places(columns, row)
        where place.Column.AtLeast is not null && !(place.Column.IsList && IsEmpty(place.Node))
        let number = IsEmpty(place.Node) ? 0 : ((CSVTreeDataLeaf)place.Node).AsDouble()
        where number < place.Column.AtLeast
        select $"{Path(place.Node)}: must be "
            + (place.Column.AtLeast is double.Epsilon ? "above 0" : $"at least {place.Column.AtLeast}");

    private static bool Knows(IReadOnlyList<Column> columns, ReadOnlySpan<string> path)
    {
        var name = path[0];
        var column = columns.FirstOrDefault(column => column.Name == name && column.IsInSheet);
        if (column is null)
            return false;

        path = path[1..];
        if (column.IsList)
        {
            if (path.Length == 0 || !int.TryParse(path[0], NumberStyles.None, CultureInfo.InvariantCulture, out _))
                return false;
            path = path[1..];
        }

        var parts = column.Parts();
        return parts.Count == 0 ? path.Length == 0 : path.Length > 0 && Knows(parts, path);
    }

    /// <summary>Every cell and record of the row with its column, from the outside in.</summary>
    private static IEnumerable<(Column Column, CSVTreeDataNode Node)> Places(IReadOnlyList<Column> columns, CSVTreeDataBranch row)
    {
        foreach (var column in columns.Where(column => column.IsInSheet && row.HasChild(column.Name)))
        {
            var child = row.GetChild(column.Name);
            foreach (var node in column.IsList && child is CSVTreeDataBranch list ? Entries(list) : [child])
            {
                yield return (column, node);
                if (node is not CSVTreeDataBranch record || record.IsNull())
                    continue;
                foreach (var place in Places(column.Parts(), record))
                    yield return place;
            }
        }
    }

    private static IEnumerable<CSVTreeDataNode> Entries(CSVTreeDataBranch list) =>
        Enumerable
            .Range(0, list.length)
            .Select(position => position.ToString(CultureInfo.InvariantCulture))
            .Where(list.HasChild)
            .Select(list.GetChild);

    private static bool IsEmpty(CSVTreeDataNode node) => ((ICSVNullableObject)node).IsNull();

    private static string Path(CSVTreeDataNode node) => string.Join('/', node.path);
}
