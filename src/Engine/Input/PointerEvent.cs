using System.Numerics;

namespace Tessaro.Engine;

/// <summary>A finger or the mouse, from press to release.</summary>
public sealed class PointerEvent
{
    /// <summary>0 is the mouse or the first finger.</summary>
    public int Pointer { get; internal init; }

    /// <summary>In pixels of the game's area, from its lower left corner.</summary>
    public Vector2 Position { get; internal set; }

    public Vector2 PressPosition { get; internal set; }

    /// <summary>Since the last event of this pointer.</summary>
    public Vector2 Delta { get; internal set; }

    /// <summary>The position in the world.</summary>
    public Vector2 WorldPosition { get; internal set; }

    /// <summary>
    /// The handler that gets the drag. A handler refuses it by clearing this and hands it over by naming another one, which gets
    /// the events that follow.
    /// </summary>
    public IDragHandler? DragTarget { get; set; }
}
