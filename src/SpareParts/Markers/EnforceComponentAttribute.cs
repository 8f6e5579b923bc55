namespace Tessaro.Core;

/// <summary>Marks a field for objects that carry components of these types.</summary>
[AttributeUsage(AttributeTargets.Field)]
public sealed class EnforceComponentAttribute(params Type[] componentTypes) : Attribute
{
    public Type[] componentTypes { get; } = componentTypes;
}
