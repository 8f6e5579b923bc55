namespace Tessaro.Engine;

/// <summary>The keys that the game asks for. What is typed arrives as text, see <see cref="Input.TextEntered"/>.</summary>
public enum Key
{
    /// <summary>Also the back key of a device.</summary>
    Escape,
    Enter,
    Tab,
    Space,
    Backspace,
    Delete,
    Left,
    Right,
    Up,
    Down,
    Home,
    End,
    PageUp,
    PageDown,
    Copy,
    Cut,
    Paste,
    SelectAll,
    F1,
}
