namespace Tessaro.Engine;

/// <summary>A place on a figure that shows one of several pictures.</summary>
internal sealed record Slot(string Name, IReadOnlyList<string> Pictures);
