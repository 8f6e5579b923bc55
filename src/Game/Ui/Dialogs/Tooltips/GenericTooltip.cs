using System.Numerics;
using Tessaro.Engine;

namespace Vantor;

/// <summary>A speech bubble with a text. Only the arrow that points at the target is shown.</summary>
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

    /// <summary>How far an arrow may slide away from the middle of the bubble's side.</summary>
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

    /// <summary>Moves the bubble away from the screen's edge while the arrow keeps pointing at the target.</summary>
    private void StayOnScreen(Transform arrow)
    {
        var bubble = this.bubble.WorldBounds;
        var inward = (TooltipPlace.OnScreen(bubble.Centre, bubble.Size) - bubble.Centre) / Transform.WorldScale.X;
        this.bubble.Shift = inward;
        arrow.Shift = inward - Vector2.Clamp(inward, -arrowReach, arrowReach);
    }
}
