using Tessaro.Engine;

namespace Vantor;

/// <param name="target">The object that the tooltip points at.</param>
/// <param name="blockInputDuringTransition">Has no effect: while any tooltip is open, a tap only closes it.</param>
public readonly record struct TooltipAddParameters(
    SceneObject target,
    bool blockInputDuringTransition,
    PositionAlignment positionAlignment
);
