using System.Text.RegularExpressions;

namespace Vantor.ContentTools;

/// <summary>
/// Quotation marks in a table that belong to its text and are written as if they went around it. The reader would leave them
/// out, or take the rows behind them for the same cell.
/// </summary>
internal static partial class StrayQuotes
{
    /// <summary>The table without them, so that its other rows can be read.</summary>
    public static string Remove(string file, string table, List<ContentFault> faults)
    {
        while (SoundCells().Match(table).Length is var sound && sound < table.Length)
        {
            faults.Add(
                new ContentFault(
                    file,
                    table.AsSpan(0, sound).Count('\n') + 1,
                    "Quotation marks are written twice, in a text that stands between two more: \"He says \"\"Hi\"\".\""
                )
            );
            var end = table.IndexOf('\n', sound);
            var row = end < 0 ? table[sound..] : table[sound..end];
            table = table[..sound] + row.Replace("\"", "") + table[(sound + row.Length)..];
        }

        return table;
    }

    [GeneratedRegex("""\A(?>(?:[^",\n]*|"(?>(?:[^"]|"")*)"\r?)(?:[,\n]|\z))*""")]
    private static partial Regex SoundCells();
}
