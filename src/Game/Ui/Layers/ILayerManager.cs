namespace Vantor;

/// <summary>
/// Stacks the views on each sorting layer. Each view gets its own range of sorting orders, so a later view covers
/// an earlier one completely, whatever orders they were authored with.
/// </summary>
public interface ILayerManager
{
    void Load(Action<ILayerManager>? callback);

    void Cleanup();

    /// <summary>Puts the layerable on top of the layer, moving it if it is already placed.</summary>
    void Add(ILayerable layerable, int sortingLayerId);

    /// <summary>Puts the whole group on top of the layer, with its first member lowest.</summary>
    void Add(LayerableGroup layerableGroup, int sortingLayerId);

    /// <summary>Puts the layerable directly below the other one, on the same layer.</summary>
    void InsertBefore(ILayerable layerableToInsert, ILayerable other);

    /// <summary>Puts the layerable directly above the other one, on the same layer.</summary>
    void InsertAfter(ILayerable layerableToInsert, ILayerable other);

    /// <summary>Closes the gaps that removed layerables have left on the layer.</summary>
    void Update(int sortingLayerId);

    /// <summary>Places the layerable again after graphics were added to it or removed.</summary>
    void Update(ILayerable layerable, bool checkForNewComponents);

    /// <summary>Stops managing the layerable. Its graphics keep their orders, which later layerables may reuse.</summary>
    void Remove(ILayerable layerable);

    void Remove(LayerableGroup layerableGroup);

    bool IsInOrder(ILayerable layerableBelow, ILayerable layerableAbove, bool mustBeDirectlyAdjacent, bool mustBeOnSameLayer);

    bool IsManaging(ILayerable layerable);

    LayerManagerInfo GetStateInfo();

    ManagedLayerInfo GetObjectStateInfo(int sortingLayerId);

    ManagedObjectInfo GetObjectStateInfo(ILayerable layerable);

    string LogStateSummary();
}
