using System.Threading.Tasks;
using SDL;
using SkiaSharp;
using static SDL.SDL3;

namespace Tessaro.Engine;

/// <summary>
/// The processor draws, straight into the window's own pixels. It first notes down what a frame consists of, and then draws
/// that in strips, on all cores.
/// </summary>
internal sealed unsafe class ProcessorCanvas : WindowCanvas
{
    /// <summary>More would even out the work of the cores, but a figure that lies in several strips is drawn in each.</summary>
    private const int StripCount = 8;

    private readonly SKPictureRecorder recorder = new();
    private readonly SKSurface?[] strips = new SKSurface?[StripCount];
    private readonly Action<int> drawStrip;
    private SKPicture? frame;
    private nint pixels;
    private SKSizeI size;

    private ProcessorCanvas(SDL_Window* window)
        : base(window)
    {
        drawStrip = index => strips[index]?.Canvas.DrawPicture(frame!);
        SDL_SetWindowSurfaceVSync(window, 1);
    }

    public static ProcessorCanvas Open(string title, int width, int height)
    {
        SDL_SetHint(SDL_HINT_FRAMEBUFFER_ACCELERATION, "0"u8); // else it takes the way through OpenGL after all
        var window = SDL_CreateWindow(title, width, height, Flags);
        return window != null
            ? new ProcessorCanvas(window)
            : throw new InvalidOperationException($"No window can be opened: {SDL_GetError()}");
    }

    public override SKCanvas Begin(int width, int height) => recorder.BeginRecording(SKRect.Create(width, height));

    public override void Show()
    {
        var native = SDL_GetWindowSurface(Window);
        if (native == null)
            throw new InvalidOperationException($"The window can't be drawn on: {SDL_GetError()}");
        if (pixels != native->pixels || size != new SKSizeI(native->w, native->h))
            CutIntoStrips(native);

        using (frame = recorder.EndRecording())
            Parallel.For(0, StripCount, drawStrip);
        SDL_UpdateWindowSurface(Window);
    }

    public override void Dispose()
    {
        foreach (var strip in strips)
            strip?.Dispose();
        recorder.Dispose();
        base.Dispose();
    }

    private void CutIntoStrips(SDL_Surface* native)
    {
        (pixels, size) = (native->pixels, new SKSizeI(native->w, native->h));
        for (var i = 0; i < StripCount; i++)
        {
            var (top, bottom) = (i * size.Height / StripCount, (i + 1) * size.Height / StripCount);
            var info = new SKImageInfo(size.Width, bottom - top, SKColorType.Bgra8888, SKAlphaType.Premul);
            strips[i]?.Dispose();
            strips[i] = SKSurface.Create(info, pixels + top * native->pitch, native->pitch);
            strips[i]?.Canvas.Translate(0, -top);
        }
    }
}
