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
        foreach (var file in Directory.GetFiles(folder, "*.xml"))
        foreach (var attribute in AttributesIn(file).Where(attribute => !Exists(attribute.Name.LocalName, attribute.Value)))
            yield return new ContentFault(file, ((IXmlLineInfo)attribute).LineNumber, $"{attribute} names nothing that exists");

        bool Exists(string kind, string value) =>
            kind switch
            {
                "targetElementName" => value.Split('/').All(elementNames.Contains),
                "schemeId" => world.Has<VantorSchemeData>(value),
                "cardId" or "currencyId" or "helmoCardId" => world.Has<VantorCurrencyData>(value)
                    || world.Has<VantorSimpleCurrencyData>(value),
                "overrideTimerGachaId" => world.Has<TimerGachaRewardData>(value),
                "sequenceId" => story.Scenes.Any(scene =>
                    scene.Id == value && scene.Trigger == nameof(PlotpointTrigger.ManualTrigger)
                ),
                _ => true,
            };
    }

    /// <summary>A file that isn't XML is reported by the check of the views.</summary>
    private static IEnumerable<XAttribute> AttributesIn(string file)
    {
        try
        {
            return XDocument.Load(file, LoadOptions.SetLineInfo).Descendants().Attributes();
        }
        catch (XmlException)
        {
            return [];
        }
    }
}
