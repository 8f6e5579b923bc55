using System.Numerics;
using SDL;
using static SDL.SDL3;

namespace Tessaro.Engine;

/// <summary>Tells a stage's input what the window hears of mouse, fingers and keys.</summary>
public sealed unsafe class WindowInput(Input input, Screen screen)
{
    private const int LeftButton = 1;

    /// <summary>
    /// Linux often reports a touchpad's quick click twice. A press that follows a release so soon, in nanoseconds, belongs to the
    /// same click: no hand is as fast.
    /// </summary>
    private const ulong SameClick = 30_000_000;

    private static readonly Dictionary<SDL_Keycode, Key> Keys = new()
    {
        [SDL_Keycode.SDLK_ESCAPE] = Key.Escape,
        [SDL_Keycode.SDLK_AC_BACK] = Key.Escape,
        [SDL_Keycode.SDLK_RETURN] = Key.Enter,
        [SDL_Keycode.SDLK_KP_ENTER] = Key.Enter,
        [SDL_Keycode.SDLK_TAB] = Key.Tab,
        [SDL_Keycode.SDLK_SPACE] = Key.Space,
        [SDL_Keycode.SDLK_BACKSPACE] = Key.Backspace,
        [SDL_Keycode.SDLK_DELETE] = Key.Delete,
        [SDL_Keycode.SDLK_LEFT] = Key.Left,
        [SDL_Keycode.SDLK_RIGHT] = Key.Right,
        [SDL_Keycode.SDLK_UP] = Key.Up,
        [SDL_Keycode.SDLK_DOWN] = Key.Down,
        [SDL_Keycode.SDLK_HOME] = Key.Home,
        [SDL_Keycode.SDLK_END] = Key.End,
        [SDL_Keycode.SDLK_PAGEUP] = Key.PageUp,
        [SDL_Keycode.SDLK_PAGEDOWN] = Key.PageDown,
        [SDL_Keycode.SDLK_F1] = Key.F1,
    };

    private static readonly Dictionary<SDL_Keycode, Key> Shortcuts = new()
    {
        [SDL_Keycode.SDLK_C] = Key.Copy,
        [SDL_Keycode.SDLK_X] = Key.Cut,
        [SDL_Keycode.SDLK_V] = Key.Paste,
        [SDL_Keycode.SDLK_A] = Key.SelectAll,
    };

    /// <summary>The finger of each pointer, if it is down.</summary>
    private readonly List<SDL_FingerID> fingers = [];
    private ulong lastRelease;
    private bool missedRelease;

    /// <summary>Pixels for each of the window's units.</summary>
    public float Density { get; set; } = 1;

    public void Handle(in SDL_Event what)
    {
        switch (what.Type)
        {
            case SDL_EventType.SDL_EVENT_MOUSE_BUTTON_DOWN when what.button.button == LeftButton:
                if (what.button.timestamp - lastRelease > SameClick)
                    input.Press(Place(what.button.x, what.button.y));
                break;
            case SDL_EventType.SDL_EVENT_MOUSE_BUTTON_UP when what.button.button == LeftButton:
                lastRelease = what.button.timestamp;
                input.Release(Place(what.button.x, what.button.y));
                break;
            case SDL_EventType.SDL_EVENT_MOUSE_MOTION:
                input.Move(Place(what.motion.x, what.motion.y));
                break;
            case SDL_EventType.SDL_EVENT_WINDOW_MOUSE_LEAVE:
                input.Leave();
                break;
            case SDL_EventType.SDL_EVENT_MOUSE_WHEEL:
                input.Wheel(Place(what.wheel.mouse_x, what.wheel.mouse_y), new Vector2(what.wheel.x, what.wheel.y));
                break;
            case SDL_EventType.SDL_EVENT_FINGER_DOWN
            or SDL_EventType.SDL_EVENT_FINGER_MOTION
            or SDL_EventType.SDL_EVENT_FINGER_UP
            or SDL_EventType.SDL_EVENT_FINGER_CANCELED:
                HandleFinger(what.tfinger);
                break;
            case SDL_EventType.SDL_EVENT_KEY_DOWN when !what.key.repeat: // else the key that closed a commercial goes on in the game
                if (FindKey(what.key) is { } pressed)
                    input.KeyDown(pressed);
                break;
            case SDL_EventType.SDL_EVENT_KEY_UP:
                HandleKeyUp(what.key);
                break;
            case SDL_EventType.SDL_EVENT_TEXT_INPUT:
                input.Type(what.text.GetText() ?? "");
                break;
        }
    }

