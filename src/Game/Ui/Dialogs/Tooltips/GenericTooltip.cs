using System.Numerics;
using Tessaro.Engine;

namespace Vantor;

/// <summary>A speech bubble with a text. Of its four arrows the one towards the target shows.</summary>
public sealed class GenericTooltip : PopupView, ITooltip
{
    [Authored]
    private Transform bubble = null!;

    [Authored]
    private Transform leftArrow = null!;

    [Authored]
    private Transform rightArrow = null!;

    [Authored]
    private Transform upArrow = null!;

    [Authored]
    private Transform downArrow = null!;

    [Authored]
    private Label label = null!;

    /// <summary>How far from the middle of the bubble's sides an arrow may start.</summary>
    [Authored]
    private Vector2 arrowReach;

    public void Init(IViewManager viewManager, string label, Positioning position)
    {
        this.label.Text = label;
        var arrow = position switch
        {
            Positioning.TOP => downArrow,
            Positioning.BOTTOM => upArrow,
            Positioning.LEFT => rightArrow,
            _ => leftArrow,
        };
        foreach (var one in new[] { leftArrow, rightArrow, upArrow, downArrow })
            one.Object.IsActiveSelf = one == arrow;
        StayOnScreen(arrow);
        layerables = new LayerableGroup([_layerableElements, _layerableText]);
    }

    public override void HandleUnderlayPress() => throw new NotImplementedException("A tooltip has no underlay.");

    public override void HandleBackButtonPressed() => throw new NotImplementedException("The back key isn't for tooltips.");

    /// <summary>The arrow points at the target, and the bubble moves in from the edge as far as needed.</summary>
    private void StayOnScreen(Transform arrow)
    {
        var bubble = this.bubble.WorldBounds;
        var inward = (TooltipPlace.OnScreen(bubble.Centre, bubble.Size) - bubble.Centre) / Transform.WorldScale.X;
        this.bubble.Shift = inward;
        arrow.Shift = inward - Vector2.Clamp(inward, -arrowReach, arrowReach);
    }
}
