namespace Vantor;

/// <summary>The kinds of value that a save tells apart, in the order of its sections.</summary>
internal enum SavedKind
{
    Double,
    Long,
    String,
    Bool,
}
