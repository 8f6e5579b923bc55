using Tessaro.Core;

namespace Vantor.ContentTools;

/// <summary>All texts of a language by their ids: those of the tables that people edit, and the lines of the story.</summary>
public sealed class TextTable
{
    private readonly Dictionary<string, string> texts = [];

    public IReadOnlyDictionary<string, string> Texts => texts;

    /// <exception cref="ContentFaultException">Some rows are not an id and its text, or have an id that another row has.</exception>
    public void AddTable(string file)
    {
        var faults = new List<ContentFault>();
        var table = CSVReader.OfText(File.ReadAllText(file));
        table.ReadNextRow(); // the columns' names
        table.ReadRemainingRows(row =>
        {
            if (row.Length != 2)
                faults.Add(new ContentFault(file, table.line, $"{row[0]}: a row is an id and its text"));
            else if (!texts.TryAdd(row[0], row[1]))
                faults.Add(new ContentFault(file, table.line, $"{row[0]}: exists twice"));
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
}
