namespace Vantor.ContentTools;

/// <summary>The game finds these by a record's name or id. No view names them, so nothing else would notice that one is missing.</summary>
internal static class PictureRules
{
    public static IEnumerable<ContentFault> Cards(ContentWorld world, string assetFolder)
    {
        var files = Directory.EnumerateFiles(assetFolder, "*", SearchOption.AllDirectories).Select(Path.GetFileName).ToHashSet();
        return from card in world.All<VantorCurrencyData>()
            from picture in PicturesOf(world, card)
            where !files.Contains(Path.GetFileName(picture))
            select world.Fault(card, $"there is no picture {picture}");
    }

    /// <summary>Without a record of its own, a product would show the picture of another one.</summary>
    public static IEnumerable<ContentFault> Products(ContentWorld world, string assetFolder)
    {
        var shown = Directory
            .EnumerateFiles(Path.Combine(assetFolder, "_Global/Store"), "*.xml")
            .SelectMany(TutorialRules.ElementsIn)
            .Select(element => (string?)element.Attribute("id"))
            .ToHashSet();
        return from product in world.All<IProductData>()
            where !shown.Contains(product.id)
            select world.Fault(product, $"has no {nameof(ProductViewData)} with its picture: copy one in _Global/Store");
    }

    /// <summary>The card's own, of which its other pictures are made, and the figure in the card's window.</summary>
    private static IEnumerable<string> PicturesOf(ContentWorld world, VantorCurrencyData card)
    {
        if (card.currencyType is VantorCurrencyType.Scheme)
            return [$"Scheme_Icon_{card.assetName}_Small_NoCircle.svg"];

        var figure = world.Get<VantorCharacterData>(card.associatedCharacterId).assetName;
        return [$"CharIcon_Card_{card.assetName}.svg", $"Characters/{figure}/CardDialog/{figure}_Default.xml"];
    }
}
