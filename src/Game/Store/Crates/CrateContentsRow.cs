using Tessaro.Engine;

namespace Vantor;

/// <summary>The place for a few of the things that a crate holds, side by side.</summary>
public sealed class CrateContentsRow : Component
{
    /// <summary>The distance between the centres of two neighbours.</summary>
    [Authored]
    private float spacing = 124;

    /// <summary>If false, the first thing stands at the row's position, and the others to its right.</summary>
    [Authored]
    private bool centred = true;

    [Authored]
    private Colour textColour = Colour.White;

    public Colour TextColour => textColour;

    /// <param name="add">Makes the view of one id, inside this row.</param>
    public List<T> Fill<T>(string[] ids, Func<string, T> add)
        where T : Component
    {
        var views = ids.Select(add).ToList();
        var first = centred ? -(views.Count - 1) / 2f : 0;
        for (var i = 0; i < views.Count; i++)
            views[i].Transform.Offset = new((first + i) * spacing, 0);
        return views;
    }
}
