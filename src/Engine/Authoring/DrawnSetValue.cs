namespace Tessaro.Engine;

/// <summary>Everything drawn of one layer set.</summary>
internal sealed class DrawnSetValue(Type type) : AuthoredValue
{
    /// <summary>Numbers of graphics and canvases among the view's components.</summary>
    public List<int> Members { get; } = [];

    public override object Make(Making making)
    {
        var set = (IDrawnSet)Activator.CreateInstance(type)!;
        foreach (var member in Members)
        {
            if (making.Components[member] is Canvas canvas)
                set.Add(canvas);
            else
                set.Add((Graphic)making.Components[member]);
        }

        return set;
    }
}
