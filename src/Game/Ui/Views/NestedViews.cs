namespace Vantor;

public static class NestedViews
{
    /// <summary>
    /// A view that stands in another view's file keeps its own layer sets. This adds them to the owner's, in which they keep
    /// their authored order. Call it once, before any child view is added by code.
    /// </summary>
    public static void AdoptNestedViews(this ViewTemplate owner, LayerableComponentSet elements, LayerableComponentSet text)
    {
        foreach (var nested in owner.Object.GetBelow<ViewTemplate>(includeInactive: true).Where(view => view != owner))
        {
            AddMissing(elements, nested.layerableElements);
            AddMissing(text, nested.layerableText);
        }
    }

    private static void AddMissing(LayerableComponentSet set, ILayerable added)
    {
        set.Remove(added);
        set.Add(added);
    }
}
