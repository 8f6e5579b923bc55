using SDL;
using SkiaSharp;
using static SDL.SDL3;

namespace Tessaro.Engine;

/// <summary>What stands for the window in its frame and in the taskbar.</summary>
internal static unsafe class WindowIcon
{
    public static void Show(SDL_Window* window, byte[] file)
    {
        using var drawn = SKBitmap.Decode(file);
        using var picture = drawn?.Resize(
            new SKImageInfo(256, 256, SKColorType.Rgba8888, SKAlphaType.Unpremul),
            new SKSamplingOptions(SKCubicResampler.Mitchell)
        );
        if (picture is null)
        {
            Log.Warning("The window's icon is no picture, or damaged: the window has none.");
            return;
        }

        var icon = SDL_CreateSurfaceFrom(
            picture.Width,
            picture.Height,
            SDL_PixelFormat.SDL_PIXELFORMAT_ABGR8888,
            picture.GetPixels(),
            picture.RowBytes
        );
        SDL_SetWindowIcon(window, icon);
        SDL_DestroySurface(icon);
    }
}
