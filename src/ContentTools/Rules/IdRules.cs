using System.Xml;
using System.Xml.Linq;

namespace Vantor.ContentTools;

/// <summary>Views name cards, seasons and other records by their ids. What names one that is gone would just do nothing.</summary>
internal static class IdRules
{
    public static IEnumerable<ContentFault> Faults(ContentWorld world, string assetFolder)
    {
        var attributes = Directory
            .GetFiles(assetFolder, "*.xml", SearchOption.AllDirectories)
            .SelectMany(file => AuthoredElements.In(file).Attributes().Select(attribute => (File: file, Attribute: attribute)))
            .ToLookup(one => one.Attribute.Name.LocalName);
        var ids = world.All<IStaticData>().Select(record => record.id).ToList();
        var kinds = ids.Select(SheetFolder.KindOf).Where(kind => kind.Length > 0).ToHashSet();
        var known = ids.Concat(attributes["name"].Select(one => one.Attribute.Value)).ToHashSet(); // a record can be written as XML
        return from name in attributes
            where !name.Key.EndsWith("art") // pictures may be named after records
            from one in name
            from word in one.Attribute.Value.Split(',', StringSplitOptions.TrimEntries)
            let kind = SheetFolder.KindOf(word)
            where word != kind && kinds.Contains(kind) && !known.Contains(word)
            select new ContentFault(one.File, ((IXmlLineInfo)one.Attribute).LineNumber, $"{word} does not exist");
    }
}
