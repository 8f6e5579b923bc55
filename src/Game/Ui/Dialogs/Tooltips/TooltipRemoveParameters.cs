namespace Vantor;

/// <param name="blockInputDuringTransition">Has no effect; see <see cref="TooltipAddParameters"/>.</param>
/// <param name="skipTransition">The tooltip is gone when the call returns.</param>
public readonly record struct TooltipRemoveParameters(bool blockInputDuringTransition, bool skipTransition);
