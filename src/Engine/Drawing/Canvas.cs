namespace Tessaro.Engine;

/// <summary>
/// Holds everything from the object down together in the draw order, as if it were one graphic.
/// Inside, the layers and orders of the graphics count as ever.
/// </summary>
public sealed class Canvas : Component
{
    public int Layer { get; set; }

    public int Order { get; set; }
}
