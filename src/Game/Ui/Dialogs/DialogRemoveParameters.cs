namespace Vantor;

/// <param name="skipTransition">The dialog is gone when the call returns.</param>
public readonly record struct DialogRemoveParameters(bool blockInputDuringTransition, bool skipTransition);
