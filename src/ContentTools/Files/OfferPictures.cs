using System.Xml.Linq;

namespace Vantor.ContentTools;

/// <summary>An offer's picture is the drawing that has its id. This tells the game so.</summary>
internal static class OfferPictures
{
    public static string DrawingOf(string offer) => $"_Global/Store/Products/{offer}.svg";

    public static void Write(ContentBuild build, ContentWorld world)
    {
        var views =
            from offer in world.All<BaseOfferData>()
            select new XElement(
                nameof(ProductViewData),
                new XAttribute("name", offer.id),
                new XAttribute("id", offer.id),
                new XAttribute("viewRef", "OfferTile"),
                new XAttribute("productIcon", offer.id)
            );
        build.MakeAsset("_Global/Store/OfferPictures.xml", new XElement("records", views).ToString());
    }
}
