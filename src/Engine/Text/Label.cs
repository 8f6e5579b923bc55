using System.Numerics;

namespace Tessaro.Engine;

/// <summary>
/// Text in the object's rectangle. It can be measured as soon as it is set.
/// </summary>
/// <remarks>
/// Markup: &lt;size=55&gt;, &lt;color=#FFC531&gt;, &lt;nobr&gt;, &lt;br&gt; and &lt;sprite=0&gt; for one of the
/// <see cref="Icons"/>, which takes the text's colour with tint=1. An unknown tag stands as it is.
/// </remarks>
public class Label : Graphic
{
    public string Text { get; set; } = "";

    /// <summary>In layout units. The line box is 1.22 times as high.</summary>
    public float FontSize { get; set; } = 24;

    /// <summary>Below <see cref="FontSize"/>, the text shrinks down to this size until it fits its rectangle. 0 never shrinks it.</summary>
    public float LeastFontSize { get; set; }

    /// <summary>Around the letters, a quarter of their size wide. <see cref="Colour.Clear"/> draws none.</summary>
    public Colour Outline { get; set; } = Colour.Clear;

    public TextAlignment Alignment { get; set; } = TextAlignment.Centre;

    /// <summary>Breaks lines at the width of the rectangle.</summary>
    public bool Wrap { get; set; }

    /// <summary>Switch it off for names and other text that players wrote.</summary>
    public bool Markup { get; set; } = true;

    public IReadOnlyList<Picture> Icons { get; set; } = [];

    /// <summary>Width of the text on one line, or of its widest where it has line breaks of its own.</summary>
    public float PreferredWidth => Measure(Text).X;

    /// <summary>Height at the width that the rectangle has now.</summary>
    public float PreferredHeight => Measure(Text, Wrap ? Transform.Size.X : float.PositiveInfinity).Y;

    /// <summary>Width of the text as it is drawn, with its own line breaks.</summary>
    public float RenderedWidth => throw new NotImplementedException();

    public float RenderedHeight => throw new NotImplementedException();

    /// <summary>How much room another text would take in this label.</summary>
    public Vector2 Measure(string text, float width = float.PositiveInfinity) => throw new NotImplementedException();

    protected internal override void OnDraw(Painter painter) => throw new NotImplementedException();
}
