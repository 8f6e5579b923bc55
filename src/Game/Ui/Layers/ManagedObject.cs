using Tessaro.Engine;

namespace Vantor;

/// <summary>A layerable's range of sorting orders. Inside it, each graphic keeps its authored distance from the lowest.</summary>
internal sealed class ManagedObject
{
    private readonly ILayerable layerable;
    private readonly int initialBaseOrder;
    private IReadOnlyList<ISorted> canvases;
    private IReadOnlyList<ISorted> renderers;
    private int width;

    public ManagedObject(ILayerable layerable)
    {
        this.layerable = layerable;
        (canvases, renderers) = (layerable.GetCanvases(), layerable.GetRenderers());
        CalculateOrdersUsed();
        initialBaseOrder = baseOrder;
    }

    /// <summary>Null if the layerable is registered but was never placed.</summary>
    public ManagedLayer? Layer { get; set; }

    public int baseOrder { get; private set; }

    /// <summary>The first sorting order above this object's range.</summary>
    public int End => baseOrder + width;

    public ManagedObjectInfo Info => new(layerable.ToString() ?? "", canvases.Count, renderers.Count, baseOrder, End - 1);

    public void SetSortingOrders(int order)
    {
        if (order == baseOrder)
            return;

        OrderRange.Shift(canvases, order - baseOrder);
        OrderRange.Shift(renderers, order - baseOrder);
        baseOrder = order;
    }

    public void SetSortingLayer(int layerId)
    {
        foreach (var element in canvases.Concat(renderers))
        {
            if (element.IsAlive)
                element.Layer = layerId;
        }
    }

    /// <summary>Reads the layerable's graphics again, starting from their authored orders.</summary>
    public void Refresh()
    {
        SetSortingOrders(initialBaseOrder);
        (canvases, renderers) = (layerable.GetCanvases(), layerable.GetRenderers());
        CalculateOrdersUsed();
        if (Layer is { } layer)
            SetSortingLayer(layer.Id); // new graphics are still on another layer
    }

    public override string ToString() => layerable.ToString() ?? "";

    private void CalculateOrdersUsed()
    {
        // An empty layerable still takes one order, so that others can be inserted above or below it.
        var range = OrderRange.Of(canvases, OrderRange.Of(renderers, null)) ?? new OrderRange(baseOrder, baseOrder);
        baseOrder = range.Lowest;
        width = range.Highest - range.Lowest + 1;
        if (width <= 0)
            Log.Error($"ManagedObject calculated an invalid order range of {width} on ILayerable: {layerable}");
    }
}

/// <summary>A layerable and the orders that it takes on its layer.</summary>
public readonly record struct ManagedObjectInfo(
    string name,
    int totalCanvases,
    int totalRenderers,
    int minOrderUsed,
    int maxOrderUsed
);
