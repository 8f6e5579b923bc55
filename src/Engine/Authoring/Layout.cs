using System.Numerics;

namespace Tessaro.Engine;

/// <summary>Where an authored object stands in its parent's rectangle. See <see cref="Transform"/> for the parts.</summary>
internal readonly record struct Layout(
    Vector2 AnchorMin,
    Vector2 AnchorMax,
    Vector2 Pivot,
    Vector2 Offset,
    Vector2 SizeDelta,
    Vector3 Scale,
    float Turn,
    Vector2 Shift
);
