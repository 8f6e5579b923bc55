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

/// <summary>A component that is pressed: it gets what hits a graphic on its object or below.</summary>
public interface IPressHandler
{
    void OnPointerDown(PointerEvent pointer) { }

    /// <summary>After a press on this component, wherever the pointer is by now. Also when a drag elsewhere ends the press.</summary>
    void OnPointerUp(PointerEvent pointer) { }

    /// <summary>The pressed pointer left the component.</summary>
    void OnPointerExit(PointerEvent pointer) { }

    /// <summary>Pressed and released over this component.</summary>
    void OnPointerClick(PointerEvent pointer) { }
}

/// <summary>A component that is dragged, once the pointer has moved further than <see cref="Input.DragThreshold"/>.</summary>
public interface IDragHandler
{
    /// <summary>The part of a pointer's way that it follows. Until that is long enough for a drag, the pointer can still click.</summary>
    Vector2 Follow(Vector2 way) => way;

    void OnBeginDrag(PointerEvent pointer) { }

    void OnDrag(PointerEvent pointer) { }

    void OnEndDrag(PointerEvent pointer) { }
}

/// <summary>A component that the mouse wheel moves while the pointer is over it.</summary>
public interface IWheelHandler
{
    /// <param name="steps">Notches of the wheel; up and right are positive.</param>
    void OnWheel(PointerEvent pointer, Vector2 steps);
}
