namespace Vantor.ContentTools;

/// <summary>The game finds a card's pictures by its name, so no view names them, and nothing else would miss them.</summary>
internal static class CardPictureRules
{
    public static IEnumerable<ContentFault> Faults(ContentWorld world, string assetFolder)
    {
        var files = Directory.EnumerateFiles(assetFolder, "*", SearchOption.AllDirectories).Select(Path.GetFileName).ToHashSet();
        return from card in world.All<VantorCurrencyData>()
            from picture in PicturesOf(world, card)
            where !files.Contains(Path.GetFileName(picture))
            select world.Fault(card, $"there is no picture {picture}");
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
