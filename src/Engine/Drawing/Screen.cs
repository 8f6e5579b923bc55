using System.Numerics;
using SkiaSharp;

namespace Tessaro.Engine;

/// <summary>
/// What the player looks at: <c>stage.Get&lt;Screen&gt;()</c>. The game's area keeps a portrait shape inside whatever
/// the window offers, and the main canvas fills it: 720 units wide, 960 to 1560 high.
/// </summary>
public sealed class Screen : IDisposable
{
    public const float CanvasWidth = 720;
    public const float LeastCanvasHeight = 960;
    public const float UsualCanvasHeight = 1280;
    public const float MostCanvasHeight = 1560;
    public const float UnitsPerWorldUnit = 100;

    private StagePainter? painter;

    public Screen()
    {
        Canvas = new SceneObject("Canvas");
        Canvas.Transform.LocalScale = new Vector3(1 / UnitsPerWorldUnit, 1 / UnitsPerWorldUnit, 1 / UnitsPerWorldUnit);
        Resize(720, 1280);
    }

    /// <summary>The game's area got another size or shape.</summary>
    public event Action? Resized;

    /// <summary>The main canvas: views are placed below it.</summary>
    public SceneObject Canvas { get; }

    public Camera Camera { get; } = new();

    /// <summary>Of the game's area, in pixels.</summary>
    public Vector2 Size => Camera.PixelSize;

    /// <summary>Of the whole window, in pixels. The game's area stands in its middle.</summary>
    public Vector2 WindowSize { get; private set; }

    /// <summary>How many pixels the window has on the left of the game's area, and above it.</summary>
    public Vector2 Margin => Vector2.Truncate((WindowSize - Size) / 2);

    /// <summary>How much room the window has on each side of the game's area, in units of the canvas.</summary>
    public float RoomBeside => Margin.X * CanvasWidth / Size.X;

    /// <summary>The part of the world that the window shows, with what is beside the game's area.</summary>
    public Rect View
    {
        get
        {
            var corner = Camera.ToWorld(-Margin);
            return new Rect(corner, Camera.ToWorld(Size + Margin) - corner);
        }
    }

    /// <summary>Where the game's area stands in the window, with y down.</summary>
    internal SKRect Area => SKRect.Create(Margin.X, Margin.Y, Size.X, Size.Y);

    /// <summary>What a window shows beside the game's area, where it is wider.</summary>
    public Sides? Sides { get; set; }

    /// <summary>The part of the game's area that nothing of the device covers, in pixels.</summary>
    public Rect SafeArea { get; private set; }

    public float Dpi { get; private set; }

    /// <summary>Fits the game's area into a window of so many pixels.</summary>
    public void Resize(int width, int height, float dpi = 96)
    {
        var aspect = ChooseAspect((float)width / height);
        var size =
            width > height * aspect
                ? new Vector2(MathF.Round(height * aspect), height)
                : new Vector2(width, MathF.Round(width / aspect));
        Dpi = dpi;
        WindowSize = new Vector2(width, height);
        Camera.PixelSize = size;
        SafeArea = new Rect(Vector2.Zero, size);
        Canvas.Transform.Size = new Vector2(CanvasWidth, CanvasWidth / aspect);
        Camera.OrthographicSize = CanvasWidth / aspect / UnitsPerWorldUnit / 2;
        Stage.RaiseGuarded(Resized, static listener => listener(), this);
    }

    /// <summary>For another stage in the same window, which has the same beside it.</summary>
    internal void ResizeLike(Screen other)
    {
        Sides = other.Sides;
        Resize((int)other.WindowSize.X, (int)other.WindowSize.Y, other.Dpi);
    }

    /// <summary>
    /// A window that is wider than the widest canvas, a maximised one for example, leaves room at the sides anyway. So the
    /// canvas gets higher again there, up to its usual height, and shows more at once.
    /// </summary>
    private static float ChooseAspect(float window)
    {
        const float Widest = CanvasWidth / LeastCanvasHeight;
        return window > Widest
            ? Math.Max(Widest - (window - Widest), CanvasWidth / UsualCanvasHeight)
            : Math.Max(window, CanvasWidth / MostCanvasHeight);
    }

    /// <summary>Draws the stage as it is now; needs no window.</summary>
    /// <param name="scale">Sharper or smaller than the screen is.</param>
    public Texture Capture(float scale = 1)
    {
        var area = SKRect.Create(MathF.Round(Size.X * scale), MathF.Round(Size.Y * scale));
        return Capture(area, area);
    }

    /// <summary>The same with what a window shows beside the game.</summary>
    public Texture CaptureWindow() => Capture(SKRect.Create(WindowSize.X, WindowSize.Y), Area);

    private Texture Capture(SKRect window, SKRect area)
    {
        using var surface = SKSurface.Create(new SKImageInfo((int)window.Width, (int)window.Height));
        using var player = new CommandPlayer();
        var frame = new DrawList(new ScopeNumbers());
        frame.Begin((int)window.Width, (int)window.Height);
        painter ??= new StagePainter(Canvas.Stage);
        painter.Draw(frame, null, window, area);
        player.Play(frame, surface.Canvas, null);
        return new Texture("Screenshot", surface.Snapshot());
    }

    public void Dispose() => painter?.Dispose();
}
