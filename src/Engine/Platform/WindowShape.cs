using SDL;
using static SDL.SDL3;

namespace Tessaro.Engine;

/// <summary>Places a native window on the desktop and sees to it that all of it stays on the screen.</summary>
internal sealed unsafe class WindowShape
{
    private const int LeastWidth = 270;

    /// <summary>No limit: a wide window shows more of the alley.</summary>
    private const float AnyWidth = 100;

    /// <summary>At a scale of 1. Some systems only know it once the window is open.</summary>
    private const int UsualTitleBar = 40;

    private readonly SDL_Window* window;

    /// <summary>A maximised or full-screen window can't tell where it would go back to, so that is kept here.</summary>
    private WindowPlace last;

    private bool isRestored;

    public WindowShape(SDL_Window* window, WindowPlace place)
    {
        this.window = window;
        last = place;
        SDL_SetWindowMinimumSize(window, LeastWidth, (int)(LeastWidth * Screen.LeastCanvasHeight / Screen.CanvasWidth));
        SDL_SetWindowAspectRatio(window, Screen.CanvasWidth / Screen.MostCanvasHeight, AnyWidth);
        SDL_SetWindowPosition(window, place.X, place.Y);
        if (place.Mode is WindowMode.Maximised)
            SDL_MaximizeWindow(window);
        else if (place.Mode is WindowMode.FullScreen)
            SDL_SetWindowFullscreen(window, true);
        SDL_SyncWindow(window);
    }

    public WindowPlace Place
    {
        get
        {
            NotePlace();
            return last;
        }
    }

    /// <summary>For a window that isn't open yet.</summary>
    /// <param name="last">Where it stood when the program ended; that screen may be gone, or smaller now.</param>
    public static WindowPlace Choose(WindowPlace? last)
    {
        var display = last is null ? SDL_GetPrimaryDisplay() : DisplayAt(last);
        var scale = ScaleOf(display);
        var free = FreeOn(display, new Insets(0, UsualTitleBar * scale, 0, 0));
        return last?.FitInto(free) ?? WindowPlace.ForNewPlayer(free, scale);
    }

    /// <summary>Hears what happens to the window and to the screens.</summary>
    public void Handle(SDL_EventType what)
    {
        switch (what)
        {
            case SDL_EventType.SDL_EVENT_WINDOW_RESTORED:
                isRestored = true; // its old size comes next
                break;
            case SDL_EventType.SDL_EVENT_WINDOW_RESIZED when isRestored:
                isRestored = false;
                KeepOnScreen();
                break;
            case SDL_EventType.SDL_EVENT_WINDOW_RESIZED or SDL_EventType.SDL_EVENT_WINDOW_MOVED:
                NotePlace(); // the next event may be that it was maximised
                break;
            case SDL_EventType.SDL_EVENT_WINDOW_DISPLAY_CHANGED
            or SDL_EventType.SDL_EVENT_WINDOW_DISPLAY_SCALE_CHANGED
            or SDL_EventType.SDL_EVENT_DISPLAY_DESKTOP_MODE_CHANGED
            or SDL_EventType.SDL_EVENT_DISPLAY_USABLE_BOUNDS_CHANGED:
                KeepOnScreen();
                break;
        }
    }

    public void ToggleFullScreen() =>
        SDL_SetWindowFullscreen(window, !SDL_GetWindowFlags(window).HasFlag(SDL_WindowFlags.SDL_WINDOW_FULLSCREEN));

    /// <summary>Where it fits, the player's choice stands.</summary>
    private void KeepOnScreen()
    {
        if (Place is not { Mode: WindowMode.Normal } place)
            return;

        int top,
            left,
            bottom,
            right;
        SDL_GetWindowBordersSize(window, &top, &left, &bottom, &right);
        var free = FreeOn(SDL_GetDisplayForWindow(window), new Insets(left, top, right, bottom));
        if (place.Width <= free.Width && place.Height <= free.Height)
            return;

        place = place.FitInto(free);
        SDL_SetWindowSize(window, place.Width, place.Height);
        SDL_SetWindowPosition(window, place.X, place.Y);
    }

    private void NotePlace()
    {
        var flags = SDL_GetWindowFlags(window);
        if (flags.HasFlag(SDL_WindowFlags.SDL_WINDOW_MINIMIZED))
            return;

        last =
            flags.HasFlag(SDL_WindowFlags.SDL_WINDOW_FULLSCREEN) ? last with { Mode = WindowMode.FullScreen }
            : flags.HasFlag(SDL_WindowFlags.SDL_WINDOW_MAXIMIZED) ? last with { Mode = WindowMode.Maximised }
            : ReadPlace();
    }

    private WindowPlace ReadPlace()
    {
        int x,
            y,
            width,
            height;
        SDL_GetWindowPosition(window, &x, &y);
        SDL_GetWindowSize(window, &width, &height);
        return new WindowPlace(x, y, width, height);
    }

    private static SDL_DisplayID DisplayAt(WindowPlace place)
    {
        var rect = new SDL_Rect
        {
            x = place.X,
            y = place.Y,
            w = place.Width,
            h = place.Height,
        };
        return SDL_GetDisplayForRect(&rect);
    }

    private static float ScaleOf(SDL_DisplayID display) => Math.Max(1, SDL_GetDisplayContentScale(display));

    /// <summary>What the taskbar and the window's own frame leave of the screen.</summary>
    private static WindowPlace FreeOn(SDL_DisplayID display, Insets frame)
    {
        SDL_Rect free;
        if (!SDL_GetDisplayUsableBounds(display, &free))
            free = new SDL_Rect { w = (int)Screen.CanvasWidth, h = (int)Screen.UsualCanvasHeight };
        return new WindowPlace(
            free.x + (int)frame.Left,
            free.y + (int)frame.Top,
            free.w - (int)(frame.Left + frame.Right),
            free.h - (int)(frame.Top + frame.Bottom)
        );
    }
}
