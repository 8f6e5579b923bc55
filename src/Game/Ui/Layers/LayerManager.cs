using System.Runtime.CompilerServices;
using Tessaro.Engine;

namespace Vantor;

/// <inheritdoc cref="ILayerManager"/>
public sealed class LayerManager : ILayerManager
{
    /// <summary>The name of the sorting layer for what must cover everything.</summary>
    public const string topLayer = "Top";

    private readonly List<ManagedLayer> layers = [];
    private readonly Dictionary<ILayerable, ManagedObject> objects = [];

    /// <summary>Everything that is managed, for checks that nothing destroyed stays here.</summary>
    public IEnumerable<ILayerable> Layerables => objects.Keys;

    public void Load(Action<ILayerManager>? callback)
    {
        Cleanup();
        var names = Stage.Current.Get<SortingLayers>().Names;
        for (var id = 0; id < names.Count; id++)
            layers.Add(new ManagedLayer(names[id], id));
        callback?.Invoke(this);
    }

    public void Cleanup()
    {
        layers.Clear();
        objects.Clear();
    }

    public void Add(ILayerable layerable, int sortingLayerId)
    {
        if (IsMissing(layerable, "LayerManager.Add() was given a null ILayerable."))
            return;

        var added = GetOrCreateObject(layerable);
        if (Find(sortingLayerId) is not { } layer)
            return;

        MoveToTargetLayer(layer, added);
        layer.Add(added);
    }

    public void Add(LayerableGroup layerableGroup, int sortingLayerId)
    {
        foreach (var layerable in layerableGroup)
            Add(layerable, sortingLayerId);
    }

    public void InsertBefore(ILayerable layerableToInsert, ILayerable other) =>
        Insert(layerableToInsert, other, "before", (layer, inserted, neighbour) => layer.InsertBefore(inserted, neighbour));

    public void InsertAfter(ILayerable layerableToInsert, ILayerable other) =>
        Insert(layerableToInsert, other, "after", (layer, inserted, neighbour) => layer.InsertAfter(inserted, neighbour));

    public void Update(int sortingLayerId) => Find(sortingLayerId)?.UpdateLayerOrders();

    public void Update(ILayerable layerable, bool checkForNewComponents)
    {
        if (IsMissing(layerable, "LayerManager.Update() was given a null ILayerable."))
            return;

        if (!objects.TryGetValue(layerable, out var updated))
        {
            Log.Error($"Tried to Update ILayerable '{layerable}' that isn't being managed.");
            return;
        }

        if (checkForNewComponents)
            updated.Refresh();
        updated.Layer?.UpdateObjectOrders(updated);
    }

    public void Remove(ILayerable layerable)
    {
        if (IsMissing(layerable, "LayerManager.Remove() was given a null ILayerable."))
            return;

        if (objects.Remove(layerable, out var removed))
            removed.Layer?.Remove(removed);
    }

    public void Remove(LayerableGroup layerableGroup)
    {
        foreach (var layerable in layerableGroup)
            Remove(layerable);
    }

    public bool IsInOrder(
        ILayerable layerableBelow,
        ILayerable layerableAbove,
        bool mustBeDirectlyAdjacent,
        bool mustBeOnSameLayer
    )
    {
        var (below, above) = (Expect(layerableBelow), Expect(layerableAbove));
        if (below.Layer is not { } lower || above.Layer is not { } upper)
            return false; // registered, but not on any layer yet

        if (lower == upper)
            return lower.IsBelow(below, above, mustBeDirectlyAdjacent);
        if (mustBeOnSameLayer || upper.Id < lower.Id)
            return false;

        return !mustBeDirectlyAdjacent
            || (
                lower.IsTop(below)
                && upper.IsBottom(above)
                && layers[(lower.Id + 1)..upper.Id].TrueForAll(between => between.IsEmpty)
            );
    }

    public bool IsManaging(ILayerable layerable) => layerable is not null && objects.ContainsKey(layerable);

    public LayerManagerInfo GetStateInfo() => new(layers.Count, objects.Count);

    public ManagedLayerInfo GetObjectStateInfo(int sortingLayerId) => Find(sortingLayerId)?.Info ?? default;

    public ManagedObjectInfo GetObjectStateInfo(ILayerable layerable) => Expect(layerable).Info;

    public string LogStateSummary() =>
        $"LayerManager State Summary: {layers.Count} ManagedLayers, {objects.Count} ManagedObjects"
        + string.Concat(layers.Select(layer => layer.Summarise("\n   ")));

    private static bool IsMissing(ILayerable? layerable, string error)
    {
        if (layerable is null)
            Log.Error(error);
        return layerable is null;
    }

    /// <summary>Moves the object to this layer, taking it off its previous one.</summary>
    private static void MoveToTargetLayer(ManagedLayer layer, ManagedObject entering)
    {
        entering.Layer?.Remove(entering);
        entering.Layer = layer;
    }

    private void Insert(
        ILayerable layerableToInsert,
        ILayerable other,
        string where,
        Action<ManagedLayer, ManagedObject, ManagedObject> place
    )
    {
        var operation = $"LayerManager.Insert{(where is "before" ? "Before" : "After")}()";
        if (IsMissing(layerableToInsert, $"{operation} was given a null ILayerable to insert."))
            return;
        if (IsMissing(other, $"{operation} was given a null ILayerable to insert {where}."))
            return;

        var inserted = GetOrCreateObject(layerableToInsert);
        if (!objects.TryGetValue(other, out var neighbour) || neighbour.Layer is not { } layer)
        {
            Log.Error(
                $"Tried to insert '{layerableToInsert}' {where} {(where is "before" ? "an " : "")}ILayerable '{other}' that isn't being managed."
            );
            return;
        }

        if (inserted == neighbour)
            return; // already in place

        MoveToTargetLayer(layer, inserted);
        place(layer, inserted, neighbour);
    }

    private ManagedObject GetOrCreateObject(ILayerable layerable)
    {
        if (!objects.TryGetValue(layerable, out var known))
            objects[layerable] = known = new ManagedObject(layerable);
        return known;
    }

    private ManagedObject Expect(ILayerable layerable, [CallerMemberName] string operation = "") =>
        objects.TryGetValue(layerable, out var known)
            ? known
            : throw new ArgumentException(
                $"LayerManager.{operation}() was given an ILayerable '{layerable}' that is not currently being managed."
            );

    private ManagedLayer? Find(int sortingLayerId)
    {
        if (sortingLayerId >= 0 && sortingLayerId < layers.Count)
            return layers[sortingLayerId];

        Log.Error($"LayerManager could not find SortingLayer with id: {sortingLayerId}");
        return null;
    }
}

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

/// <summary>Graphics that the layer manager moves together. It keeps the two lists, so later additions move too.</summary>
public interface ILayerable
{
    IReadOnlyList<Canvas> GetCanvases();

    IReadOnlyList<Graphic> GetRenderers();
}

public readonly record struct LayerManagerInfo(int totalLayers, int totalObjects);
