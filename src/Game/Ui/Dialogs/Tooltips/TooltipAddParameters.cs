using Tessaro.Engine;

namespace Vantor;

/// <param name="target">What the tooltip is about.</param>
/// <param name="blockInputDuringTransition">Of no effect: as long as there is a tooltip, taps do nothing but take it down.</param>
public readonly record struct TooltipAddParameters(
    SceneObject target,
    bool blockInputDuringTransition,
    PositionAlignment positionAlignment
);
