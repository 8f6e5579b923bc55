namespace Tessaro.Engine;

/// <summary>A line of an authored file.</summary>
/// <param name="UsedAt">Where the line came into another file by <c>like</c>.</param>
public sealed record Place(string File, int Line, Place? UsedAt = null)
{
    public override string ToString() => UsedAt is null ? $"{File}({Line})" : $"{File}({Line}), used at {UsedAt}";
}
