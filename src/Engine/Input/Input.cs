using System.Numerics;

namespace Tessaro.Engine;

/// <summary>
/// Pointers and keys: <c>stage.Get&lt;Input&gt;()</c>. The window and tests report what happens with the methods at the
/// end; it is handled at the start of the next frame, in the order in which it came.
/// </summary>
public sealed class Input
{
    /// <summary>Text that was typed, as the keyboard layout and input method make it. Only between <see cref="StartTyping"/> and <see cref="StopTyping"/>.</summary>
    public event Action<string>? TextEntered;

    /// <summary>Pixels that a pressed pointer must move before it drags.</summary>
    public float DragThreshold { get; set; } = 10;

    public bool MultiTouch { get; set; } = true;

    /// <summary>The first pointer, in pixels of the game's area from its lower left corner.</summary>
    public Vector2 PointerPosition => throw new NotImplementedException();

    public bool PointerWentDown => throw new NotImplementedException();

    public bool PointerIsDown => throw new NotImplementedException();

    public bool PointerWentUp => throw new NotImplementedException();

    /// <summary>In this frame.</summary>
    public bool WentDown(Key key) => throw new NotImplementedException();

    public bool IsDown(Key key) => throw new NotImplementedException();

    public bool WentUp(Key key) => throw new NotImplementedException();

    public void StartTyping() => throw new NotImplementedException();

    public void StopTyping() => throw new NotImplementedException();

    /// <summary>The topmost graphic that takes a tap here.</summary>
    public Graphic? Hit(Vector2 screen) => throw new NotImplementedException();

    public void Press(Vector2 screen, int pointer = 0) => throw new NotImplementedException();

    public void Move(Vector2 screen, int pointer = 0) => throw new NotImplementedException();

    public void Release(Vector2 screen, int pointer = 0) => throw new NotImplementedException();

    public void Wheel(Vector2 screen, Vector2 steps) => throw new NotImplementedException();

    public void KeyDown(Key key) => throw new NotImplementedException();

    public void KeyUp(Key key) => throw new NotImplementedException();

    public void Type(string text) => TextEntered?.Invoke(text);
}
