namespace Tessaro.Core;

/// <summary>Marks an enumeration of which several members can be chosen at once.</summary>
[AttributeUsage(AttributeTargets.Field)]
public sealed class EnumFlagsAttribute : Attribute;
