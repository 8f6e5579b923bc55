using System.Numerics;
using Tessaro.Engine;

namespace Vantor;

/// <summary>A speech bubble with a text. Only the arrow that points at the target is shown.</summary>
public sealed class GenericTooltip : PopupView, ITooltip, IWheelHandler
{
    /// <summary>A longer text wraps.</summary>
    private const float WidestText = 400;

    /// <summary>A smaller bubble has no straight side for its arrow.</summary>
    private static readonly Vector2 SmallestBubble = new(130, 100);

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

    private Positioning side;
    private Transform arrow = null!;

    public void Init(IViewManager viewManager, string label, Positioning position)
    {
        side = position;
        arrow = position switch
        {
            Positioning.TOP => downArrow,
            Positioning.BOTTOM => upArrow,
            Positioning.LEFT => rightArrow,
            _ => leftArrow,
        };
        foreach (var one in new[] { leftArrow, rightArrow, upArrow, downArrow })
            one.Object.IsActiveSelf = one == arrow;
        this.label.Text = label;
        FitText();
        StayOnScreen();
    }

    /// <summary>The list beneath scrolls, and takes the tooltip along.</summary>
    public void OnWheel(PointerEvent pointer, Vector2 steps)
    {
        var beneath = Stage.Get<Input>().Hit(pointer.Position, below: Object.GetBelow<Sprite>().First());
        beneath?.Object.GetAbove<IWheelHandler>()?.OnWheel(pointer, steps);
    }

    public override void HandleUnderlayPress() => throw new NotImplementedException("A tooltip has no underlay.");

    public override void HandleBackButtonPressed() => throw new NotImplementedException("The back key isn't for tooltips.");

    /// <summary>Gives the bubble the size of its text. The side that faces the target stays where it is.</summary>
    private void FitText()
    {
        var (whole, before, margins) = (Transform.Size, bubble.Size, bubble.Size - label.Transform.Size);
        Transform.Size += new Vector2(WidestText - label.Transform.Size.X, 0); // the label breaks its lines for this room
        var text = new Vector2(label.RenderedWidth, label.RenderedHeight) + Vector2.One; // rounding must not break another one
        var growth = Vector2.Max(SmallestBubble, text + margins) - before;
        var awayFromTarget = side switch
        {
            Positioning.TOP => Vector2.UnitY,
            Positioning.BOTTOM => -Vector2.UnitY,
            Positioning.LEFT => -Vector2.UnitX,
            _ => Vector2.UnitX,
        };
        Transform.Size = whole + growth;
        Transform.Offset += awayFromTarget * growth / 2;
    }

    /// <summary>Moves the bubble away from the screen's edge while the arrow keeps pointing at the target.</summary>
    private void StayOnScreen()
    {
        var bubble = this.bubble.WorldBounds;
        var inward = (TooltipPlace.OnScreen(bubble.Centre, bubble.Size) - bubble.Centre) / Transform.WorldScale.X;
        this.bubble.Shift = inward;
        var arrowReach = (this.bubble.Size - SmallestBubble) / 2;
        arrow.Shift = inward - Vector2.Clamp(inward, -arrowReach, arrowReach);
    }
}

[Authored]
public sealed class GenericTooltipData : ViewDataTemplate, ITooltipViewData;
