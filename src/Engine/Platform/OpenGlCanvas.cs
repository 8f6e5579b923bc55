using System.Runtime.InteropServices;
using SDL;
using SkiaSharp;
using static SDL.SDL3;

namespace Tessaro.Engine;

/// <summary>The graphics card draws, or what stands in for one.</summary>
internal sealed unsafe class OpenGlCanvas : WindowCanvas
{
    private const int Core = 1;
    private const int Embedded = 4;
    private const uint Rgba8 = 0x8058;
    private const uint RendererName = 0x1F01;

    /// <summary>What Skia may keep between frames. Left to itself it fills 256 MB with textures that it might use again.</summary>
    private const long SpareForLetters = 8 << 20;

    /// <summary>Masks and fading figures are drawn on layers, some as large as the window.</summary>
    private const int SpareLayers = 3;

    private readonly SDL_GLContextState* native;
    private readonly GRContext context;

    /// <summary>Without a screen nobody waits for the frames, and they would pile up.</summary>
    private readonly bool hasNoScreen = SDL_GetCurrentVideoDriver() == "offscreen";

    private GRBackendRenderTarget? target;
    private readonly CommandPlayer player = new();
    private SKSurface? surface;

    private OpenGlCanvas(SDL_Window* window, SDL_GLContextState* native, GRContext context)
        : base(window)
    {
        this.native = native;
        this.context = context;
        SDL_GL_SetSwapInterval(1);
    }

    public override GRContext Context => context;

    /// <summary>What draws, in its driver's words.</summary>
    public string Renderer
    {
        get
        {
            var read = (delegate* unmanaged<uint, nint>)SDL_GL_GetProcAddress("glGetString"u8);
            return (read == null ? null : Marshal.PtrToStringUTF8(read(RendererName))) ?? "";
        }
    }

    /// <summary>Null where OpenGL is missing or too old.</summary>
    public static OpenGlCanvas? Open(string title, int width, int height) =>
        Open(title, width, height, Core, 3, 3) ?? Open(title, width, height, Embedded, 3, 0);

    public override DrawList Begin(int width, int height)
    {
        if (context.IsAbandoned)
            throw new InvalidOperationException("The graphics card was reset.");
        if (target is null || target.Width != width || target.Height != height)
            Resize(width, height);

        return base.Begin(width, height);
    }

    public override void Dispose()
    {
        player.Dispose();
        surface?.Dispose();
        target?.Dispose();
        context.AbandonContext(releaseResources: true);
        context.Dispose();
        SDL_GL_DestroyContext(native);
        base.Dispose();
    }

    /// <summary>All of it: after a swap, the card promises nothing about what the next picture starts with.</summary>
    protected override void Draw(DrawList frame, List<Tile> changed)
    {
        player.Play(frame, surface!.Canvas, context);
        context.Flush();
        if (hasNoScreen)
            context.Submit(true);
        SDL_GL_SwapWindow(Window);
    }

    private static OpenGlCanvas? Open(string title, int width, int height, int profile, int major, int minor)
    {
        SDL_GL_SetAttribute(SDL_GLAttr.SDL_GL_CONTEXT_PROFILE_MASK, profile);
        SDL_GL_SetAttribute(SDL_GLAttr.SDL_GL_CONTEXT_MAJOR_VERSION, major);
        SDL_GL_SetAttribute(SDL_GLAttr.SDL_GL_CONTEXT_MINOR_VERSION, minor);
        SDL_GL_SetAttribute(SDL_GLAttr.SDL_GL_STENCIL_SIZE, 8);
        var window = SDL_CreateWindow(title, width, height, Flags | SDL_WindowFlags.SDL_WINDOW_OPENGL);
        if (window == null)
            return null;

        var native = SDL_GL_CreateContext(window);
        if (native != null)
        {
            // Skia would take a present but unused EGL for the one in use, and crash.
            using var functions = GRGlInterface.Create(static name => name.StartsWith("egl") ? 0 : SDL_GL_GetProcAddress(name));
            if (functions is not null && GRContext.CreateGl(functions) is { } context)
                return new OpenGlCanvas(window, native, context);

            SDL_GL_DestroyContext(native);
        }

        SDL_DestroyWindow(window);
        return null;
    }

    private void Resize(int width, int height)
    {
        surface?.Dispose();
        target?.Dispose();
        context.SetResourceCacheLimit(SpareForLetters + SpareLayers * 4L * width * height);
        target = new GRBackendRenderTarget(width, height, 0, 8, new GRGlFramebufferInfo(0, Rgba8));
        surface = SKSurface.Create(context, target, GRSurfaceOrigin.BottomLeft, SKColorType.Rgba8888)
            ?? throw new InvalidOperationException($"A window of {width} x {height} can't be drawn on.");
    }
}
