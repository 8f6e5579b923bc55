using System.Text.RegularExpressions;

namespace Vantor.ContentTools;

/// <summary>Makes the views of the figures that cards show. Most are one drawing in the character's folder, and no more.</summary>
internal static partial class CardFigures
{
    private const string Characters = "_Global/Characters";

    public static string ViewOf(string character) => $"{Characters}/{character}/CardDialog/{character}_Default.xml";

    public static string DrawingOf(string character) => $"{Characters}/{character}/{DrawingName(character)}.svg";

    public static void Write(ContentBuild build, ContentWorld world, string assetFolder)
    {
        foreach (var card in world.All<VantorCurrencyData>().Where(card => card.associatedCharacterId.Length > 0))
        {
            var character = world.Get<VantorCharacterData>(card.associatedCharacterId).assetName!;
            if (File.Exists(Path.Combine(assetFolder, ViewOf(character))))
                continue;

            var look = card.currencyType is VantorCurrencyType.Gang ? "dressed" : "thing";
            build.MakeAsset(
                ViewOf(character),
                $"""<CharacterView size="0 0"><Skeleton field="animation" like="{look}" art="{DrawingName(character)}"/></CharacterView>"""
            );
        }
    }

    /// <summary>"figure-night-mayor" for NightMayor.</summary>
    private static string DrawingName(string character) => "figure" + Capital().Replace(character, "-$0").ToLowerInvariant();

    [GeneratedRegex("[A-Z]")]
    private static partial Regex Capital();
}
