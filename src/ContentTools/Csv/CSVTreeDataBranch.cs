using Tessaro.Engine;

namespace Vantor.ContentTools;

/// <summary>
/// A place that holds others under their keys; "0", "1", ... are the entries of a list. The other half of the class reads
/// typed values out of it.
/// </summary>
public sealed partial class CSVTreeDataBranch : CSVTreeDataNode, ICSVParentObject, ICSVNullableObject
{
    private readonly Dictionary<string, CSVTreeDataNode> children = [];
    private bool hasChildren;

    /// <summary>How many children were added, whether or not they hold anything.</summary>
    public int length { get; private set; }

    public bool IsNull() => !hasChildren;

    public bool IsNull(string key) =>
        children.TryGetValue(key, out var child) && child is ICSVNullableObject node && node.IsNull();

    public bool HasChild(string key) => children.ContainsKey(key);

    public CSVTreeDataNode GetChild(string key) => children[key];

    public CSVTreeDataNode AddChild(CSVTreeDataNode value, string key)
    {
        if (children.ContainsKey(key))
            throw new CSVTreeImportException(
                $"{this}.AddChild() object at key:{key} already exists and you are overwriting it with {value}",
                LogLevel.Error
            );

        if (value is not ICSVNullableObject node || !node.IsNull())
            SetHasChildren(true);
        value.AttachTo(this);
        children.Add(key, value);
        length++;
        return value;
    }

    public void SetHasChildren(bool newState)
    {
        for (var branch = this; branch is not null && branch.hasChildren != newState; branch = newState ? branch.parent : null)
            branch.hasChildren = newState;
    }
}
