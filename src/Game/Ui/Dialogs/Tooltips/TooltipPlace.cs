using System.Numerics;
using Tessaro.Engine;

namespace Vantor;

/// <summary>Finds the place of a tooltip beside its target, in the world.</summary>
internal static class TooltipPlace
{
    /// <summary>The part of the world that is on the screen.</summary>
    private static Rect Visible
    {
        get
        {
            var camera = Stage.Current.Get<Screen>().Camera;
            var corner = camera.ToWorld(Vector2.Zero);
            return new Rect(corner, camera.ToWorld(camera.PixelSize) - corner);
        }
    }

    /// <summary>The side with the most room; of equal ones the later.</summary>
    public static Positioning Choose(Rect target, PositionAlignment alignment)
    {
        var screen = Visible;
        (Positioning Side, float Room)[] sides =
        [
            (Positioning.TOP, screen.Top - target.Top),
            (Positioning.BOTTOM, target.Bottom - screen.Bottom),
            (Positioning.LEFT, target.Left - screen.Left),
            (Positioning.RIGHT, screen.Right - target.Right),
        ];
        var allowed = alignment switch
        {
            PositionAlignment.VERTICAL => sides[..2],
            PositionAlignment.HORIZONTAL => sides[2..],
            _ => sides,
        };
        return allowed.Aggregate((best, next) => next.Room >= best.Room ? next : best).Side;
    }

    /// <summary>The middle of a tooltip of this size that touches the target, as far as the screen allows.</summary>
    public static Vector2 Beside(Rect target, Positioning side, Vector2 size)
    {
        var half = size / 2;
        var middle = side switch
        {
            Positioning.TOP => new Vector2(target.Centre.X, target.Top + half.Y),
            Positioning.BOTTOM => new Vector2(target.Centre.X, target.Bottom - half.Y),
            Positioning.LEFT => new Vector2(target.Left - half.X, target.Centre.Y),
            _ => new Vector2(target.Right + half.X, target.Centre.Y),
        };
        var screen = Visible;
        return new Vector2(Fit(middle.X, screen.Left + half.X, screen.Right - half.X), Fit(middle.Y, screen.Bottom + half.Y, screen.Top - half.Y));
    }

    /// <summary>In the middle where there is too little room on both sides.</summary>
    private static float Fit(float value, float from, float to) => from <= to ? Math.Clamp(value, from, to) : (from + to) / 2;
}
