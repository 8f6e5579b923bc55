using Tessaro.Engine;

namespace Vantor.ContentTools;

/// <summary>One line of the sheet that translators work in: a note, the text's id, and the text in every language.</summary>
public sealed class PlotpointLocEntry
{
    public const int LOC_ID_CELL = 1;
    public const int LOC_FIRST_TEXT_CELL = 2;
    public const int LOC_NUM_CELLS = 12;

    private const int LanguageCount = LOC_NUM_CELLS - LOC_FIRST_TEXT_CELL;

    public PlotpointLocEntry(string id, string englishText, string censoredEnglishText)
    {
        locId = id;
        texts = new string[LanguageCount];
        Array.Fill(texts, "");
        texts[0] = englishText;
        texts[1] = censoredEnglishText;
    }

    public PlotpointLocEntry(string csvLine)
    {
        var cells = SplitLine(csvLine);
        if (csvLine.Length == 0 || cells.Contains("\""))
        {
            Log.Warning($"{csvLine}\nERROR: CSV line is empty or has a quote without its partner. It will be left out.");
            isInvalid = true;
            return;
        }

        if (cells.Count > LOC_NUM_CELLS)
        {
            Log.Warning(
                $"{csvLine}\nERROR: CSV line has {cells.Count} cells when {LOC_NUM_CELLS} were expected. "
                    + "This must be fixed manually in the CSV file."
            );
            isInvalid = true;
            return;
        }

        if (cells.Count < LOC_NUM_CELLS)
        {
            Log.Warning(
                $"{csvLine}\nCSV line has {cells.Count} cells when {LOC_NUM_CELLS} were expected. "
                    + "The system will attempt to fix this automatically by adding additional cells, "
                    + "but this is not guaranteed to provide the correct result."
            );
            cells.AddRange(Enumerable.Repeat("", LOC_NUM_CELLS - cells.Count));
        }

        context = cells[0];
        locId = cells[LOC_ID_CELL];
        texts = [.. cells.Skip(LOC_FIRST_TEXT_CELL).Select(ToDisplay)];
        isEmpty = texts.All(string.IsNullOrEmpty);
        if (isEmpty)
            Log.Info($"{csvLine}\nCSV line has only empty or MISSING entries. This line will be removed.");
    }

    /// <summary>A free note for translators.</summary>
    public string? context { get; }

    public string? locId { get; private set; }

    /// <summary>English, its censored form, then the further languages in the sheet's order; null for an invalid line.</summary>
    public string[]? texts { get; }

    /// <summary>The line has too many cells, so nobody can tell which text is which.</summary>
    public bool isInvalid { get; }

    public bool isEmpty { get; }

    public bool IsExportable => !isEmpty && !isInvalid;

    public void UpdateId(string newId) => locId = newId;

    public void UpdateText(int languageIndex, string text) => Texts[languageIndex] = PlainSymbols(text.TrimEnd());

    public string GetText(int languageIndex) => Texts[languageIndex];

    public string GetCSVString() => $"{context},{locId}{string.Concat(Enumerable.Range(0, LanguageCount).Select(Quoted))}";

    public void UpdateLibraryEntry() { }

    public ISavedData CreateSavedData() => throw new NotImplementedException("A line of the text sheet has no saved state.");

    private string[] Texts => texts ?? throw new InvalidOperationException("The line has too many cells and keeps no texts.");

    private string Quoted(int language) =>
        texts is null ? "," : $",\"{texts[language].TrimEnd().Replace("\n", "\\n").Replace("\"", "\"\"")}\"";

    /// <summary>A comma splits unless it stands between quotes; the quotes stay in the cell.</summary>
    private static List<string> SplitLine(string line)
    {
        var cells = new List<string>();
        var start = 0;
        var quotes = 0;
        for (var position = 0; position < line.Length; position++)
        {
            if (line[position] == '"')
                quotes++;
            if (line[position] != ',' || quotes % 2 != 0)
                continue;

            cells.Add(line[start..position]);
            start = position + 1;
            quotes = 0;
        }

        cells.Add(line[start..]);
        return cells;
    }

    private static string ToDisplay(string cell)
    {
        var isQuoted = cell.Length > 1 && cell[0] == '"' && cell[^1] == '"';
        var text = isQuoted ? cell[1..^1] : cell;
        return PlainSymbols(text.Replace("\"\"", "\"").Replace("\\n", "\n").TrimEnd());
    }

    private static string PlainSymbols(string text) =>
        text.Replace("…", "...").Replace('‘', '\'').Replace('’', '\'').Replace('“', '"').Replace('”', '"');
}
