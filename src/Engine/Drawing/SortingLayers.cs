namespace Tessaro.Engine;

/// <summary>The stage's sorting layers by name, lowest first. A layer's number is its place in the list.</summary>
public sealed class SortingLayers
{
    private readonly List<string> names = ["Default"];

    public IReadOnlyList<string> Names => names;

    public void Set(IEnumerable<string> lowestFirst)
    {
        names.Clear();
        names.AddRange(lowestFirst);
    }

    /// <summary>The layer's number, or -1 where there is none of this name.</summary>
    public int Find(string name) => names.IndexOf(name);
}
