namespace Tessaro.Engine;

/// <summary>Sorts all that a view draws into the sets that its classes keep apart for layering.</summary>
internal sealed class LayerSets(Problems problems)
{
    private const string ElementSet = "layerableElements";
    private const string TextSet = "layerableText";

    /// <summary>Whether the object is drawn with the view's texts, which are above its pictures.</summary>
    public static bool IsInText(ObjectNode node) =>
        (node.Inherited("set")?.Value ?? (node.Own!.Is<Label>() ? TextSet : ElementSet)) is TextSet;

    /// <summary>Fills the sets of the object's own class, in drawing order.</summary>
    public void Fill(ObjectNode node)
    {
        if (node.Own is not { } own)
            return;

        foreach (
            var member in own.Class.Members.Where(member => member.Type.IsAssignableTo(typeof(IDrawnSet)) && !own.Has(member))
        )
        {
            var drawn = node.Drawn.Where(component => BelongsTo(node, component.On!, member.Name));
            own.Fill(member, new DrawnSetValue(member.Type, drawn));
        }
    }

    /// <summary>Whether the set that holds this object is the owner's set of this name.</summary>
    private bool BelongsTo(ObjectNode owner, ObjectNode node, string name)
    {
        if (node.Inherited("set") is { } set)
        {
            if (Keeper(node, set.Value) is { } keeper)
                return keeper == owner && name == set.Value;

            problems.Add(set.Place, $"No class above has a layer set \"{set.Value}\".");
            return false;
        }

        // Without any set of its own, a widget's parts belong to the view around it; a view with one set keeps all in it.
        var nearest = Keeper(node, ElementSet, TextSet);
        var usual =
            node.Own is not null && IsInText(node) && nearest?.Own!.Class.Find(TextSet) is not null ? TextSet : ElementSet;
        return nearest == owner && name == usual;
    }

    private static ObjectNode? Keeper(ObjectNode node, params string[] sets) =>
        node
            .Above.Prepend(node)
            .FirstOrDefault(one => sets.Any(set => one.Own?.Class.Find(set)?.Type.IsAssignableTo(typeof(IDrawnSet)) is true));
}
