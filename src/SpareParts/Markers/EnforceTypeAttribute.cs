namespace Tessaro.Core;

/// <summary>Marks a field for objects of these types.</summary>
[AttributeUsage(AttributeTargets.Field)]
public sealed class EnforceTypeAttribute(params Type[] assignableFrom) : Attribute
{
    public Type[] assignableFrom { get; } = assignableFrom;
}
