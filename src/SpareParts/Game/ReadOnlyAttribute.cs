namespace Vantor;

/// <summary>Marks a field of the game's records that an editor shows, but leaves alone.</summary>
[AttributeUsage(AttributeTargets.Field)]
public sealed class ReadOnlyAttribute : Attribute;
