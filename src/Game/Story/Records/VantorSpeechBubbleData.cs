using Tessaro.Services.Localization;
using Tessaro.Services.Plotpoints;

namespace Vantor;

/// <summary>The speech bubble of a story frame. Its text id is the frame's id and ".text".</summary>
public sealed class VantorSpeechBubbleData : ISpeechBubbleData
{
    private string? textLocId;

    public VantorSpeechBubbleData() { }

    public VantorSpeechBubbleData(
        bool active,
        int slotIndex,
        int bubbleStyleIndex,
        bool tailFlipX,
        int textStyleIndex,
        bool offsetBubble
    )
    {
        this.active = active;
        this.slotIndex = slotIndex;
        this.bubbleStyleIndex = bubbleStyleIndex;
        this.tailFlipX = tailFlipX;
        this.textStyleIndex = textStyleIndex;
        this.offsetBubble = offsetBubble;
    }

    public VantorSpeechBubbleData(VantorSpeechBubbleData other)
        : this(
            other.active,
            other.slotIndex,
            other.bubbleStyleIndex,
            other.tailFlipX,
            other.textStyleIndex,
            other.offsetBubble
        ) => textLocId = other.textLocId;

    public bool active { get; set; }

    /// <summary>The place of the actor who speaks.</summary>
    public int slotIndex { get; set; }

    public int bubbleStyleIndex { get; set; }

    public bool tailFlipX { get; set; }

    public int textStyleIndex { get; set; }

    public bool offsetBubble { get; set; }

    string ISpeechBubbleData.text => new LocalizableString(textLocId);

    public string? GetTextLocId() => textLocId;

    public void OverrideTextLocId(string key) => textLocId = key;
}
