using System.Xml.Linq;

namespace Vantor.ContentTools;

/// <summary>Writes which schemes each season has, for the cards of schemes that come back later.</summary>
public static class SchemeSeasonsFile
{
    public static void Write(ContentBuild build)
    {
        var records = build.Records;
        var alley = records.GetAllData<VantorContentData>().First(content => !content.isEvent);
        var seasons =
            from slot in alley.playthroughDatas
            let schemes = slot
                .playthroughSeasonPairs.SelectMany(pair => records.GetData<EpisodeData>(pair.seasonDataId).businessSeasonDatas)
                .Select(scheme => scheme.businessId)
                .Distinct()
            select new XElement("seasons", new XAttribute("schemeIds", string.Join(", ", schemes)));
        build.MakeAsset(
            $"_Global/CoreViewData/{nameof(SchemeSeasonsData)}.xml",
            new XElement(nameof(SchemeSeasonsData), seasons).ToString()
        );
    }
}
