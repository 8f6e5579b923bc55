using Tessaro.Engine;

namespace Vantor;

/// <summary>
/// A part of a view that is layered by itself: its pictures, its labels, a button that a tutorial lifts. Views have it
/// as an authored field, which the view's file fills.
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

    /// <summary>Puts all of this set above the other one, unless it is there already.</summary>
    public void ShiftOrdersAbove(ILayerable other)
    {
        if (OrderRange.Of(other) is not { } below || OrderRange.Of(this) is not { } own)
            return;

        var shift = below.Highest - own.Lowest + 1;
        if (shift > 0)
            OrderRange.Shift(this, shift);
    }

    /// <summary>
    /// Stacks what stands on several sorting layers by orders alone, so that nothing changes when all of it moves to
    /// one layer.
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
            // Views are authored without orders, so that a layer's lowest is often no higher than the last one's highest.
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
