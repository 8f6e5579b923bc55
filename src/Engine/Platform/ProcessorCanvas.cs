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

    private const SDL_PixelFormat Format = SDL_PixelFormat.SDL_PIXELFORMAT_XRGB8888;

    private readonly SKPictureRecorder recorder = new();
    private readonly SKSurface?[] strips = new SKSurface?[StripCount];
    private readonly Action<int> drawStrip;
    private SKPicture? frame;

    /// <summary>For a screen of fewer colours; null where the strips can draw straight into the window's pixels.</summary>
    private SDL_Surface* converted;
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

    public override SKCanvas Begin(int width, int height)
    {
        if (recorder.RecordingCanvas is not null)
            recorder.EndRecording().Dispose(); // a frame that wasn't shown would be drawn beneath this one

        return recorder.BeginRecording(SKRect.Create(width, height));
    }

    public override void Show()
    {
        var native = SDL_GetWindowSurface(Window);
        if (native == null)
            throw new InvalidOperationException($"The window can't be drawn on: {SDL_GetError()}");
        if (pixels != native->pixels || size != new SKSizeI(native->w, native->h))
            CutIntoStrips(native);

        using (frame = recorder.EndRecording())
            Parallel.For(0, StripCount, drawStrip);
        if (converted != null)
            SDL_BlitSurface(converted, null, native, null);
        SDL_UpdateWindowSurface(Window);
    }

    public override void Dispose()
    {
        foreach (var strip in strips)
            strip?.Dispose();
        recorder.Dispose();
        SDL_DestroySurface(converted);
        base.Dispose();
    }

    private void CutIntoStrips(SDL_Surface* native)
    {
        (pixels, size) = (native->pixels, new SKSizeI(native->w, native->h));
        SDL_DestroySurface(converted);
        converted = native->format is Format ? null : SDL_CreateSurface(native->w, native->h, Format);
        var target = converted == null ? native : converted;
        for (var i = 0; i < StripCount; i++)
        {
            var (top, bottom) = (i * size.Height / StripCount, (i + 1) * size.Height / StripCount);
            var info = new SKImageInfo(size.Width, bottom - top, SKColorType.Bgra8888, SKAlphaType.Premul);
            strips[i]?.Dispose();
            strips[i] = SKSurface.Create(info, target->pixels + top * target->pitch, target->pitch);
            strips[i]?.Canvas.Translate(0, -top);
        }
    }
}
