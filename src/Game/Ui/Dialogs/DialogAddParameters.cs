namespace Vantor;

/// <param name="addToStack">Else the dialog floats free: it is never hidden by later ones, and the back key serves it first.</param>
/// <param name="showUnderlay">Darkens what is beneath, and tells the dialog when that is tapped.</param>
/// <param name="overrideLayer">Another sorting layer than that of dialogs.</param>
public readonly record struct DialogAddParameters(
    bool addToStack,
    bool blockInputDuringTransition,
    bool showUnderlay,
    int? overrideLayer = null
);
