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
