namespace Tessaro.Core;

/// <summary>Marks a field that holds a list with a column for each element.</summary>
[AttributeUsage(AttributeTargets.Field)]
public sealed class CSVListField : Attribute;
