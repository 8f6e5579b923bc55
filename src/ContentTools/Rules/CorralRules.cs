using System.Xml;
using System.Xml.Linq;

namespace Vantor.ContentTools;

/// <summary>What opens step by step is listed by the ids of schemes and goals; a wrong one would stay closed for ever.</summary>
internal static class CorralRules
{
    private static readonly string[] Lists =
    [
        "revealedSchemeIds",
        "revealedGoalIds",
        "schemesMustBeLocked",
        "schemesMustBeUnlocked",
        "schemesMustBePurchased",
    ];

    public static IEnumerable<ContentFault> Faults(ContentWorld world, string assetFolder)
    {
        var file = Path.Combine(assetFolder, "_Global/CoreData/Databases/Corral.xml");
        if (!File.Exists(file))
            yield break;

        var sets = AuthoredElements.In(file).Where(element => element.Name == nameof(CorralConditionSetData)).ToList();
        var known = world
            .All<IBusinessData>()
            .Concat<IStaticData>(world.All<IGoalData>())
            .Select(record => record.id)
            .ToHashSet();
        var seasons = world.All<EpisodeData>().Select(season => season.corralConditionSetId).ToHashSet();
        foreach (var set in sets.Where(set => !seasons.Contains((string?)set.Attribute("name") ?? "")))
            yield return Fault(set, "no season has a set of this name");

        foreach (var list in sets.Descendants().Attributes().Where(attribute => Lists.Contains(attribute.Name.LocalName)))
        foreach (var id in list.Value.Split(',', StringSplitOptions.TrimEntries).Where(id => !known.Contains(id)))
            yield return Fault(list, $"{id} does not exist");

        ContentFault Fault(IXmlLineInfo place, string text) => new(file, place.LineNumber, text);
    }
}
