namespace Tessaro.Engine;

/// <summary>Colours everything from the object down, on top of its own colours: to fade a whole view, for instance.</summary>
public sealed class Tint : Component, IInDrawOrder
{
    [Authored]
    public Colour Colour { get; set; } = Colour.White;

    [Authored]
    public float Alpha
    {
        get => Colour.A;
        set => Colour = Colour.WithAlpha(value);
    }

    internal Tint? Outer { get; set; }

    internal Colour Whole => Outer is null ? Colour : Colour * Outer.Whole;
}
