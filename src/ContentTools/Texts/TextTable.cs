using System.Text.RegularExpressions;
using Tessaro.Core;

namespace Vantor.ContentTools;

/// <summary>All texts of a language by their ids: those of the tables that people edit, and the lines of the story.</summary>
public sealed partial class TextTable
{
    private readonly Dictionary<string, string> texts = [];

    public IReadOnlyDictionary<string, string> Texts => texts;

    /// <exception cref="ContentFaultException">
    /// Some rows are not an id and its text, or have an id that another row has. All ids are known afterwards, or each view that
    /// uses one of them would be reported, too.
    /// </exception>
    public void AddTable(string file)
    {
        var faults = new List<ContentFault>();
        var table = CSVReader.OfText(StrayQuotes.Remove(file, File.ReadAllText(file), faults));
        table.ReadNextRow(); // the columns' names
        table.ReadRemainingRows(row =>
        {
            if (Array.TrueForAll(row, cell => cell.Length == 0))
                return;

            var problem = texts.TryAdd(row[0], row.ElementAtOrDefault(1) ?? "") ? ProblemOf(row) : "exists twice";
            if (problem is not null)
                faults.Add(new ContentFault(file, table.line, $"{row[0]}: {problem}"));
        });
        ContentFaultException.ThrowIfAny(faults);
    }

    public void AddStory(IEnumerable<StoryScene> scenes)
    {
        foreach (var scene in scenes)
            for (var position = 0; position < scene.Lines.Count; position++)
                if (scene.Lines[position].Text.Length > 0)
                    texts[scene.FrameId(position) + ".text"] = scene.Lines[position].Text;
    }

    private static string? ProblemOf(string[] row) =>
        row.Length != 2 ? "a row is an id and its text, in quotation marks if it has a comma"
        : row[1].Contains('\uFFFD') ? "a letter can't be read. Save the table as UTF-8"
        : StrayBrace().IsMatch(row[1]) ? "braces hold only the number of a value, such as {0}"
        : null;

    [GeneratedRegex(@"\{(?!\d+\})|(?<!\{\d+)\}")]
    private static partial Regex StrayBrace();
}
