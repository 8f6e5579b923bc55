namespace Tessaro.Engine;

/// <summary>
/// Holds everything from the object down together in the draw order, as if it were one graphic.
/// Inside, the layers and orders of the graphics count as ever.
/// </summary>
public sealed class Canvas : Component, IInDrawOrder, ISorted
{
    private int layer;
    private int order;

    public int Layer
    {
        get => layer;
        set
        {
            if (layer == value)
                return;

            layer = value;
            InvalidateDrawOrder();
        }
    }

    public int Order
    {
        get => order;
        set
        {
            if (order == value)
                return;

            order = value;
            InvalidateDrawOrder();
        }
    }

    internal DrawGroup Group { get; } = new();
}