    /// <summary>
    /// On Linux, SDL hears nothing of a release over another window. It takes the next press for a repeated one and doesn't report it,
    /// so that has to be found here. To be called in each frame.
    /// </summary>
    public void FindSwallowedPress(SDL_Window* window, bool hasFocus)
    {
        if (!HasLeft(SDL_GetMouseState(null, null)) || input.PointerIsDown)
        {
            missedRelease = false;
            return;
        }

        float x,
            y;
        int left,
            top;
        var isDown = HasLeft(SDL_GetGlobalMouseState(&x, &y));
        SDL_GetWindowPosition(window, &left, &top);
        FindSwallowedPress(isDown, new Vector2(x - left, y - top) * Density, hasFocus);
    }

    /// <param name="isDown">The left button, wherever the mouse is.</param>
    /// <param name="pixel">Of the window, or beside it.</param>
    public void FindSwallowedPress(bool isDown, Vector2 pixel, bool hasFocus)
    {
        if (!isDown)
            missedRelease = true;
        else if (pixel != Vector2.Clamp(pixel, Vector2.Zero, screen.WindowSize - Vector2.One))
            missedRelease = false; // who moves the window or drags its edge may come inside with the same press
        else if (missedRelease && hasFocus)
            input.Press(PlaceOfPixel(pixel));
    }

    private static bool HasLeft(SDL_MouseButtonFlags buttons) => (buttons & SDL_MouseButtonFlags.SDL_BUTTON_LMASK) != 0;

    private Vector2 Place(float x, float y) => PlaceOfPixel(new Vector2(x, y) * Density);

    /// <summary>
    /// From the window's pixels, y down, to those of the game's area, y up. It is the pixel's middle: the upper edge of the top
    /// row lies outside whatever fills the window, and clicks there would reach what is beneath.
    /// </summary>
    private Vector2 PlaceOfPixel(Vector2 pixel)
    {
        var inArea = pixel + new Vector2(0.5f) - screen.Margin;
        return new Vector2(inArea.X, screen.Size.Y - inArea.Y);
    }

    private void HandleFinger(in SDL_TouchFingerEvent finger)
    {
        var place = PlaceOfPixel(
            Vector2.Min(new Vector2(finger.x, finger.y) * screen.WindowSize, screen.WindowSize - Vector2.One)
        );
        if (finger.type is SDL_EventType.SDL_EVENT_FINGER_DOWN)
        {
            input.Press(place, PointerFor(finger.fingerID));
            return;
        }

        var pointer = fingers.IndexOf(finger.fingerID);
        if (pointer < 0)
            return;

        if (finger.type is SDL_EventType.SDL_EVENT_FINGER_MOTION)
        {
            input.Move(place, pointer);
            return;
        }

        fingers[pointer] = default;
        if (finger.type is SDL_EventType.SDL_EVENT_FINGER_CANCELED)
            input.Cancel(place, pointer);
        else
            input.Release(place, pointer);
    }

    /// <summary>The lowest number that no other finger has.</summary>
    private int PointerFor(SDL_FingerID finger)
    {
        var free = fingers.IndexOf(default);
        if (free < 0)
        {
            free = fingers.Count;
            fingers.Add(default);
        }

        fingers[free] = finger;
        return free;
    }

    private static Key? FindKey(in SDL_KeyboardEvent key)
    {
        const SDL_Keymod Command = SDL_Keymod.SDL_KMOD_CTRL | SDL_Keymod.SDL_KMOD_GUI;
        if ((key.mod & Command) != 0 && Shortcuts.TryGetValue(key.key, out var shortcut))
            return shortcut;
        return Keys.TryGetValue(key.key, out var known) ? known : null;
    }

    private void HandleKeyUp(in SDL_KeyboardEvent key)
    {
        // Ctrl may have been let go of first: the shortcut's key is up all the same.
        if (Shortcuts.TryGetValue(key.key, out var shortcut))
            input.KeyUp(shortcut);
        else if (FindKey(key) is { } known)
            input.KeyUp(known);
    }
}
