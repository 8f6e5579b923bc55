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
            yield break;

        foreach (var line in story.Scenes.SelectMany(scene => scene.Lines))
        foreach (var missing in line.Actions.Where(name => !File.Exists(Path.Combine(folder, name + ".xml"))))
            yield return story.Fault(line.Line, $"there is no action {missing} in {StoryRecords.Actions}");

        var elementNames = Directory
            .GetFiles(assetFolder, "*.xml", SearchOption.AllDirectories)
            .SelectMany(AttributesIn)
            .Where(attribute => attribute.Name == "name" || attribute.Name == "field")
            .Select(attribute => attribute.Value)
            .ToHashSet();
        foreach (var scene in story.Scenes)
        foreach (var missing in StoryRecords.BackgroundsOf(scene).Except(elementNames))
            yield return story.Fault(scene.Line, $"{scene.Id}: there is no background {missing}");

        foreach (var file in Directory.GetFiles(folder, "*.xml"))
        foreach (var attribute in AttributesIn(file).Where(attribute => !Exists(attribute.Name.LocalName, attribute.Value)))
            yield return new ContentFault(file, ((IXmlLineInfo)attribute).LineNumber, $"{attribute} names nothing that exists");

        foreach (var file in Directory.GetFiles(folder, "*.xml"))
        foreach (var step in ElementsIn(file))
            if (ProblemOf(step) is { } problem)
                yield return new ContentFault(file, ((IXmlLineInfo)step).LineNumber, $"{step.Name} {problem}");

        bool Exists(string kind, string value) =>
            kind switch
            {
                "targetElementName" => value.Split('/').All(elementNames.Contains),
                "schemeId" => world.Has<VantorSchemeData>(value),
                "cardId" or "currencyId" or "helmoCardId" => world.Has<VantorCurrencyData>(value)
                    || world.Has<VantorSimpleCurrencyData>(value),
                "productId" => world.Has<IProductData>(value),
                "overrideTimerGachaId" => world.Has<TimerGachaRewardData>(value),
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

    private static IEnumerable<XAttribute> AttributesIn(string file) => ElementsIn(file).Attributes();

    /// <summary>A file that isn't XML is reported by the check of the views.</summary>
    private static IEnumerable<XElement> ElementsIn(string file)
    {
        try
        {
            return XDocument.Load(file, LoadOptions.SetLineInfo).Descendants();
        }
        catch (XmlException)
        {
            return [];
        }
    }
}
