using System.Xml;
using System.Xml.Linq;

namespace Vantor.ContentTools;

/// <summary>What the story's pictures and the tutorial's steps name must exist.</summary>
internal static class TutorialRules
{
    public static IEnumerable<ContentFault> Faults(ContentWorld world, StoryFile story, string assetFolder)
    {
        var folder = Path.Combine(assetFolder, StoryRecords.Actions);
        if (!Directory.Exists(folder))
            return [];

        var elementNames = Directory
            .GetFiles(assetFolder, "*.xml", SearchOption.AllDirectories)
            .SelectMany(AuthoredElements.In)
            .Attributes()
            .Where(attribute => attribute.Name == "name" || attribute.Name == "field")
            .Select(attribute => attribute.Value)
            .ToHashSet();
        return MissingActions(story, folder)
            .Concat(MissingBackgrounds(story, elementNames))
            .Concat(Directory.GetFiles(folder, "*.xml").SelectMany(file => FaultsOfSteps(file, world, story, elementNames)));
    }

    private static IEnumerable<ContentFault> MissingActions(StoryFile story, string folder) =>
        from line in story.Scenes.SelectMany(scene => scene.Lines)
        from action in line.Actions
        where !File.Exists(Path.Combine(folder, action + ".xml"))
        select story.Fault(line.Line, $"there is no action {action} in {StoryRecords.Actions}");

    private static IEnumerable<ContentFault> MissingBackgrounds(StoryFile story, HashSet<string> elementNames) =>
        from scene in story.Scenes
        from background in StoryRecords.BackgroundsOf(scene)
        where !elementNames.Contains(background)
        select story.Fault(scene.Line, $"{scene.Id}: there is no background {background} in Backgrounds.xml");

    private static IEnumerable<ContentFault> FaultsOfSteps(
        string file,
        ContentWorld world,
        StoryFile story,
        HashSet<string> elementNames
    )
    {
        foreach (var step in AuthoredElements.In(file))
        {
            foreach (var attribute in step.Attributes().Where(attribute => !Exists(attribute.Name.LocalName, attribute.Value)))
                yield return FaultAt(attribute, $"{attribute} names nothing that the game uses");
            if (ProblemOf(step) is { } problem)
                yield return FaultAt(step, $"{step.Name} {problem}");
        }

        ContentFault FaultAt(IXmlLineInfo place, string problem) => new(file, place.LineNumber, problem);

        bool Exists(string kind, string value) =>
            kind switch
            {
                "targetElementName" => value.Split('/').All(elementNames.Contains),
                "schemeId" => world.Has<VantorSchemeData>(value),
                "cardId" or "currencyId" or "helmoCardId" => world.Has<VantorCurrencyData>(value)
                    || world.Has<VantorSimpleCurrencyData>(value),
                "productId" => world.Has<IProductData>(value),
                "overrideTimerGachaId" => world
                    .All<VantorContentData>()
                    .Any(content => value == content.FTUEGachaId || value == content.timerGachaId), // others are in no file
                "sequenceId" => story.Scenes.Any(scene =>
                    scene.Id == value && scene.Trigger == nameof(PlotpointTrigger.ManualTrigger)
                ),
                _ => true,
            };
    }

    private static string? ProblemOf(XElement step)
    {
        if (step.Name == nameof(FtueGiveCurrencyAction))
            return "always fails, because only the server can give something away";

        var earlier = step.ElementsBeforeSelf().ToList();
        var undone = step.Attribute("undoActionIndexes")?.Value.Split(',') ?? [];
        return undone.All(number =>
            int.TryParse(number, out var index) && (index < 0 || CanBeUndone(earlier.ElementAtOrDefault(index)))
        )
            ? null
            : "can only undo an earlier lift, hole, arrow or hint of its picture";
    }

    private static bool CanBeUndone(XElement? step) =>
        typeof(FtueActionBase).Assembly.GetType($"{nameof(Vantor)}.{step?.Name}")?.GetMethod(nameof(FtueActionBase.Undo))
            is { } undo
        && undo.DeclaringType != typeof(FtueActionBase);
}
