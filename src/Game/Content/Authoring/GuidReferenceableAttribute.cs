namespace Vantor;

/// <summary>Records of the kind can be referred to by their ids, and the tools offer those ids.</summary>
[AttributeUsage(AttributeTargets.Class, AllowMultiple = true)]
public sealed class GuidReferenceableAttribute(Type referenceType) : Attribute
{
    public Type referenceType { get; } = referenceType;
}
