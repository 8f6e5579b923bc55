using System.Text.RegularExpressions;
using Tessaro.Core;
using Tessaro.Engine;

namespace Vantor.ContentTools;

/// <summary>All texts of a language by their ids: those of the tables that people edit, and the lines of the story.</summary>
/// <param name="english">For a translation, which has only texts and values that English has, too.</param>
public sealed partial class TextTable(TextTable? english = null)
{
    private readonly Dictionary<string, string> texts = [];
    private readonly HashSet<string> storyIds = [];

    public IReadOnlyDictionary<string, string> Texts => texts;

    public static IEnumerable<string> FilesIn(string folder) => Directory.GetFiles(folder, "*.csv").Order(StringComparer.Ordinal);

    /// <exception cref="ContentFaultException">
    /// Some rows are not an id and its text, or have an id that another row has. All ids are known afterwards, or each view that
    /// uses one of them would be reported, too.
    /// </exception>
    public void AddTable(string file)
    {
        var faults = new List<ContentFault>();
        var table = CSVReader.OfText(StrayQuotes.Remove(file, File.ReadAllText(file), faults));
        if (table.ReadNextRow() is [not "id", ..])
            faults.Add(new ContentFault(file, 1, "the first row names the columns: id,text"));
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
        {
            foreach (var (position, line) in scene.Lines.Index().Where(one => one.Item.Text.Length > 0))
            {
                var id = scene.FrameId(position) + ".text";
                texts[id] = line.Text;
                storyIds.Add(id);
            }
        }
    }

    private string? ProblemOf(string[] row) =>
        row.Length != 2 ? "a row is an id and its text, with a comma between. A text with commas stands in quotation marks"
        : row[1].Contains('\uFFFD') ? "a letter can't be read. Save the table as UTF-8"
        : StrayBrace().IsMatch(row[1]) ? "braces hold only the number of a value, such as {0}"
        : english?.ProblemOfTranslation(row[0], row[1]);

    private string? ProblemOfTranslation(string id, string text) =>
        !texts.TryGetValue(id, out var original) ? "English has no text with this id." + Problems.Suggest(id, texts.Keys)
        : Value().Matches(text).FirstOrDefault(value => !original.Contains(value.Value)) is { } unknown
            ? $"the English text has no value {unknown}"
        : storyIds.Contains(id) && text.Length > StoryRules.LongestLine ? $"has more than {StoryRules.LongestLine} characters"
        : null;

    [GeneratedRegex(@"\{\d+\}")]
    private static partial Regex Value();

    [GeneratedRegex(@"\{(?!\d+\})|(?<!\{\d+)\}")]
    private static partial Regex StrayBrace();
}
