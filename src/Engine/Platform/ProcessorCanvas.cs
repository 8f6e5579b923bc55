using SDL;
using SkiaSharp;
using static SDL.SDL3;

namespace Tessaro.Engine;

/// <summary>The processor draws, straight into the window's own pixels.</summary>
internal sealed unsafe class ProcessorCanvas : WindowCanvas
{
    private SKSurface? surface;
    private nint pixels;
    private SKSizeI size;

    private ProcessorCanvas(SDL_Window* window)
        : base(window) => SDL_SetWindowSurfaceVSync(window, 1);

    public static ProcessorCanvas Open(string title, int width, int height)
    {
        SDL_SetHint(SDL_HINT_FRAMEBUFFER_ACCELERATION, "0"u8); // else it takes the way through OpenGL after all
        var window = SDL_CreateWindow(title, width, height, Flags);
        return window != null
            ? new ProcessorCanvas(window)
            : throw new InvalidOperationException($"No window can be opened: {SDL_GetError()}");
    }

    public override SKCanvas Begin(int width, int height)
    {
        var native = SDL_GetWindowSurface(Window);
        if (native == null)
            throw new InvalidOperationException($"The window can't be drawn on: {SDL_GetError()}");

        var info = new SKImageInfo(native->w, native->h, SKColorType.Bgra8888, SKAlphaType.Premul);
        if (surface is null || pixels != native->pixels || size != info.Size)
        {
            surface?.Dispose();
            (pixels, size) = (native->pixels, info.Size);
            surface = SKSurface.Create(info, pixels, native->pitch);
        }

        return surface.Canvas;
    }

    public override void Show() => SDL_UpdateWindowSurface(Window);

    public override void Dispose()
    {
        surface?.Dispose();
        base.Dispose();
    }
}
