using System.Numerics;
using Tessaro.Engine;

namespace Vantor;

/// <summary>An actor's place, and where the speech bubble goes when that actor speaks.</summary>
public sealed class PlotpointSlotMarker : Component
{
    [Authored]
    public PlotpointSlotType type { get; private set; }

    /// <summary>From the bubble's anchor, so that it stays put while the actor leans in.</summary>
    [Authored]
    public Vector2 bubbleOffset { get; private set; }

    /// <summary>One for each bubble style.</summary>
    [Authored]
    public Vector2[] tailOffsets { get; private set; } = [];

    // What the place is meant for. Each picture's record has the last word.
    [Authored]
    public int sortingOrder { get; private set; }

    [Authored]
    public bool requiresTV { get; private set; }

    [Authored]
    public bool tailFlipX { get; private set; }
}
