using System.Text;

namespace Vantor.ContentTools;

/// <summary>
/// Splits the text of a sheet into rows and cells. A cell between quotes may hold commas, line breaks and doubled quotes.
/// </summary>
public static class CsvText
{
    /// <summary>Each row with the line on which it begins; empty lines are left out.</summary>
    public static IEnumerable<(int Line, string[] Cells)> Rows(string text)
    {
        var cells = new List<string>();
        var cell = new StringBuilder();
        var isQuoted = false;
        var line = 1;
        var start = 1;
        for (var i = 0; i < text.Length; i++)
        {
            var character = text[i];
            if (character == '\n') line++;

            if (character == '"')
            {
                // Inside quotes a doubled one stands for itself: leaving and entering again adds it.
                if (!isQuoted && i > 0 && text[i - 1] == '"') cell.Append('"');
                isQuoted = !isQuoted;
            }
            else if (isQuoted || character is not (',' or '\n' or '\r'))
            {
                cell.Append(character);
            }
            else if (character != '\r')
            {
                cells.Add(cell.ToString());
                cell.Clear();
                if (character == ',') continue;

                if (cells.Count > 1 || cells[0].Length > 0) yield return (start, [.. cells]);
                cells.Clear();
                start = line;
            }
        }

        if (isQuoted) throw new FormatException($"The quote that opens in the row of line {start} never closes.");
        if (cells.Count == 0 && cell.Length == 0) yield break;

        cells.Add(cell.ToString());
        yield return (start, [.. cells]);
    }
}
