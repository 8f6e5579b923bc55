namespace Tessaro.Engine;

/// <summary>A file of the view language as a tree of elements, without their meaning.</summary>
internal sealed class AuthoredFile
{
    private readonly Dictionary<string, Element> named = [];

    public AuthoredFile(string path, Element root)
    {
        Path = path;
        Root = root;
        CollectNames(root);
    }

    /// <summary>The path of its bundle's assets, ending in ".xml".</summary>
    public string Path { get; }

    public Element Root { get; }

    public bool IsLooks => Root.Name == "looks";

    /// <summary>The element with this <c>name</c>. An element that only has a <c>field</c> of this name is no look.</summary>
    public Element? FindNamed(string name) =>
        IsLooks ? Root.Children.Find(one => one.IsObject && one["name"] == name) : named.GetValueOrDefault(name);

    private void CollectNames(Element element)
    {
        if (element.IsObject && element["name"] is { } name)
            named.TryAdd(name, element);
        foreach (var child in element.Children)
            CollectNames(child);
    }
}
