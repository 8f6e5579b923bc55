using System.Xml;

namespace Vantor.ContentTools;

/// <summary>The game finds these by a record's name or id. No view names them, so nothing else would notice that one is missing.</summary>
internal static class PictureRules
{
    private const string Icons = "_Global/SpriteAtlases";

    public static IEnumerable<ContentFault> SchemesAndCards(ContentWorld world, string assetFolder) =>
        from record in world.All<IStaticData>()
        from picture in PicturesOf(world, record)
        where !picture.Any(file => File.Exists(Path.Combine(assetFolder, file)))
        select world.Fault(record, $"there is no picture {picture[0]}");

    /// <summary>These have no drawings of their own: the asset folder's settings list for whom their pictures are made.</summary>
    public static IEnumerable<ContentFault> MoneyAndRarities(ContentWorld world, string assetFolder)
    {
        var drawn = AuthoredElements
            .In(Path.Combine(assetFolder, PictureSettings.FileName))
            .Where(picture => (string?)picture.Attribute("name") == $"{Icons}/Cards/Card*")
            .SelectMany(picture => ((string)picture.Attribute("for")!).Split(", "))
            .ToHashSet();
        return from record in world.All<IVantorStaticData>()
            where record is VantorSimpleCurrencyData or VantorRarityData && !drawn.Contains(record.assetName ?? "")
            select world.Fault(record, $"there is no \"{record.assetName}\" in the lists of {PictureSettings.FileName}");
    }

    /// <summary>Without a record of its own, a product would show the picture of another one.</summary>
    public static IEnumerable<ContentFault> Products(ContentWorld world, string assetFolder)
    {
        var shown = Directory
            .EnumerateFiles(Path.Combine(assetFolder, "_Global/Store"), "*.xml")
            .SelectMany(AuthoredElements.In)
            .Select(element => (string?)element.Attribute("id"))
            .ToHashSet();
        return from product in world.All<IProductData>()
            where product is not BaseOfferData && !shown.Contains(product.id)
            select world.Fault(product, $"has no {nameof(ProductViewData)} with its picture: copy one in _Global/Store");
    }

    public static IEnumerable<ContentFault> Offers(ContentWorld world, string assetFolder) =>
        from offer in world.All<BaseOfferData>()
        let picture = OfferPictures.DrawingOf(offer.id)
        where !File.Exists(Path.Combine(assetFolder, picture))
        select world.Fault(offer, $"there is no picture {picture}");

    /// <summary>An event is announced by one bundle and played with another.</summary>
    public static IEnumerable<ContentFault> Events(ContentWorld world, string assetFolder)
    {
        foreach (var content in world.All<VantorContentData>().Where(content => content.isEvent))
        {
            var announcement = $"{content.id}/PreShow/{content.id}_{EventManager.PRESHOW_ASSET_NAME}.xml";
            var file = Path.Combine(assetFolder, announcement);
            if (!File.Exists(file))
                yield return world.Fault(content, $"there is no {announcement}, which announces the event");
            else if (AuthoredElements.In(file).FirstOrDefault() is { } look && (string?)look.Attribute("contentId") != content.id)
                yield return new ContentFault(file, ((IXmlLineInfo)look).LineNumber, $"contentId: must be {content.id}");

            var folder = Path.Combine(assetFolder, content.id, Loader.EVENT_BUNDLE_SUFFIX);
            if (!Directory.Exists(folder) || !Directory.EnumerateFiles(folder, "*", SearchOption.AllDirectories).Any())
                yield return world.Fault(content, $"there is nothing in {content.id}/event, without which nobody can enter");
        }
    }

    /// <summary>The pages that pay eggs for a visit.</summary>
    public static IEnumerable<ContentFault> Pages(ContentWorld world, string contentFolder) =>
        from page in world.All<SocialRewardData>()
        where !page.url.Contains(':') && !File.Exists(contentFolder + page.url + ".html")
        select world.Fault(page, $"there is no page {page.url}");

    /// <summary>For a card its own picture, of which its others are made, and the figure in its window: a drawing or a view.</summary>
    private static string[][] PicturesOf(ContentWorld world, IStaticData record)
    {
        return record switch
        {
            VantorSchemeData scheme =>
            [
                [SchemeIcon(scheme)],
                [$"_Global/Prefabs/Schemes/Scenes/{scheme.assetName}.xml"],
            ],
            VantorCurrencyData { currencyType: VantorCurrencyType.Scheme } card =>
            [
                [SchemeIcon(card)],
            ],
            VantorCurrencyData { associatedCharacterId.Length: > 0 } card =>
            [
                [$"{Icons}/CharIcons/CharIcons_Card/CharIcon_Card_{card.assetName}.svg"],
                FigureOf(card),
            ],
            _ => [],
        };

        string SchemeIcon(IVantorStaticData named) =>
            $"{Icons}/SchemeIcons/SchemeIconsSmall_NoCircle/Scheme_Icon_{named.assetName}_Small_NoCircle.svg";

        string[] FigureOf(VantorCurrencyData card)
        {
            var figure = world.Get<VantorCharacterData>(card.associatedCharacterId).assetName!;
            return [CardFigures.DrawingOf(figure), CardFigures.ViewOf(figure)];
        }
    }
}
