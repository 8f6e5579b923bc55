namespace Vantor;

/// <summary>
/// Stacks the views on each sorting layer: every one gets orders of its own there, so that a later one covers all of
/// an earlier one, whatever orders both were made with.
/// </summary>
public interface ILayerManager
{
    void Load(Action<ILayerManager>? callback);

    void Cleanup();

    /// <summary>On top of the layer, from wherever it was.</summary>
    void Add(ILayerable layerable, int sortingLayerId);

    /// <summary>On top of the layer, the group's first one lowest.</summary>
    void Add(LayerableGroup layerableGroup, int sortingLayerId);

    /// <summary>Directly below the other one, on its layer.</summary>
    void InsertBefore(ILayerable layerableToInsert, ILayerable other);

    /// <summary>Directly above the other one, on its layer.</summary>
    void InsertAfter(ILayerable layerableToInsert, ILayerable other);

    /// <summary>Closes the gaps that were left on the layer.</summary>
    void Update(int sortingLayerId);

    /// <summary>Places it anew after it grew or shrank.</summary>
    void Update(ILayerable layerable, bool checkForNewComponents);

    /// <summary>What it draws stays where it is, but later ones may take its place.</summary>
    void Remove(ILayerable layerable);

    void Remove(LayerableGroup layerableGroup);

    bool IsInOrder(ILayerable layerableBelow, ILayerable layerableAbove, bool mustBeDirectlyAdjacent, bool mustBeOnSameLayer);

    bool IsManaging(ILayerable layerable);

    LayerManagerInfo GetStateInfo();

    ManagedLayerInfo GetObjectStateInfo(int sortingLayerId);

    ManagedObjectInfo GetObjectStateInfo(ILayerable layerable);

    string LogStateSummary();
}
