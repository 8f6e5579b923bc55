namespace Vantor.ContentTools;

/// <summary>The game finds these by a record's name or id. No view names them, so nothing else would notice that one is missing.</summary>
internal static class PictureRules
{
    public static IEnumerable<ContentFault> Cards(ContentWorld world, string assetFolder) =>
        from card in world.All<VantorCurrencyData>()
        from picture in PicturesOf(world, card)
        where !picture.Any(file => File.Exists(Path.Combine(assetFolder, file)))
        select world.Fault(card, $"there is no picture {picture[0]}");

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

    /// <summary>The card's own, of which its other pictures are made, and the figure in the card's window: a drawing or a view.</summary>
    private static string[][] PicturesOf(ContentWorld world, VantorCurrencyData card)
    {
        const string Icons = "_Global/SpriteAtlases";
        if (card.currencyType is VantorCurrencyType.Scheme)
            return
            [
                [$"{Icons}/SchemeIcons/SchemeIconsSmall_NoCircle/Scheme_Icon_{card.assetName}_Small_NoCircle.svg"],
            ];

        var figure = world.Get<VantorCharacterData>(card.associatedCharacterId).assetName!;
        return
        [
            [$"{Icons}/CharIcons/CharIcons_Card/CharIcon_Card_{card.assetName}.svg"],
            [CardFigures.DrawingOf(figure), CardFigures.ViewOf(figure)],
        ];
    }
}
