namespace Tessaro.Core;

/// <summary>Marks a field that an editor shows, but leaves alone.</summary>
[AttributeUsage(AttributeTargets.Field)]
public sealed class ReadOnlyAttribute : Attribute;
