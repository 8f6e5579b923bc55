using System.Collections;

namespace Vantor;

/// <summary>Layerables that come and go together, the lowest first: a dialog's pictures, then its labels.</summary>
public sealed class LayerableGroup : IEnumerable<ILayerable>
{
    private readonly List<ILayerable> _layerables;

    public LayerableGroup() => _layerables = [];

    public LayerableGroup(ILayerable layerable) => _layerables = [layerable];

    public LayerableGroup(IEnumerable<ILayerable> layerables) => _layerables = [.. layerables];

    public ILayerable this[int index] => _layerables[index];

    public void Add(ILayerable layerable) => _layerables.Add(layerable);

    public void Remove(ILayerable layerable) => _layerables.Remove(layerable);

    /// <summary>Also reaches what joins meanwhile.</summary>
    public IEnumerator<ILayerable> GetEnumerator()
    {
        for (var i = 0; i < _layerables.Count; i++) yield return _layerables[i];
    }

    IEnumerator IEnumerable.GetEnumerator() => GetEnumerator();
}
