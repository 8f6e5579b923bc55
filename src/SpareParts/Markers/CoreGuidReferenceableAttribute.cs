namespace Tessaro.Core;

/// <summary>Marks a type whose records others refer to by GUID.</summary>
[AttributeUsage(AttributeTargets.Class)]
public sealed class CoreGuidReferenceableAttribute(Type referenceType) : Attribute
{
    public Type referenceType { get; } = referenceType;
}
