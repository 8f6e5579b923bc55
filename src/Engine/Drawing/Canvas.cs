namespace Tessaro.Engine;

/// <summary>
/// Holds everything from the object down together in the draw order, as if it were one graphic.
/// Inside, the layers and orders of the graphics count as ever.
/// </summary>
public sealed class Canvas : Component, IInDrawOrder, ISorted
{
    public int Layer
    {
        get;
        set => ChangeDrawOrder(ref field, value);
    }

    public int Order
    {
        get;
        set => ChangeDrawOrder(ref field, value);
    }

    internal DrawGroup Group { get; } = new();
}
