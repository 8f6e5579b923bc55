/*
 * Keeps the layerables of one sorting layer in a list whose index order matches their sorting
 * orders, so that each range starts at or above the End of the one below. Adding appends above the
 * top range, while both inserts go through Insert, which places the object and lets
 * UpdateObjectOrders push up whatever it now overlaps. Removing changes no orders, so gaps can
 * remain until UpdateLayerOrders packs the ranges from 0.
 */
namespace Vantor;

/// <summary>The stack of layerables on one sorting layer, the lowest first.</summary>
internal sealed class ManagedLayer(string name, int id)
{
    private readonly List<ManagedObject> stack = [];

    public int Id => id;

    public bool IsEmpty => stack.Count == 0;

    public ManagedLayerInfo Info => new(name, id, stack.Count);

    private int NextFreeOrder => stack.Count > 0 ? stack[^1].End : 0;

    public void Add(ManagedObject added)
    {
        // Read before the object joins the stack; afterwards the top End would be the object's
        // own.
        var order = NextFreeOrder;
        stack.Add(added);
        added.SetSortingLayer(id);
        added.SetSortingOrders(order);
    }

    public void InsertBefore(ManagedObject inserted, ManagedObject other) => Insert(inserted, stack.IndexOf(other));

    public void InsertAfter(ManagedObject inserted, ManagedObject other) => Insert(inserted, stack.IndexOf(other) + 1);

    /// <summary>Leaves a gap in the orders; <see cref="UpdateLayerOrders"/> closes it.</summary>
    public void Remove(ManagedObject removed) => stack.Remove(removed);

    /// <summary>Places the object directly above its lower neighbour, and moves up the ones that it now overlaps.</summary>
    public void UpdateObjectOrders(ManagedObject changed)
    {
        var place = stack.IndexOf(changed);
        changed.SetSortingOrders(EndBelow(place));
        // Stops at the first object that no longer overlaps, since those above it are already in
        // order. With bases 0, 3 and 10, if the lowest now ends at 5 and the second is 2 wide, the
        // second moves to 5 and ends at 7, and the third stays at 10.
        for (var i = place + 1; i < stack.Count && stack[i].baseOrder < stack[i - 1].End; i++)
            stack[i].SetSortingOrders(stack[i - 1].End);
    }

    /// <summary>Closes all gaps.</summary>
    public void UpdateLayerOrders()
    {
        for (var i = 0; i < stack.Count; i++)
            stack[i].SetSortingOrders(EndBelow(i));
    }

    /// <summary>
    /// Adjacency goes by place in the stack, so a gap in the orders doesn't matter.
    /// </summary>
    public bool IsBelow(ManagedObject below, ManagedObject above, bool mustBeDirectlyAdjacent) =>
        mustBeDirectlyAdjacent ? stack.IndexOf(above) == stack.IndexOf(below) + 1 : below.baseOrder < above.baseOrder;

    public bool IsTop(ManagedObject one) => stack[^1] == one;

    public bool IsBottom(ManagedObject one) => stack[0] == one;

    public string Summarise(string linePrefix)
    {
        var objects = stack
            .Select(one => one.Info)
            .Select(info =>
                $"{linePrefix}   ({info.minOrderUsed} to {info.maxOrderUsed}) sorting order range used by: {info.name}  [{info.totalCanvases} Canvases, {info.totalRenderers} Renderers]"
            );
        return $"{linePrefix}{stack.Count} objs on ManagedLayer: {name}{string.Concat(objects)}";
    }

    private int EndBelow(int place) => place > 0 ? stack[place - 1].End : 0;

    private void Insert(ManagedObject inserted, int place)
    {
        // Must come first, because UpdateObjectOrders finds the object by its place in the stack.
        stack.Insert(place, inserted);
        inserted.SetSortingLayer(id);
        UpdateObjectOrders(inserted);
    }
}

public readonly record struct ManagedLayerInfo(string name, int id, int totalObjects);
