namespace Vantor;

/// <summary>The field holds the id of a record of one of some kinds.</summary>
[AttributeUsage(AttributeTargets.Field | AttributeTargets.Property)]
public sealed class GuidReferenceAttribute(Type[] types, Type[] excludes) : Attribute
{
    public GuidReferenceAttribute()
        : this([]) { }

    public GuidReferenceAttribute(params Type[] types)
        : this(types, []) { }

    public Type[] types { get; } = types;

    public Type[] excludes { get; } = excludes;
}

/// <summary>Records of the kind can be referred to by their ids, which the tools offer, and assets can hold them.</summary>
/// <param name="referenceType">By which the record is known to those that refer to it.</param>
[AttributeUsage(AttributeTargets.Class, AllowMultiple = true)]
public sealed class GuidReferenceableAttribute(Type referenceType) : Attribute
{
    public Type referenceType { get; } = referenceType;
}
