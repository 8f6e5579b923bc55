namespace Vantor;

/// <summary>Shows one error at a time, and drops others meanwhile. Only a fatal one replaces a harmless one.</summary>
public sealed partial class ScreenController
{
    private (ErrorDialog Dialog, bool IsFatal)? shownError;

    private ErrorDialogData ErrorTexts => services.viewDataManager.Get<ErrorDialogData>();

    /// <param name="isFatal">Not used: the code says whether it is fatal.</param>
    public void ShowErrorDialog(bool isFatal, BackendResponseError backendError, Action<ErrorDialog>? onErrorDialogLoaded)
    {
        if (backendError == BackendResponseError.None)
        {
            throw new InvalidOperationException(
                "BackendErrorResponse cannot be BackendErrorResponse.None because no title or body can be retrieved"
            );
        }

        ShowErrorDialog("", isFatal, backendError, "", onErrorDialogLoaded);
    }

    /// <summary>If there is an error code, it decides the texts and whether the error is fatal.</summary>
    /// <param name="onErrorDialogLoaded">Isn't called for an error that is dropped.</param>
    public void ShowErrorDialog(
        string errorMessage,
        bool isFatal,
        BackendResponseError backendError,
        string errorTitle,
        Action<ErrorDialog>? onErrorDialogLoaded
    )
    {
        if (backendError != BackendResponseError.None)
        {
            (errorTitle, errorMessage) = (ErrorTexts.GetTitle(backendError), ErrorTexts.GetBody(backendError));
            isFatal = ErrorTexts.IsFatal(backendError);
        }

        if (shownError is { } shown)
        {
            if (shown.IsFatal || !isFatal)
                return;

            services.dialogManager.Remove(shown.Dialog, DialogRemoveParameters.AtOnce, null);
        }

        AddErrorDialog(errorTitle, errorMessage, isFatal, onErrorDialogLoaded);
        ((DialogManager)services.dialogManager).RaiseUnderlay(); // an error also dims the title and the story
    }

    /// <summary>The answer to the dialog that is shown counts, also when this error was dropped: the game waits for it to go on.</summary>
    void IGameScreens.ShowErrorDialog(bool isFatal, BackendResponseError error, Action onConfirmed)
    {
        ShowErrorDialog(isFatal, error, null);
        shownError!.Value.Dialog.onConfirmPressed += _ => onConfirmed();
    }

    private void AddErrorDialog(string title, string message, bool isFatal, Action<ErrorDialog>? onLoaded) =>
        services.dialogManager.Add<ErrorDialog>(
            ErrorTexts,
            DialogAddParameters.Stacked with
            {
                overrideLayer = ErrorTexts.layer,
            },
            dialog =>
            {
                shownError = (dialog, isFatal);
                dialog.Init(
                    title,
                    message,
                    isFatal,
                    ErrorTexts,
                    services.viewDataManager,
                    services.viewManager,
                    services.audioController
                );
                dialog.onConfirmPressed += HandleErrorConfirmed;
                onLoaded?.Invoke(dialog);
            }
        );

    /// <summary>An error that comes while a harmless one closes has a dialog of its own, since that one's answer has been given.</summary>
    private void HandleErrorConfirmed(bool isFatal)
    {
        var dialog = shownError!.Value.Dialog;
        if (!isFatal)
            shownError = null;
        services.CloseDialog(dialog, isFatal ? HardReset : null);
    }
}
