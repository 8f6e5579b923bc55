using System.Globalization;
using System.Text.RegularExpressions;

namespace Vantor.ContentTools;

/// <summary>
/// Reads the story as people write it: a heading for each scene and a table row for each picture. The rest is for people;
/// but a heading or row that can't be understood is a fault, so that no line gets lost.
/// </summary>
public sealed partial class StoryFile
{
    private const string Raised = "raised";
    private const string Television = "television";

    private static readonly string[] Places = ["left", "centre", "right", "front", "inside"];
    private static readonly string[] TableHeads = ["#", "---"];

    private readonly string file;
    private readonly List<StoryScene> scenes = [];
    private readonly List<ContentFault> faults = [];

    public StoryFile(string file, string text)
    {
        this.file = file;
        var lines = text.ReplaceLineEndings("\n").Split('\n');
        for (var i = 0; i < lines.Length; i++)
            if (!Read(i + 1, lines[i]))
                faults.Add(Fault(i + 1, "doesn't have the form of a scene or of its lines"));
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
        return TableHeads.Contains(cells[0]) || ReadPicture(line, cells);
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
        {
            var name = place.Groups["name"].Value;
            scene.Stage[name] = Array.IndexOf(Places, place.Groups["place"].Value);
            scene.Poses[name] = place.Groups["pose"].Value;
            if (place.Groups["first"].Success)
                scene.Times[name] = (Number(place.Groups["first"]), Number(place.Groups["last"]));
        }
    }

    private static int Number(Group digits) => int.Parse(digits.Value, CultureInfo.InvariantCulture);

    /// <summary>A sixth cell names what happens on the picture.</summary>
    private bool ReadPicture(int line, string[] cells)
    {
        var pictures = scenes[^1].Lines;
        if (cells.Length is not (5 or 6) || cells[0] != (pictures.Count + 1).ToString(CultureInfo.InvariantCulture))
            return false;

        var words = cells
            .ElementAtOrDefault(5)
            ?.Split(',', StringSplitOptions.TrimEntries | StringSplitOptions.RemoveEmptyEntries)
            ?? [];
        pictures.Add(
            new StoryLine(line, cells[1], cells[2], cells[3], cells[4])
            {
                Actions = [.. words.Except([Raised, Television])],
                IsRaised = words.Contains(Raised),
                IsOnTelevision = words.Contains(Television),
            }
        );
        return true;
    }

    [GeneratedRegex(@"^####? (?<id>\S+) \| (?<trigger>[^|,]+?)(,[^|]*)? \| (?<rest>.+)$")]
    private static partial Regex Heading();

    [GeneratedRegex(
        @"(?<name>[A-Z][A-Za-z]+) (?<place>left|centre|right|front|inside)\b( (?<first>\d{1,2})-(?<last>\d{1,2}))?( \((?<pose>[^)]*)\))?"
    )]
    private static partial Regex StagePlace();
}
