using Tessaro.Engine;

namespace Tessaro.Services.Plotpoints;

public interface ISpeechBubble
{
    void Initialize();

    void Hide();

    void Show();

    void ApplyData(Transform? slot, ISpeechBubbleData data);
}

public abstract class SpeechBubble : Component, ISpeechBubble
{
    public abstract void Initialize();

    public abstract void Hide();

    public abstract void Show();

    public abstract void ApplyData(Transform? slot, ISpeechBubbleData data);
}

public interface ISpeechBubbleData
{
    bool active { get; }

    /// <summary>In the player's language.</summary>
    string text { get; }

    int slotIndex { get; }

    int bubbleStyleIndex { get; }

    bool tailFlipX { get; }

    int textStyleIndex { get; }

    bool offsetBubble { get; }
}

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
