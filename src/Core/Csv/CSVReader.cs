/*
 * Walks once through the text, which is held in memory, and builds one row per call of
 * ReadNextRow. The position and line count carry over between calls, while the row and cell
 * buffers are reused, so each row is returned as a copy.
 */
using System.Text;

namespace Tessaro.Core;

/// <summary>Hands out the rows of a comma-separated table. Quoted cells may hold commas, line feeds and doubled quotes.</summary>
public sealed class CSVReader
{
    private readonly List<string> row = [];
    private readonly StringBuilder cell = new();
    private int next;
    private int nextLine = 1;

    public CSVReader(string path) => contents = ReadFile(path);

    private CSVReader() { }

    /// <summary>The line on which the row that was read last begins.</summary>
    public int line { get; private set; }

    public bool isEOF => next >= contents.Length;

    private string contents { get; init; } = "";

    public static CSVReader OfText(string contents) => new() { contents = contents };

    public void ReadRemainingRows(Action<string[]> onRowRead)
    {
        while (ReadNextRow() is { } cells)
            onRowRead(cells);
    }

    /// <returns>Null at the end.</returns>
    public string[]? ReadNextRow()
    {
        if (isEOF)
            return null;

        row.Clear();
        line = nextLine;
        var quoted = false;
        while (!isEOF)
        {
            var character = contents[next++];
            // Dropped even inside quotes, so both styles of line ending read alike.
            if (character == '\r')
                continue;
            // Counts line feeds in quoted cells too, so that line matches the text's own lines.
            if (character == '\n')
                nextLine++;

            if (character == '"')
            {
                // Inside quotes, a doubled quote stands for one and both are consumed: "a""b"
                // gives a"b.
                if (quoted && !isEOF && contents[next] == '"')
                    cell.Append(contents[next++]);
                else
                    quoted = !quoted;
            }
            else if (quoted || character is not (',' or '\n'))
            {
                cell.Append(character);
            }
            else
            {
                EndCell();
                if (character == '\n' || isEOF)
                    return [.. row];
            }
        }

        // Reached when the text ends without a line feed or inside an open quote.
        EndCell();
        return [.. row];
    }

    private static string ReadFile(string path)
    {
        if (!File.Exists(path))
            throw new FileNotFoundException($"[CSVReader] Path not found: {path}");
        // The comparison is case-sensitive, so .CSV is refused.
        if (Path.GetExtension(path) != ".csv")
            throw new InvalidOperationException($"[CSVReader] Invalid file extension on path: {path}");

        return File.ReadAllText(path);
    }

    private void EndCell()
    {
        row.Add(cell.ToString());
        cell.Clear();
    }
}
