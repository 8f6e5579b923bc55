using System.Numerics;
using Tessaro.Engine;

namespace Vantor;

/// <summary>On which side of its target a tooltip stands.</summary>
public enum Positioning
{
    TOP = 0,
    BOTTOM = 1,
    LEFT = 2,
    RIGHT = 3,
}

/// <summary>On which sides of its target a tooltip may stand.</summary>
public enum PositionAlignment
{
    VERTICAL = 0,
    HORIZONTAL = 1,
    ANY = 2,

    /// <summary>Below if a long text has room there, so that it doesn't cover what a click on the target does above it.</summary>
    BELOW = 3,
}

/// <summary>Works out where a tooltip goes next to its target, in world coordinates.</summary>
internal static class TooltipPlace
{
    /// <summary>In world units.</summary>
    private const float LongText = 2.5f;

    /// <summary>Picks the side with the most room. In a tie, the later side wins.</summary>
    public static Positioning Choose(Rect target, PositionAlignment alignment)
    {
        var screen = RoomAround(target.Centre);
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
            PositionAlignment.BELOW => sides[1].Room >= LongText ? sides[1..2] : sides[..1],
            PositionAlignment.HORIZONTAL => sides[2..],
            _ => sides,
        };
        return allowed.Aggregate((best, next) => next.Room >= best.Room ? next : best).Side;
    }

    /// <summary>The centre of a tooltip of this size that touches the target on this side.</summary>
    public static Vector2 Beside(Rect target, Positioning side, Vector2 size) =>
        side switch
        {
            Positioning.TOP => new Vector2(target.Centre.X, target.Top + size.Y / 2),
            Positioning.BOTTOM => new Vector2(target.Centre.X, target.Bottom - size.Y / 2),
            Positioning.LEFT => new Vector2(target.Left - size.X / 2, target.Centre.Y),
            _ => new Vector2(target.Right + size.X / 2, target.Centre.Y),
        };

    /// <summary>The nearest centre at which something of this size is fully on the screen, if it fits at all.</summary>
    public static Vector2 OnScreen(Vector2 middle, Vector2 size)
    {
        var screen = RoomAround(middle);
        var room = Vector2.Max(Vector2.Zero, (screen.Size - size) / 2);
        return Vector2.Clamp(middle, screen.Centre - room, screen.Centre + room);
    }

    /// <summary>The part of the world in which a tooltip stays: the game, or the side of it on which its target stands.</summary>
    private static Rect RoomAround(Vector2 place)
    {
        var screen = Stage.Current.Get<Screen>();
        var (window, game) = (screen.View, screen.Canvas.Transform.WorldBounds);
        if (place.X < game.Left)
            return new Rect(window.Left, game.Bottom, game.Left - window.Left, game.Height);
        return place.X > game.Right ? new Rect(game.Right, game.Bottom, window.Right - game.Right, game.Height) : game;
    }
}
