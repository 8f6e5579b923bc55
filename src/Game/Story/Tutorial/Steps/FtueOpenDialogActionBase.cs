/*
 * Run asks services for the dialog, hands it to the subclass through OnDialogOpen, and by default
 * holds the step until the transition in has ended. The subclass hooks RemoveDialog to one of the
 * dialog's events.
 */
using System.Collections;
using Tessaro.Engine;

namespace Vantor;

/// <summary>Opens a dialog, which stays after the step and closes by its own buttons.</summary>
public abstract class FtueOpenDialogActionBase<TDialog> : FtueActionBase
    where TDialog : class, IDialog
{
    [Authored]
    private bool isStackedDialog = true;

    [Authored]
    private bool blockInputWhenOpening = true;

    [Authored]
    private bool showUnderlay = true;

    [Authored]
    private bool waitForTransitionIn = true;

    [Authored]
    private bool blockInputWhenClosing = true;

    [Authored]
    private bool skipTransitionOut;

    private TDialog? dialog;

    protected sealed override IEnumerator Run()
    {
        var isIn = !waitForTransitionIn;
        services.ShowDialog<TDialog>(
            made => OnDialogOpen(dialog = made),
            new DialogAddParameters(isStackedDialog, blockInputWhenOpening, showUnderlay),
            () => isIn = true
        );
        // A null dialog ends the wait as well, so a close during the transition doesn't hold up
        // the sequence.
        while (!isIn && dialog is not null)
            yield return null;
    }

    protected abstract void OnDialogOpen(TDialog dialog);

    protected void RemoveDialog()
    {
        if (dialog is not { } open)
            return;

        // Cleared before the removal, so a second call returns at the check above and doesn't
        // remove the dialog twice.
        dialog = null;
        services.dialogManager.Remove(
            open,
            new DialogRemoveParameters(blockInputDuringTransition: blockInputWhenClosing, skipTransition: skipTransitionOut),
            null
        );
    }
}
