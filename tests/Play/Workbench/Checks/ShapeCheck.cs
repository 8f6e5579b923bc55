using System.Numerics;
using Tessaro.Engine;

namespace Vantor.Play;

/// <summary>
/// Checks a view in the window's present shape: nothing sticks out, every text fits its label, and none is too small to read.
/// </summary>
internal static class ShapeCheck
{
    /// <summary>In layout units.</summary>
    private const float Tolerance = 1;

    /// <summary>In layout units, after all scaling.</summary>
    private const float LeastFontSize = 21;

    public static void Run(SceneObject view, params string[] mayStickOut)
    {
        if (!view.IsAlive || !view.IsActive)
            throw new PlayFailedException($"{view.Name} is no longer on the screen, so its shape can't be checked.");

        var window = WindowOf(view.Stage);
        var drawn = DrawnIn(view);
        var outside = drawn.Where(graphic => SticksOut(graphic, window) && !IsInside(graphic.Object, mayStickOut));
        string[] faults =
        [
            .. outside.Select(graphic => $"{graphic} sticks out of the window."),
            .. LongTexts(drawn),
            .. drawn
                .OfType<Label>()
                .Where(label => FontSizeOf(label) < LeastFontSize - Tolerance)
                .Select(label => $"\"{label.Text}\" is only {FontSizeOf(label):0.#} units large in {label}."),
        ];
        if (faults.Length == 0)
            return;

        var size = view.Stage.Get<Screen>().Size;
        throw new PlayFailedException(string.Join(Environment.NewLine, [$"In a window of {size.X} by {size.Y}:", .. faults]));
    }

    /// <summary>The part of the check that also holds for a view outside its place in the game.</summary>
    public static void RunOnTexts(SceneObject view)
    {
        if (LongTexts(DrawnIn(view)).ToArray() is { Length: > 0 } faults)
            throw new PlayFailedException(string.Join(Environment.NewLine, faults));
    }

    /// <summary>The part of the world that the window shows.</summary>
    public static Rect WindowOf(Stage stage)
    {
        var camera = stage.Get<Screen>().Camera;
        var corner = camera.ToWorld(Vector2.Zero);
        return new Rect(corner, camera.ToWorld(camera.PixelSize) - corner);
    }

    public static bool IsDrawn(Graphic graphic) => graphic is { IsRunning: true, IsCulled: false, Alpha: > 0 } and not TapArea;

    /// <summary>What a list crops is meant to go on beyond its edge, and so is a backdrop that spans the whole window.</summary>
    private static bool SticksOut(Graphic graphic, Rect window)
    {
        if (graphic.Object.GetAbove<Crop>() is not null)
            return false;

        var bounds = graphic.Bounds;
        var isBackdrop =
            graphic is not Label
            && Spans(bounds.Left, bounds.Right, window.Left, window.Right)
            && Spans(bounds.Bottom, bounds.Top, window.Bottom, window.Top);
        var fits =
            Spans(window.Left, window.Right, bounds.Left, bounds.Right)
            && Spans(window.Bottom, window.Top, bounds.Bottom, bounds.Top);
        return !fits && !isBackdrop;
    }

    private static bool Spans(float start, float end, float innerStart, float innerEnd)
    {
        const float Slack = Tolerance / Screen.UnitsPerWorldUnit;
        return start <= innerStart + Slack && end >= innerEnd - Slack;
    }

    private static List<Graphic> DrawnIn(SceneObject view) => [.. view.GetBelow<Graphic>().Where(IsDrawn)];

    private static IEnumerable<string> LongTexts(IEnumerable<Graphic> drawn) =>
        drawn.OfType<Label>().Where(Overflows).Select(label => $"\"{label.Text}\" is too long for {label}.");

    private static bool Overflows(Label label) =>
        label.IsShortened
        || label.RenderedWidth > label.Transform.Size.X + Tolerance
        || label.RenderedHeight > label.Transform.Size.Y + Tolerance;

    private static float FontSizeOf(Label label) =>
        label.Text.Length == 0 ? LeastFontSize : label.RenderedFontSize * label.Transform.WorldScale.Y * Screen.UnitsPerWorldUnit;

    private static bool IsInside(SceneObject? place, string[] names) =>
        place is not null && (names.Contains(place.Name) || IsInside(place.Parent, names));
}
