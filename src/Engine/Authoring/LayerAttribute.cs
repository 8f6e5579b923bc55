namespace Tessaro.Engine;

/// <summary>This authored int is a sorting layer; files write the layer's name.</summary>
[AttributeUsage(AttributeTargets.Field | AttributeTargets.Property)]
public sealed class LayerAttribute : Attribute;
