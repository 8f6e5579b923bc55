namespace Tessaro.Core;

/// <summary>Marks a number that an editor shows as a duration, under a label of its own.</summary>
[AttributeUsage(AttributeTargets.Field)]
public sealed class TimeDisplayAttribute(string? overrideLabel = null) : Attribute
{
    public string? overrideLabel { get; } = overrideLabel;
}
