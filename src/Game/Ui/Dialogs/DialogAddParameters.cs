namespace Vantor;

/// <summary>How a dialog is shown. Start from a named value: <c>DialogAddParameters.Stacked with { showUnderlay = false }</c>.</summary>
/// <param name="addToStack">If false, the dialog floats free: later dialogs never hide it, and it gets the back key first.</param>
/// <param name="showUnderlay">Darkens the screen behind the dialog, and tells the dialog about taps there.</param>
/// <param name="overrideLayer">A sorting layer to use instead of the dialog layer.</param>
public readonly record struct DialogAddParameters(
    bool addToStack,
    bool blockInputDuringTransition,
    bool showUnderlay,
    int? overrideLayer = null
)
{
    /// <summary>The usual way: on the stack, above the underlay, with taps blocked while the dialog opens.</summary>
    public static DialogAddParameters Stacked => new(addToStack: true, blockInputDuringTransition: true, showUnderlay: true);

    /// <summary>Like <see cref="Stacked"/>, but outside the stack.</summary>
    public static DialogAddParameters FreeFloating => Stacked with { addToStack = false };
}
