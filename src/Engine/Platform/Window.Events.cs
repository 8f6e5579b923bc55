using SDL;
using static SDL.SDL3;

namespace Tessaro.Engine;

/// <summary>What the system tells the window. What the player does goes on to the stage.</summary>
public sealed unsafe partial class Window
{
    private void WaitForEvent(int milliseconds)
    {
        SDL_Event next;
        if (SDL_WaitEventTimeout(&next, milliseconds))
            Handle(next);
    }

    private void HandleEvents()
    {
        SDL_Event next;
        while (SDL_PollEvent(&next))
            Handle(next);
    }

    private void Handle(in SDL_Event next)
    {
        if (IsFromPlayer(next.Type))
            pace.Touch();
        isAnswerDue |= IsClick(next.Type);
        if (MayLosePicture(next.Type))
        {
            canvas!.Forget();
            pace.DrawNext();
        }

        shape!.Handle(next.Type);

        switch (next.Type)
        {
            case SDL_EventType.SDL_EVENT_KEY_DOWN when IsFullScreenKey(next.key):
                shape!.ToggleFullScreen();
                break;
            case SDL_EventType.SDL_EVENT_QUIT or SDL_EventType.SDL_EVENT_WINDOW_CLOSE_REQUESTED:
                isClosed = true;
                break;
            case SDL_EventType.SDL_EVENT_WINDOW_MINIMIZED or SDL_EventType.SDL_EVENT_WINDOW_HIDDEN:
                isHidden = true;
                GarbageWatch.CloseGaps();
                break;
            case SDL_EventType.SDL_EVENT_WINDOW_RESTORED
            or SDL_EventType.SDL_EVENT_WINDOW_SHOWN
            or SDL_EventType.SDL_EVENT_WINDOW_MAXIMIZED:
                isHidden = isCovered = false;
                break;
            case SDL_EventType.SDL_EVENT_WINDOW_OCCLUDED:
                isCovered = true;
                break;
            case SDL_EventType.SDL_EVENT_WINDOW_EXPOSED:
                isCovered = false;
                break;
            case SDL_EventType.SDL_EVENT_WINDOW_FOCUS_GAINED or SDL_EventType.SDL_EVENT_WINDOW_FOCUS_LOST:
                app!.SetFocus(next.Type is SDL_EventType.SDL_EVENT_WINDOW_FOCUS_GAINED);
                break;
            case SDL_EventType.SDL_EVENT_WINDOW_DISPLAY_CHANGED:
                MeasureFrame(canvas!.Window);
                break;
            case SDL_EventType.SDL_EVENT_WINDOW_DISPLAY_SCALE_CHANGED:
                isFitted = false;
                break;
            default:
                FitArea(); // what the player points at depends on it
                input!.Handle(next);
                break;
        }
    }

    /// <summary>F11, or Alt and Enter, as in other games.</summary>
    private static bool IsFullScreenKey(in SDL_KeyboardEvent key) =>
        !key.repeat
        && (key.key is SDL_Keycode.SDLK_F11 || (key.key is SDL_Keycode.SDLK_RETURN && (key.mod & SDL_Keymod.SDL_KMOD_ALT) != 0));

    private static bool IsFromPlayer(SDL_EventType type) =>
        type
            is SDL_EventType.SDL_EVENT_MOUSE_MOTION
                or SDL_EventType.SDL_EVENT_MOUSE_BUTTON_DOWN
                or SDL_EventType.SDL_EVENT_MOUSE_WHEEL
                or SDL_EventType.SDL_EVENT_FINGER_DOWN
                or SDL_EventType.SDL_EVENT_FINGER_MOTION
                or SDL_EventType.SDL_EVENT_KEY_DOWN
                or SDL_EventType.SDL_EVENT_WINDOW_FOCUS_GAINED
                or SDL_EventType.SDL_EVENT_WINDOW_RESTORED
                or SDL_EventType.SDL_EVENT_WINDOW_RESIZED;

    /// <summary>Not the wheel or a movement: they come so often that the window would do nothing but draw.</summary>
    private static bool IsClick(SDL_EventType type) =>
        type
            is SDL_EventType.SDL_EVENT_MOUSE_BUTTON_DOWN
                or SDL_EventType.SDL_EVENT_MOUSE_BUTTON_UP
                or SDL_EventType.SDL_EVENT_FINGER_DOWN
                or SDL_EventType.SDL_EVENT_FINGER_UP
                or SDL_EventType.SDL_EVENT_KEY_DOWN;

    /// <summary>Whether the window may be empty now, or partly so. Not every system keeps what was covered.</summary>
    private static bool MayLosePicture(SDL_EventType type) =>
        type
            is SDL_EventType.SDL_EVENT_WINDOW_EXPOSED
                or SDL_EventType.SDL_EVENT_WINDOW_SHOWN
                or SDL_EventType.SDL_EVENT_WINDOW_RESTORED
                or SDL_EventType.SDL_EVENT_WINDOW_RESIZED
                or SDL_EventType.SDL_EVENT_WINDOW_PIXEL_SIZE_CHANGED
                or SDL_EventType.SDL_EVENT_WINDOW_DISPLAY_CHANGED;
}
