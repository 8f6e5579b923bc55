namespace Tessaro.Core;

/// <summary>Marks a number that stands for one of the project's sorting layers.</summary>
[AttributeUsage(AttributeTargets.Field)]
public sealed class SortingLayerAttribute : Attribute;
