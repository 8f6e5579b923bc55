using System.Globalization;
using System.Text.RegularExpressions;

namespace Vantor.ContentTools;

/// <summary>
/// Reads the story as people write it: a heading for each scene and a table row for each picture. The rest is for people;
/// but a heading or row that can't be understood is a fault, so that no line gets lost.
/// </summary>
public sealed partial class StoryFile
{
    private static readonly string[] Places = ["left", "centre", "right"];
    private static readonly string[] TableHeads = ["#", "step", "---"];

    /// <summary>Steps whose line stands in the dialog that they open.</summary>
    private static readonly string[] DialogSteps = ["FtueDialogHintAction", "FtueOpenDumpsterFireDialogAction"];

    private readonly string file;
    private readonly List<StoryScene> scenes = [];
    private readonly List<ContentFault> faults = [];
    private string step = "";

    public StoryFile(string file, string text)
    {
        this.file = file;
        var lines = text.ReplaceLineEndings("\n").Split('\n');
        for (var i = 0; i < lines.Length; i++)
            if (!Read(i + 1, lines[i]))
                faults.Add(Fault(i + 1, "has not the form of a scene or of its lines"));
    }

    public IReadOnlyList<StoryScene> Scenes => scenes;

    public IReadOnlyList<ContentFault> Faults => faults;

    public ContentFault Fault(int line, string text) => new(file, line, text);

    private bool Read(int line, string text)
    {
        if (text.StartsWith("###"))
            return ReadHeading(line, text);
        if (scenes.Count == 0)
            return true;

        if (text.StartsWith("Stage:"))
            ReadStage(scenes[^1], text);
        if (!text.StartsWith('|'))
            return true;

        var cells = text.Trim('|').Split('|', StringSplitOptions.TrimEntries);
        return TableHeads.Contains(cells[0]) || (scenes[^1].IsTutorial ? ReadStep(line, cells) : ReadPicture(line, cells));
    }

    private bool ReadHeading(int line, string text)
    {
        var heading = Heading().Match(text);
        var isTutorial = text.StartsWith("####");
        if (!heading.Success)
            return false;

        var scene = new StoryScene(
            line,
            heading.Groups["id"].Value,
            heading.Groups["trigger"].Value,
            isTutorial ? "" : heading.Groups["rest"].Value
        );
        if (isTutorial)
            scene.Stage[nameof(VantorCharacter.Wendel)] = 0;
        scenes.Add(scene);
        return true;
    }

    private static void ReadStage(StoryScene scene, string text)
    {
        foreach (Match place in StagePlace().Matches(text))
            scene.Stage[place.Groups["name"].Value] = Array.IndexOf(Places, place.Groups["place"].Value);
    }

    private bool ReadPicture(int line, string[] cells)
    {
        var pictures = scenes[^1].Lines;
        if (cells.Length != 5 || cells[0] != (pictures.Count + 1).ToString(CultureInfo.InvariantCulture))
            return false;

        pictures.Add(new StoryLine(line, cells[1], cells[2], cells[3], cells[4]));
        return true;
    }

    /// <summary>Only the steps with a line matter here: it is Wendel's, or the dialog's that the step opens.</summary>
    private bool ReadStep(int line, string[] cells)
    {
        if (cells.Length != 4)
            return false;
        if (cells[1].Length > 0)
            step = cells[1];
        if (cells[3].Length == 0)
            return true;
        if (cells[3].Length < 3 || cells[3][0] != '"' || cells[3][^1] != '"')
            return false;

        var scene = scenes[^1];
        if (DialogSteps.Any(step.StartsWith))
            scene.DialogLines.Add(scene.Lines.Count);
        scene.Lines.Add(new StoryLine(line, nameof(VantorCharacter.Wendel), "Neutral", "Ahead", cells[3][1..^1]));
        return true;
    }

    [GeneratedRegex(@"^####? (?<id>\S+) \| (?<trigger>[^|,]+?)(,[^|]*)? \| (?<rest>.+)$")]
    private static partial Regex Heading();

    [GeneratedRegex(@"(?<name>[A-Z][a-z]+) (?<place>left|centre|right)\b")]
    private static partial Regex StagePlace();
}
