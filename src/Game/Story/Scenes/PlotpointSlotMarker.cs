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

    [Authored]
    public Vector2 tailOffset { get; private set; }
}
