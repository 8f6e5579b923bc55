namespace Tessaro.Engine;

/// <summary>How a picture fills a rectangle of another size.</summary>
public enum SpriteMode
{
    Simple,
    Sliced,
    Tiled,

    /// <summary>Sliced, without its middle: a frame around something else.</summary>
    Border,
}

/// <summary>A picture in the object's rectangle. Without a picture it is a plain rectangle.</summary>
public class Sprite : Graphic
{
    private SpriteMode? mode;

    [Authored("art")]
    public Picture? Picture { get; set; }

    /// <summary>Unless set, a picture with insets is sliced.</summary>
    [Authored]
    public SpriteMode Mode
    {
        get => mode ?? (Picture is { } picture && picture.Insets != default ? SpriteMode.Sliced : SpriteMode.Simple);
        set => mode = value;
    }

    [Authored]
    public bool FlipX { get; set; }

    [Authored]
    public bool FlipY { get; set; }

    /// <summary>Promises that the picture has no holes. While it fills the screen in full colour, nothing behind it is drawn.</summary>
    [Authored]
    public bool IsBackdrop { get; set; }

    internal bool HasNoHoles => IsBackdrop || Picture is null;

    /// <summary>
    /// For a plain rectangle that covers the whole screen: its colour also lies on what a wide window shows beside the game,
    /// and a click there is one on the rectangle.
    /// </summary>
    [Authored]
    public bool CoversSides { get; set; }

    /// <summary>Gives the object the size of the picture.</summary>
    public void SetNativeSize()
    {
        if (Picture is { } picture)
            Transform.Size = picture.Size;
    }

    protected internal override void OnDraw(Painter painter)
    {
        var area = Transform.Rect;
        if (FlipX || FlipY)
            painter.Mirror(area.Centre, FlipX, FlipY);

        if (Picture is null)
            painter.Fill(area);
        else if (Mode is SpriteMode.Sliced or SpriteMode.Border)
            painter.DrawSliced(Picture, area, Mode is SpriteMode.Sliced);
        else if (Mode is SpriteMode.Tiled)
            painter.DrawTiled(Picture, area);
        else
            painter.Draw(Picture, area);
    }
}

/// <summary>How far the edges reach in that keep their size when a picture is stretched, in layout units.</summary>
public readonly record struct Insets(float Left, float Top, float Right, float Bottom);
