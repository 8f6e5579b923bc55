namespace Tessaro.Core;

/// <summary>Marks a field that has a column in a table of its records.</summary>
/// <param name="expand">Whether the members of its value have columns of their own.</param>
[AttributeUsage(AttributeTargets.Field)]
public sealed class CSVField(string header, bool expand) : Attribute
{
    public string Header { get; } = header;

    public bool Expand { get; } = expand;
}
