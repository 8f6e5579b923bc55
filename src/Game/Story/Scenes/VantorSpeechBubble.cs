using System.Numerics;
using Tessaro.Engine;
using Tessaro.Services.Plotpoints;

namespace Vantor;

public enum PlotpointSlotType
{
    None = -1,
    Actor = 0,
    Prop = 1,
    OffscreenActor = 2,
    TVActor = 3,
    Action = 4,
}

/// <summary>The one speech bubble of a scene. It pops anew for each line.</summary>
public sealed class VantorSpeechBubble : SpeechBubble
{
    private const float CornerWidth = 70;

    /// <summary>For an arrow that points down at something.</summary>
    private const float ArrowHeight = 200;

    /// <summary>One for each bubble style.</summary>
    [Authored]
    private SceneObject[] bgs = [];

    [Authored]
    private SceneObject[] tails = [];

    /// <summary>One for each text style.</summary>
    [Authored]
    private Label[] texts = [];

    /// <summary>How far the bubble moves out of the way of an arrow.</summary>
    [Authored]
    private Vector2 bubbleOffset;

    private PlotpointSlotMarker? marker;
    private Transform? pointedAt;
    private bool isOffset;
    private Transform? tail;
    private Vector2 tailOffset;
    private float tailShift;

    public override void Initialize() => Choose(-1, -1);

    public override void Show()
    {
        Object.IsActiveSelf = true;
        if (Object.IsActive)
            Object.Get<Animator>()?.Play("Pop");
    }

    public override void Hide() => Object.IsActiveSelf = false;

    public override void ApplyData(Transform? slot, ISpeechBubbleData data)
    {
        if (!data.active)
        {
            Hide();
            return;
        }

        RequireStyle(nameof(data.bubbleStyleIndex), data.bubbleStyleIndex, bgs.Length);
        RequireStyle(nameof(data.textStyleIndex), data.textStyleIndex, texts.Length);
        Show();
        texts[data.textStyleIndex].Text = data.text;

        (marker, isOffset, pointedAt) = (slot?.Object.Get<PlotpointSlotMarker>(), data.offsetBubble, null);
        Choose(data.bubbleStyleIndex, data.textStyleIndex);
        OnLateUpdate();
        tail!.LocalScale = tail.LocalScale with { X = MathF.CopySign(tail.LocalScale.X, data.tailFlipX ? -1 : 1) };
    }

    /// <summary>
    /// An arrow points at this until the next line. If the bubble would cover it, as in a wide window, whose short list doesn't scroll,
    /// it moves above the arrow.
    /// </summary>
    public void MakeRoomFor(Transform target) => pointedAt = target;

    /// <summary>Moves the tail sideways, as far as the bubble's straight edge goes.</summary>
    public void ShiftTail(float shift)
    {
        tailShift = shift;
        var reach = Math.Max(Math.Abs(tailOffset.X), Transform.Size.X / 2 - CornerWidth);
        tail?.Offset = tailOffset with { X = Math.Clamp(tailOffset.X + shift, -reach, reach) };
    }

    /// <summary>The offsets change with the window's shape.</summary>
    protected override void OnLateUpdate()
    {
        Transform.Offset = (marker?.bubbleOffset ?? default) + (isOffset ? bubbleOffset : default);
        if (pointedAt?.Object.IsAlive is not true || !Transform.WorldBounds.Overlaps(pointedAt.WorldBounds))
            return;

        var way = pointedAt.WorldBounds.Top - Transform.WorldBounds.Bottom;
        Transform.Offset += new Vector2(0, way * Screen.UnitsPerWorldUnit + ArrowHeight);
        ChooseStyle(bgs.Length - 1);
    }

    private static void RequireStyle(string kind, int index, int count)
    {
        if (index < 0 || index >= count)
            throw new IndexOutOfRangeException(
                $"SpeechBubble {kind} '{index}' is not supported.\nPlease check the VantorSpeechBubble component's configuration."
            );
    }

    private void Choose(int bubbleStyle, int textStyle)
    {
        ChooseStyle(bubbleStyle);
        for (var style = 0; style < texts.Length; style++)
            texts[style].Object.IsActiveSelf = style == textStyle;
    }

    private void ChooseStyle(int bubbleStyle)
    {
        for (var style = 0; style < bgs.Length; style++)
            bgs[style].IsActiveSelf = tails[style].IsActiveSelf = style == bubbleStyle;
        if (bubbleStyle < 0)
            return;

        tail = tails[bubbleStyle].Transform;
        tailOffset = marker?.tailOffsets[bubbleStyle] ?? tail.Offset;
        ShiftTail(tailShift);
    }
}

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
