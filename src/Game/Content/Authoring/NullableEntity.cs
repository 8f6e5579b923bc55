namespace Vantor;

/// <summary>Tells authoring tools that the bundles may lack this asset. The running game doesn't read it.</summary>
[AttributeUsage(AttributeTargets.Class | AttributeTargets.Field)]
public sealed class NullableEntity : Attribute;
