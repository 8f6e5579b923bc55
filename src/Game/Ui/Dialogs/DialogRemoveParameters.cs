namespace Vantor;

/// <summary>How a dialog is removed.</summary>
/// <param name="skipTransition">The dialog is gone when the call returns.</param>
public readonly record struct DialogRemoveParameters(bool blockInputDuringTransition, bool skipTransition)
{
    /// <summary>The usual way: the dialog plays its exit transition, and taps are blocked meanwhile.</summary>
    public static DialogRemoveParameters Animated => new(blockInputDuringTransition: true, skipTransition: false);

    public static DialogRemoveParameters AtOnce => new(blockInputDuringTransition: false, skipTransition: true);
}
