namespace Vantor;

/// <summary>Orders the fields of a table where authoring tools show them.</summary>
[AttributeUsage(AttributeTargets.Field | AttributeTargets.Property)]
public sealed class BufferInspectable(string title, int sortOffset = 0, bool showByCollection = false)
    : Attribute,
        IComparable<BufferInspectable>
{
    public string title { get; } = title;

    public int sortOffset { get; } = sortOffset;

    public bool showByCollection { get; } = showByCollection;

    public Type? parentType { get; set; }

    public Type? assetType { get; set; }

    public int CompareTo(BufferInspectable? other) => sortOffset.CompareTo(other?.sortOffset ?? int.MinValue);
}
