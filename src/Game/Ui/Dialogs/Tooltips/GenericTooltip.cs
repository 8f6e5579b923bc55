using System.Numerics;
using Tessaro.Engine;

namespace Vantor;

/// <summary>A speech bubble with a text. Of its four arrows the one towards the target shows.</summary>
public sealed class GenericTooltip : PopupView, ITooltip
{
    [Authored] private Transform _leftArrow = null!;
    [Authored] private Transform _rightArrow = null!;
    [Authored] private Transform _upArrow = null!;
    [Authored] private Transform _downArrow = null!;
    [Authored] private Label _label = null!;

    private Transform arrow = null!;

    public void Init(IViewManager viewManager, string label, Positioning position)
    {
        _label.Text = label;
        arrow = position switch
        {
            Positioning.TOP => _downArrow,
            Positioning.BOTTOM => _upArrow,
            Positioning.LEFT => _rightArrow,
            _ => _leftArrow,
        };
        foreach (var one in new[] { _leftArrow, _rightArrow, _upArrow, _downArrow }) one.Object.IsActiveSelf = one == arrow;
        layerables = new LayerableGroup([_layerableElements, _layerableText]);
    }

    public void PointAt(Vector2 worldPosition)
    {
        var point = Transform.ToLocal(new Vector3(worldPosition, 0));
        if (arrow == _upArrow || arrow == _downArrow) arrow.Shift = new Vector2(Math.Clamp(point.X, -Reach.X, Reach.X), 0);
        else arrow.Shift = new Vector2(0, Math.Clamp(point.Y, -Reach.Y, Reach.Y));
    }

    /// <summary>How far an arrow moves along its side without leaving the straight part of it.</summary>
    private Vector2 Reach => Vector2.Max(Vector2.Zero, Transform.Size / 2 - arrow.Size);

    public override void HandleUnderlayPress() => throw new NotImplementedException("A tooltip has no underlay.");

    public override void HandleBackButtonPressed() => throw new NotImplementedException("The back key isn't for tooltips.");
}
