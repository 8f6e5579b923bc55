using SDL;
using SkiaSharp;
using static SDL.SDL3;

namespace Tessaro.Engine;

/// <summary>A native window and the way in which it is drawn on.</summary>
internal abstract unsafe class WindowCanvas : IDisposable
{
    protected const SDL_WindowFlags Flags = SDL_WindowFlags.SDL_WINDOW_RESIZABLE | SDL_WindowFlags.SDL_WINDOW_HIGH_PIXEL_DENSITY;

    private readonly Damage damage = new();
    private DrawList next;
    private DrawList shown;
    private bool isShownKnown;

    protected WindowCanvas(SDL_Window* window)
    {
        Window = window;
        var numbers = new ScopeNumbers();
        (next, shown) = (new DrawList(numbers), new DrawList(numbers));
    }

    public SDL_Window* Window { get; }

    /// <summary>Null where the processor draws.</summary>
    public virtual GRContext? Context => null;

    /// <summary>For the commands of the next frame.</summary>
    public virtual DrawList Begin(int width, int height)
    {
        next.Begin(width, height);
        return next;
    }

    /// <summary>Puts the finished frame on the screen, unless that shows the same already.</summary>
    public void Show()
    {
        var tiles = damage.Find(next, isShownKnown ? shown : null);
        isShownKnown = false; // in case it fails halfway
        if (tiles.Count > 0)
            Draw(next, tiles);
        isShownKnown = true;
        (next, shown) = (shown, next);
    }

    /// <summary>The system may have lost what the window showed: the next frame is drawn whole.</summary>
    public void Forget() => isShownKnown = false;

    public virtual void Dispose() => SDL_DestroyWindow(Window);

    /// <param name="changed">Outside of these, the frame is the same as the one before.</param>
    protected abstract void Draw(DrawList frame, List<Tile> changed);
}
