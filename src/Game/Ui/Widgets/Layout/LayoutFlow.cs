using System.Numerics;

namespace Vantor;

/// <summary>
/// The two directions in which a layout group places its children. The layout works with distances, X along the main
/// direction and Y along the secondary one, so its rules don't need to know where left and up are.
/// </summary>
internal readonly record struct LayoutFlow(Vector2 Main, Vector2 Secondary)
{
    /// <summary>The corner where the first child goes, as a share of the container's size.</summary>
    public Vector2 Corner => (Vector2.One - Main - Secondary) / 2;

    private bool IsHorizontal => Main.X != 0;

    public static LayoutFlow Of(ContentOrder main, ContentOrder secondary)
    {
        var flow = new LayoutFlow(DirectionOf(main), DirectionOf(secondary));
        return Vector2.Dot(flow.Main, flow.Secondary) == 0
            ? flow
            : throw new NotImplementedException($"A layout can't go {main} and then {secondary}: one must be across the other.");
    }

    /// <summary>Converts width and height to main and secondary distance, or back.</summary>
    public Vector2 Swap(Vector2 size) => IsHorizontal ? size : new Vector2(size.Y, size.X);

    public Vector2 ToOffset(Vector2 distance) => Main * distance.X + Secondary * distance.Y;

    private static Vector2 DirectionOf(ContentOrder order) =>
        order switch
        {
            ContentOrder.LeftToRight => Vector2.UnitX,
            ContentOrder.RightToLeft => -Vector2.UnitX,
            ContentOrder.TopToBottom => -Vector2.UnitY,
            ContentOrder.BottomToTop => Vector2.UnitY,
            _ => throw new NotImplementedException($"There is no ContentOrder {order}."),
        };
}
