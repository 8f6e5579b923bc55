namespace Vantor.ContentTools;

/// <summary>The game finds a card's picture by its name, so no view names it, and nothing else would miss it.</summary>
internal static class CardPictureRules
{
    public static IEnumerable<ContentFault> Faults(ContentWorld world, string assetFolder)
    {
        var pictures = Directory
            .EnumerateFiles(assetFolder, "*.svg", SearchOption.AllDirectories)
            .Select(Path.GetFileNameWithoutExtension)
            .ToHashSet();
        return from card in world.All<VantorCurrencyData>()
            where !pictures.Contains(PictureOf(card))
            select world.Fault(card, $"there is no picture {PictureOf(card)}");
    }

    /// <summary>The card's other pictures are made of this one.</summary>
    private static string PictureOf(VantorCurrencyData card) =>
        card.currencyType is VantorCurrencyType.Scheme
            ? $"Scheme_Icon_{card.assetName}_Small_NoCircle"
            : $"CharIcon_Card_{card.assetName}";
}
