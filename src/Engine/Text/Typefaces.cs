/*
 * Finds a typeface that holds a given character, first in the font embedded in the assembly, then
 * among the device's. For is the way in: it asks Main, which loads on first use, and turns to
 * FindSubstitute only for characters that Main lacks. Answers stay cached as long as the process
 * lives, so a character keeps its typeface.
 */
using System.Collections.Concurrent;
using SkiaSharp;

namespace Tessaro.Engine;

/// <summary>The game's typeface, and the device's for letters that it lacks. Shared by all threads.</summary>
internal static class Typefaces
{
    private static readonly Lazy<Typeface> Own = new(LoadOwn);
    private static readonly ConcurrentDictionary<int, Typeface> Substitutes = new();
    /// <summary>
    /// Keeps one instance per family, because Shaper compares typefaces by reference to decide
    /// where a run ends. Null marks a family that couldn't be read, so it isn't tried again.
    /// </summary>
    private static readonly ConcurrentDictionary<string, Typeface?> OfDevice = new();

    public static Typeface Main => Own.Value;

    /// <summary>
    /// A character that no font has is remembered with Main, which spares another search.
    /// </summary>
    public static Typeface For(int character) =>
        Main.Has(character) ? Main : Substitutes.GetOrAdd(character, static character => FindSubstitute(character) ?? Main);

    private static Typeface LoadOwn()
    {
        using var file = typeof(Typefaces).Assembly.GetManifestResourceStream("typeface.ttf")!;
        if (SKTypeface.FromStream(file) is { } own)
            return new Typeface(own);

        Log.Error(
            "The program's own typeface.ttf is damaged: texts have a font of this device. Install the program again, or build it with another font file."
        );
        // Own is still being created here, so FindSubstitute must not use Main or For: a Lazy
        // throws when its own factory asks for its value.
        return FindSubstitute('A')
            ?? throw new InvalidDataException(
                "The program's own typeface.ttf is damaged, and this device has no font in its place."
            );
    }

    private static Typeface? FindSubstitute(int character)
    {
        var device = SKFontManager.Default;
        if (device.MatchCharacter(null, SKFontStyle.Bold, null, character) is { } matched)
            return OfFamily(matched);

        // Some systems have fonts but nothing that knows which letters they hold.
        foreach (var family in device.FontFamilies.OrderBy(static family => LooksLikeOurs(family) ? 0 : 1))
        {
            // MatchFamily goes by name and style, so the font itself is asked for the character.
            if (
                device.MatchFamily(family, SKFontStyle.Bold) is { } found
                && OfFamily(found) is { } typeface
                && typeface.Has(character)
            )
            {
                return typeface;
            }
        }

        return null;
    }

    private static bool LooksLikeOurs(string family) => family.Contains("Sans") && !family.Contains("Mono");

    private static Typeface? OfFamily(SKTypeface typeface) =>
        OfDevice.GetOrAdd(
            typeface.FamilyName,
            static (_, typeface) =>
            {
                try
                {
                    return new Typeface(typeface);
                }
                catch (Exception exception)
                {
                    Log.Warning($"The font {typeface.FamilyName} can't be read and isn't used: {exception.Message}");
                    return null;
                }
            },
            typeface
        );
}
