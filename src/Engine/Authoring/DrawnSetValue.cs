namespace Tessaro.Engine;

/// <summary>Everything drawn of one layer set.</summary>
internal sealed class DrawnSetValue(Type type, IEnumerable<ComponentNode> drawn) : AuthoredValue
{
    /// <summary>Their numbers among the view's components.</summary>
    private readonly int[] members = [.. drawn.Select(component => component.Index)];

    public override object Make(Making making)
    {
        var set = (IDrawnSet)Activator.CreateInstance(type)!;
        foreach (var member in members)
        {
            if (making.Components[member] is Canvas canvas)
                set.Add(canvas);
            else
                set.Add((Graphic)making.Components[member]);
        }

        return set;
    }
}

/// <summary>
/// The type of a field that gathers what a view draws, so that code can layer it as one. The reader fills it, in
/// drawing order, with all that the file puts into the set of the field's name.
/// </summary>
public interface IDrawnSet
{
    void Add(Graphic graphic);

    /// <summary>Stands for all that it holds together.</summary>
    void Add(Canvas canvas);
}
