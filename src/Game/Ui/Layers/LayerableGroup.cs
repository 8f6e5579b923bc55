using System.Collections;

namespace Vantor;

/// <summary>Layerables that are added and removed together, lowest first: a dialog's pictures, then its labels.</summary>
public sealed class LayerableGroup : IEnumerable<ILayerable>
{
    private readonly List<ILayerable> layerables;

    public LayerableGroup() => layerables = [];

    public LayerableGroup(ILayerable layerable) => layerables = [layerable];

    public LayerableGroup(IEnumerable<ILayerable> layerables) => this.layerables = [.. layerables];

    public ILayerable this[int index] => layerables[index];

    public void Add(ILayerable layerable) => layerables.Add(layerable);

    public void Remove(ILayerable layerable) => layerables.Remove(layerable);

    /// <summary>Also yields members that are added during the loop.</summary>
    public IEnumerator<ILayerable> GetEnumerator()
    {
        for (var i = 0; i < layerables.Count; i++)
            yield return layerables[i];
    }

    IEnumerator IEnumerable.GetEnumerator() => GetEnumerator();
}
