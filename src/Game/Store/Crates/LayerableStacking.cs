namespace Vantor;

public static class LayerableStacking
{
    /// <summary>Makes a child view's set a part of this one, above all that it holds. Call it before the set is layered.</summary>
    public static void Stack(this LayerableComponentSet set, ILayerable child)
    {
        var lifted = new LayerableComponentSet();
        lifted.Add(child);
        lifted.ShiftOrdersAbove(set);
        set.Add(lifted);
    }
}
