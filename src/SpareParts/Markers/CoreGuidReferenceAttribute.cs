namespace Tessaro.Core;

/// <summary>Marks a text that holds the GUID of a record of one of the types, and of none of the excluded ones.</summary>
[AttributeUsage(AttributeTargets.Field)]
public sealed class CoreGuidReferenceAttribute(Type[]? types = null, Type[]? excludes = null) : Attribute
{
    public Type[] types { get; } = types ?? [];

    public Type[] excludes { get; } = excludes ?? [];
}
