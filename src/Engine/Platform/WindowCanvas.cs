using SDL;
using SkiaSharp;
using static SDL.SDL3;

namespace Tessaro.Engine;

/// <summary>A native window and the way in which it is drawn on.</summary>
internal abstract unsafe class WindowCanvas(SDL_Window* window) : IDisposable
{
    protected const SDL_WindowFlags Flags = SDL_WindowFlags.SDL_WINDOW_RESIZABLE | SDL_WindowFlags.SDL_WINDOW_HIGH_PIXEL_DENSITY;

    public SDL_Window* Window => window;

    /// <summary>Null where the processor draws.</summary>
    public virtual GRContext? Context => null;

    public abstract SKCanvas Begin(int width, int height);

    /// <summary>Puts the finished frame on the screen, and waits for the screen where that is possible.</summary>
    public abstract void Show();

    public virtual void Dispose() => SDL_DestroyWindow(window);
}
