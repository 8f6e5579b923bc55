namespace Vantor.ContentTools;

/// <summary>A run of empty entries in a list: the last of them, and the entry after it.</summary>
public readonly record struct MissingRange(int Start, int End)
{
    public override string ToString() => $"{Start}-{End}";
}
