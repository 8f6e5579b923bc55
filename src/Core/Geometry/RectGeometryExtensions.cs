using System.Numerics;
using Tessaro.Engine;

namespace Tessaro.Core;

public static class RectGeometryExtensions
{
    public static Rect Offset(this Rect rect, Vector2 vector) => rect with { X = rect.X + vector.X, Y = rect.Y + vector.Y };

    public static Rect Offset(this Rect rect, float x, float y) => rect.Offset(new Vector2(x, y));

    /// <summary>Adds the border to width and height, half of it on each side.</summary>
    public static Rect Expand(this Rect rect, float border) => rect.ExpandHorizontal(border).ExpandVertical(border);

    public static Rect ExpandHorizontal(this Rect rect, float border) =>
        rect with
        {
            X = rect.X - border / 2,
            Width = rect.Width + border,
        };

    public static Rect ExpandVertical(this Rect rect, float border) =>
        rect with
        {
            Y = rect.Y - border / 2,
            Height = rect.Height + border,
        };

    /// <summary>Equal parts side by side.</summary>
    public static Rect[] SplitX(this Rect rect, int pieces)
    {
        var width = rect.Width / pieces;
        return [.. Enumerable.Range(0, pieces).Select(place => rect with { X = rect.X + place * width, Width = width })];
    }

    public static Rect[] SplitY(this Rect rect, int pieces)
    {
        var height = rect.Height / pieces;
        return [.. Enumerable.Range(0, pieces).Select(place => rect with { Y = rect.Y + place * height, Height = height })];
    }

    /// <summary>The first part of this width, and the rest.</summary>
    public static Rect[] SliceX(this Rect rect, float width) =>
        [rect with { Width = width }, rect with { X = rect.X + width, Width = rect.Width - width }];

    public static Rect[] SliceY(this Rect rect, float height) =>
        [rect with { Height = height }, rect with { Y = rect.Y + height, Height = rect.Height - height }];

    public static Rect[] SliceProportionX(this Rect rect, float widthProportion) => rect.SliceX(rect.Width * widthProportion);

    public static Rect[] SliceProportionY(this Rect rect, float heightProportion) => rect.SliceY(rect.Height * heightProportion);

    /// <summary>From pixels of the game's area to pixels of the whole window, both from the top left corner.</summary>
    public static Rect ToScreenSpace(this Rect rect) => rect.Offset(Stage.Current.Get<Screen>().Margin);

    /// <summary>The point's place as shares of the rectangle.</summary>
    public static Vector2 NormalizeWithin(this Vector2 point, Rect rect, bool clamp)
    {
        var share = (point - rect.Position) / rect.Size;
        return clamp ? Vector2.Clamp(share, Vector2.Zero, Vector2.One) : share;
    }

    public static float GetAspectRatio(this Rect rect) => rect.Width / rect.Height;

    /// <summary>The smallest rectangle around both.</summary>
    public static Rect Combine(this Rect rect, Rect other)
    {
        var (minimum, maximum) = Ends(rect);
        var (otherMinimum, otherMaximum) = Ends(other);
        minimum = Vector2.Min(minimum, otherMinimum);
        return new Rect(minimum, Vector2.Max(maximum, otherMaximum) - minimum);
    }

    /// <summary>The smallest rectangle around all of them; empty if there are none.</summary>
    public static Rect GetEncompassingRect(this IEnumerable<Rect> rects)
    {
        Rect? all = null;
        foreach (var rect in rects)
            all = all?.Combine(rect) ?? rect;
        return all ?? default;
    }

    private static (Vector2 Minimum, Vector2 Maximum) Ends(Rect rect)
    {
        var end = rect.Position + rect.Size; // sizes may be negative
        return (Vector2.Min(rect.Position, end), Vector2.Max(rect.Position, end));
    }
}
