using Tessaro.Engine;

namespace Vantor;

/// <summary>
/// A part of a view that is layered separately, such as its pictures, its labels, or a button that a tutorial lifts.
/// A view declares it as an authored field, and the view's file fills it.
/// </summary>
public sealed class LayerableComponentSet : ILayerable, IDrawnSet
{
    public const string DEFAULT_NAME = "Unnamed";

    private readonly List<Canvas> canvases = [];
    private readonly string name;
    private List<Graphic> renderers = [];

    public LayerableComponentSet()
        : this("") { }

    public LayerableComponentSet(string name) => this.name = name;

    public IEnumerable<ISorted> Members => [.. canvases, .. renderers];

    public IReadOnlyList<Canvas> GetCanvases() => canvases;

    public IReadOnlyList<Graphic> GetRenderers() => renderers;

    public void Add(Canvas canvas) => canvases.Add(canvas);

    public void Add(Graphic renderer) => renderers.Add(renderer);

    public void AddRange(IEnumerable<Canvas> canvases) => this.canvases.AddRange(canvases);

    public void AddRange(IEnumerable<Graphic> renderers) => this.renderers.AddRange(renderers);

    public void Add(ILayerable other)
    {
        canvases.AddRange(other.GetCanvases());
        renderers.AddRange(other.GetRenderers());
    }

    public void Remove(Canvas canvas) => canvases.Remove(canvas);

    public void Remove(Graphic renderer) => renderers.Remove(renderer);

    public void Remove(ILayerable other)
    {
        var (canvases, renderers) = (other.GetCanvases().ToHashSet(), other.GetRenderers().ToHashSet());
        this.canvases.RemoveAll(canvases.Contains);
        this.renderers.RemoveAll(renderers.Contains);
    }

    /// <summary>Makes a child view's set a part of this one, above all that it holds. Call it before this set is layered.</summary>
    public void Stack(ILayerable child)
    {
        var lifted = new LayerableComponentSet();
        lifted.Add(child);
        lifted.ShiftOrdersAbove(this);
        Add(lifted);
    }

    /// <summary>Moves this whole set above the other one, unless it is already above it.</summary>
    public void ShiftOrdersAbove(ILayerable other)
    {
        if (OrderRange.Of(other) is not { } below || OrderRange.Of(this) is not { } own)
            return;

        var shift = below.Highest - own.Lowest + 1;
        if (shift > 0)
            OrderRange.Shift(this, shift);
    }

    /// <summary>
    /// Turns the differences between sorting layers into sorting orders, so the set looks the same after it has moved to
    /// a single layer.
    /// </summary>
    public void SortComponents()
    {
        var offset = 0;
        var highest = 0;
        int? top = null;
        var layers = renderers
            .Where(renderer => renderer.IsAlive)
            .GroupBy(renderer => renderer.Layer)
            .OrderBy(layer => layer.Key)
            .ToList();
        foreach (var layer in layers)
        {
            // Views are authored without orders, so the orders of two layers usually overlap.
            offset += highest;
            if (top is { } covered)
                offset = Math.Max(offset, covered + 1 - layer.Min(renderer => renderer.Order));

            highest = Math.Max(0, layer.Max(renderer => renderer.Order));
            foreach (var renderer in layer)
                renderer.Order += offset;
            top = layer.Max(renderer => renderer.Order);
        }

        renderers = [.. layers.SelectMany(layer => layer)];
    }

    public override string ToString() => $"LayerableComponentSet_{(name.Length > 0 ? name : DEFAULT_NAME)}";
}
