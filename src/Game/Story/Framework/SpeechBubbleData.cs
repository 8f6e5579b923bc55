using Tessaro.Engine;

namespace Tessaro.Services.Plotpoints;

/// <summary>The line of a <see cref="PlotpointFrameData"/>.</summary>
[Authored]
public sealed class SpeechBubbleData : ISpeechBubbleData
{
    public bool active => text.Length > 0;

    /// <summary>Shown as it is written.</summary>
    [Authored]
    public string text { get; private set; } = "";

    [Authored]
    public int slotIndex { get; private set; }

    [Authored]
    public int bubbleStyleIndex { get; private set; }

    [Authored]
    public bool tailFlipX { get; private set; }

    [Authored]
    public int textStyleIndex { get; private set; }

    [Authored]
    public bool offsetBubble { get; private set; }
}
