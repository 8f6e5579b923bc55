using System.Text.RegularExpressions;
using Tessaro.Engine;
using Tessaro.Services.Localization;

namespace Vantor.Play;

/// <summary>
/// Finds what the game shows for want of the real thing: a placeholder picture, an id in place of a text, or dots in place of a
/// text's end where it tells a number.
/// </summary>
internal static partial class StandInCheck
{
    private const string PlaceholderName = "_Placeholder";

    /// <summary>One fault for each stand-in that is in the window now.</summary>
    public static List<string> FindOn(Stage stage)
    {
        var faults = new List<string>();
        Search(stage.Root, faults);
        return faults;
    }

    private static void Search(SceneObject place, List<string> faults)
    {
        if (!place.IsActiveSelf || IsForDevelopers(place))
            return;

        if (place.Get<Graphic>() is { } graphic && FaultOf(graphic) is { } fault && IsInWindow(graphic))
            faults.Add(fault);
        for (var i = 0; i < place.Children.Count; i++)
            Search(place.Children[i], faults);
    }

    /// <summary>These show ids on purpose.</summary>
    private static bool IsForDevelopers(SceneObject place) =>
        place.Get<CheatScreen>() is not null || place.Get<VantorLoadingDebugView>() is not null;

    private static string? FaultOf(Graphic graphic) =>
        graphic switch
        {
            // A label without markup shows what a player has typed, which may be anything.
            Label { Markup: true } label when NoText().IsMatch(label.Text) =>
                $"{label} shows \"{label.Text}\" in place of a text.",
            Label { Markup: true, IsShortened: true } label when label.Text.Any(char.IsAsciiDigit) =>
                $"{label} has no room for all of \"{label.Text}\", which tells a number.",
            Sprite { Picture: { } picture } when IsPlaceholder(picture.Name) => $"{graphic} shows the placeholder {picture}.",
            Skeleton when IsInPlaceholder(graphic.Object) => $"{graphic} is a placeholder.",
            _ => null,
        };

    private static bool IsInWindow(Graphic graphic) =>
        ShapeCheck.IsDrawn(graphic) && graphic.Bounds.Overlaps(ShapeCheck.WindowOf(graphic.Stage));

    private static bool IsInPlaceholder(SceneObject? place) =>
        place is not null && (IsPlaceholder(place.Name) || IsInPlaceholder(place.Parent));

    private static bool IsPlaceholder(string name) => name.Contains(PlaceholderName, StringComparison.OrdinalIgnoreCase);

    /// <summary>A missing text, a gap such as "{0}", the id of a text ("Shared.help") or that of a record ("Currency101").</summary>
    [GeneratedRegex(
        LocalizableString.DEFAULT_VALUE_IF_LOCALIZATION_IS_MISSING + @"|\{\d\}|\b[A-Z]\w+\.[a-z]\w+|\b[A-Z][a-z]{3,}\d+\b"
    )]
    private static partial Regex NoText();
}
