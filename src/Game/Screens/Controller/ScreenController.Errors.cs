namespace Vantor;

/// <summary>Shows one error at a time. A fatal one replaces a harmless one; any other waits for its turn.</summary>
public sealed partial class ScreenController
{
    private readonly Queue<GameError> waitingErrors = [];
    private GameError? shownError;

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
    /// <param name="onErrorDialogLoaded">Gets the dialog that answers this error: its own, or the fatal one that is shown.</param>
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

        Show(new GameError(errorTitle, errorMessage, isFatal, onErrorDialogLoaded));
    }

    void IGameScreens.ShowErrorDialog(bool isFatal, BackendResponseError error, Action onConfirmed) =>
        ShowErrorDialog(isFatal, error, dialog => dialog.onConfirmPressed += _ => onConfirmed());

    private void Show(GameError error)
    {
        if (shownError is null)
            Open(error);
        else if (shownError.IsFatal)
            error.OnLoaded?.Invoke(shownError.Dialog!); // the game starts again anyway, which settles every error
        else if (error.IsFatal)
            Replace(shownError, error);
        else
            waitingErrors.Enqueue(error);
    }

    private void Replace(GameError harmless, GameError fatal)
    {
        services.dialogManager.Remove(harmless.Dialog!, DialogRemoveParameters.AtOnce, null);
        Open(fatal);
        while (waitingErrors.TryDequeue(out var waiting))
            Show(waiting);
    }

    private void Open(GameError error)
    {
        AddDialog(error);
        ((DialogManager)services.dialogManager).RaiseUnderlay(); // an error also dims the title and the story
    }

    private void AddDialog(GameError error) =>
        services.dialogManager.Add<ErrorDialog>(
            ErrorTexts,
            DialogAddParameters.Stacked with
            {
                overrideLayer = ErrorTexts.layer,
            },
            dialog =>
            {
                (shownError, error.Dialog) = (error, dialog);
                dialog.Init(
                    error.Title,
                    error.Message,
                    error.IsFatal,
                    ErrorTexts,
                    services.viewDataManager,
                    services.viewManager,
                    services.audioController
                );
                dialog.onConfirmPressed += _ => services.CloseDialog(dialog, () => HandleErrorClosed(error));
                error.OnLoaded?.Invoke(dialog);
            }
        );

    private void HandleErrorClosed(GameError error)
    {
        if (error.IsFatal)
        {
            HardReset();
            return;
        }

        shownError = null;
        while (shownError is null && waitingErrors.TryDequeue(out var next))
            Open(next);
    }

    private sealed record GameError(string Title, string Message, bool IsFatal, Action<ErrorDialog>? OnLoaded)
    {
        public ErrorDialog? Dialog { get; set; }
    }
}
