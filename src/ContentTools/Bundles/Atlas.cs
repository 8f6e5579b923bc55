using Tessaro.Engine;

namespace Vantor.ContentTools;

/// <summary>Pieces of pictures on one sheet, and where each stands.</summary>
public sealed record Atlas(
    byte[] Png,
    byte[] HalfPng,
    int Width,
    int Height,
    IReadOnlyList<(PartEntry Part, List<int> Region)> Places
);
