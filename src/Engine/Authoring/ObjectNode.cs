namespace Tessaro.Engine;

/// <summary>An object of a view while its file is being read.</summary>
internal sealed class ObjectNode(Element element, ObjectNode? parent, int index)
{
    public Element Element => element;

    public ObjectNode? Parent => parent;

    public int Index => index;

    public List<ObjectNode> Children { get; } = [];

    public List<ComponentNode> Components { get; } = [];

    /// <summary>The component of the element's own class; none for <c>Object</c>.</summary>
    public ComponentNode? Own { get; set; }

    public Layout Layout { get; set; }

    public string? Name => element.GivenName;

    public IEnumerable<ObjectNode> Above
    {
        get
        {
            for (var node = parent; node is not null; node = node.Parent)
                yield return node;
        }
    }

    /// <summary>This one and all below, in drawing order.</summary>
    public IEnumerable<ObjectNode> FromHereDown => Children.SelectMany(child => child.FromHereDown).Prepend(this);

    /// <summary>The graphics from here down, in drawing order. A canvas stands for all that it holds together.</summary>
    public IEnumerable<ComponentNode> Drawn =>
        Component(typeof(Canvas)) is { } canvas
            ? [canvas]
            : Components.Where(component => component.Is<Graphic>()).Concat(Children.SelectMany(child => child.Drawn));

    /// <summary>An attribute that counts for all below: its nearest value.</summary>
    public ElementAttribute? Inherited(string attribute) =>
        element.Get(attribute) ?? Above.Select(node => node.Element.Get(attribute)).FirstOrDefault(found => found is not null);

    /// <summary>The object of this name that is nearest: at or below this one, then around it.</summary>
    public ObjectNode? Find(string wanted)
    {
        for (var scope = this; scope is not null; scope = scope.Parent)
        {
            if (scope.Name == wanted)
                return scope;
            if (scope.FindBelow(wanted) is { } found)
                return found;
        }

        return null;
    }

    public ObjectNode? FindBelow(string wanted)
    {
        for (var level = Children; level.Count > 0; level = [.. level.SelectMany(node => node.Children)])
        {
            if (level.Find(node => node.Name == wanted) is { } found)
                return found;
        }

        return null;
    }

    public ComponentNode? Component(Type type) => Components.Find(component => component.Class.Type.IsAssignableTo(type));
}
