/*
 * Describes one frame's speech bubble, which Plotpoint.Show applies only when active is true.
 */
namespace Tessaro.Services.Plotpoints;

public interface ISpeechBubbleData
{
    bool active { get; }

    /// <summary>In the player's language.</summary>
    string text { get; }

    /// <summary>
    /// Resolved through GetSlot, so -1 means no slot.
    /// </summary>
    int slotIndex { get; }

    int bubbleStyleIndex { get; }

    bool tailFlipX { get; }

    int textStyleIndex { get; }

    bool offsetBubble { get; }
}
