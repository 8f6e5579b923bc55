using System.Numerics;
using Tessaro.Engine;

namespace Vantor;

/// <summary>An actor's place, and where the speech bubble goes when that actor speaks.</summary>
public sealed class PlotpointSlotMarker : Component
{
    [Authored]
    public PlotpointSlotType type { get; private set; }

    /// <summary>Measured from the bubble's anchor, so that the bubble stays where it is while the actor leans in.</summary>
    [Authored]
    public Vector2 bubbleOffset { get; private set; }

    /// <summary>One for each bubble style.</summary>
    [Authored]
    public Vector2[] tailOffsets { get; private set; } = [];

    // The usual order at this place. A picture's record can change it.
    [Authored]
    public int sortingOrder { get; private set; }

    [Authored]
    public bool requiresTV { get; private set; }

    [Authored]
    public bool tailFlipX { get; private set; }
}
