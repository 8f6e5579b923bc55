using System.Numerics;

namespace Tessaro.Engine;

/// <summary>Where text stands in a label's rectangle.</summary>
public enum TextAlignment
{
    TopLeft,
    Top,
    TopRight,
    Left,
    Centre,
    Right,
    BottomLeft,
    Bottom,
    BottomRight,
}

/// <summary>
/// Text in the object's rectangle. It can be measured as soon as it is set.
/// </summary>
/// <remarks>
/// Markup: &lt;size=55&gt;, &lt;color=#FFC531&gt;, &lt;nobr&gt;, &lt;br&gt; and &lt;sprite=0&gt; for one of the
/// <see cref="Icons"/>, which takes the text's colour with tint=1. An unknown tag stands as it is.
/// </remarks>
public class Label : Graphic
{
    private string text = "";
    private float fontSize = 24;
    private float leastFontSize;
    private TextAlignment alignment = TextAlignment.Centre;
    private bool wrap;
    private bool markup = true;
    private IReadOnlyList<Picture> icons = [];
    private TextLayout? layout;
    private Vector2 layoutRoom;
    private bool isShortened;

    [Authored("plain")]
    public string Text
    {
        get => text;
        set => Change(ref text, value ?? "");
    }

    /// <summary>In layout units. A line is 1.22 times as high.</summary>
    [Authored("font")]
    public float FontSize
    {
        get => fontSize;
        set => Change(ref fontSize, value);
    }

    /// <summary>Text that doesn't fit its rectangle shrinks down to this size, and then ends in an ellipsis. 0 does neither.</summary>
    [Authored("leastFont")]
    public float LeastFontSize
    {
        get => leastFontSize;
        set => Change(ref leastFontSize, value);
    }

    /// <summary>Around the letters, a quarter of their size wide. <see cref="Colour.Clear"/> draws none.</summary>
    [Authored]
    public Colour Outline { get; set; } = Colour.Clear;

    [Authored("align")]
    public TextAlignment Alignment
    {
        get => alignment;
        set => Change(ref alignment, value);
    }

    /// <summary>Breaks lines at the width of the rectangle.</summary>
    [Authored]
    public bool Wrap
    {
        get => wrap;
        set => Change(ref wrap, value);
    }

    /// <summary>Switch it off for names and other text that players wrote.</summary>
    [Authored]
    public bool Markup
    {
        get => markup;
        set => Change(ref markup, value);
    }

    [Authored]
    public IReadOnlyList<Picture> Icons
    {
        get => icons;
        set => Change(ref icons, value);
    }

    /// <summary>Width that the text takes without line breaks other than its own.</summary>
    public float PreferredWidth => Measure(text).X;

    /// <summary>Height that the text takes at the width of the rectangle.</summary>
    public float PreferredHeight => Measure(text, wrap ? Transform.Size.X : float.PositiveInfinity).Y;

    /// <summary>Width of the text as it stands there now.</summary>
    public float RenderedWidth => Layout.Size.X;

    public float RenderedHeight => Layout.Size.Y;

    /// <summary>Of the largest letters as they stand there now, in layout units.</summary>
    public float RenderedFontSize => Layout.LargestFontSize;

    /// <summary>Whether the text is too long even at <see cref="LeastFontSize"/>, so that only its beginning is shown.</summary>
    public bool IsShortened
    {
        get
        {
            _ = Layout;
            return isShortened;
        }
    }

    private TextLayout Layout
    {
        get
        {
            var room = wrap || leastFontSize > 0 ? Transform.Size : new Vector2(float.PositiveInfinity);
            if (layout is not null && room == layoutRoom)
                return layout;

            layout?.Dispose();
            layoutRoom = room;
            var size = leastFontSize > 0 ? FindFontSize(room) : fontSize;
            var request = Request(text, size, wrap ? room.X : float.PositiveInfinity);
            var shown = leastFontSize > 0 && size <= leastFontSize ? Ellipsis.Shorten(request, room, Typesetter) : text;
            isShortened = shown != text;
            return layout = Typesetter.Set(request with { Text = shown }, (int)alignment % 3 / 2f);
        }
    }

    private Typesetter Typesetter => Object.Stage.Get<Typesetter>();

    /// <summary>How much room another text would take in this label.</summary>
    public Vector2 Measure(string text, float width = float.PositiveInfinity) =>
        Typesetter.Measure(Request(text, fontSize, width));

    protected internal override void OnDraw(Painter painter)
    {
        var layout = Layout;
        var (across, down) = ((int)alignment % 3 / 2f, (int)alignment / 3 / 2f);
        var area = Transform.Rect;
        var top = area.Top - (area.Height - layout.Size.Y) * down;
        var outline = Tint is { } tint ? Outline * tint.Whole.WithAlpha(1) : Outline;
        painter.Draw(layout, new Vector2(area.Left + area.Width * across, top), outline);
    }

    private TextRequest Request(string text, float size, float width) => new(text, markup, size, width, icons);

    private void Change<T>(ref T field, T value)
    {
        if (EqualityComparer<T>.Default.Equals(field, value))
            return;

        field = value;
        layout?.Dispose();
        layout = null;
    }

    private float FindFontSize(Vector2 room)
    {
        if (Fits(fontSize))
            return fontSize;

        var (fits, toolarge) = (Math.Min(leastFontSize, fontSize), fontSize);
        while (toolarge - fits > 0.5f)
        {
            var size = (fits + toolarge) / 2;
            if (Fits(size))
                fits = size;
            else
                toolarge = size;
        }

        return fits;

        bool Fits(float size)
        {
            var needed = Typesetter.Measure(Request(text, size, wrap ? room.X : float.PositiveInfinity));
            return needed.X <= room.X && needed.Y <= room.Y;
        }
    }
}
