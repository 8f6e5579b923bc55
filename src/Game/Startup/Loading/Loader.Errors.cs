using Tessaro.Engine;
using Tessaro.Services.Localization;

namespace Vantor;

/// <summary>Turns errors into dialogs: the embedded one during the start, the game's own once it has screens.</summary>
public sealed partial class Loader
{
    private readonly LocalizableString unhandledErrorTitle = new("Error.unknown.title");
    private readonly LocalizableString unhandledErrorMessage = new("Error.unknown.body");
    private readonly LocalizableString diskFullTitle = new("Recovery.diskFull.title");
    private readonly LocalizableString diskFullMessage = new("Recovery.diskFull.body");
    private bool hasSignedInAnew;

    /// <summary>A game without screens has ended by an error; with its code and message.</summary>
    public event Action<string>? Failed;

    /// <summary>The server has asked that errors of an unknown kind are only logged.</summary>
    public static bool bypassUnhandledErrors => Settings.bypassUnhandledErrors;

    /// <param name="isFatal">Counts only without a code: every code knows whether it is fatal.</param>
    public void HandleError(string errorMessage, bool isFatal, BackendResponseError backendError, string errorTitle)
    {
        if (IsHandledErrorType(backendError) || !bypassUnhandledErrors)
            ShowError(errorMessage, isFatal, backendError, errorTitle);
    }

    public void HandleBackendError(BackendResponseError backendError, string errorMessage) =>
        HandleError(errorMessage, isFatal: false, backendError, "");

    private static bool IsHandledErrorType(BackendResponseError errorType) => errorType > BackendResponseError.Unknown;

    /// <summary>
    /// The dialog comes in the next frame, since the code that logs may be in the middle of changing the scene.
    /// </summary>
    private void HandleLogCallback(LogEntry entry)
    {
        if (entry.Level is not (LogLevel.Exception or LogLevel.Assert))
            return;

        var start = lifetime;
        Stage.Post(() =>
        {
            if (!start.HasEnded)
                HandleError(entry.Text, isFatal: true, BackendResponseError.None, "");
        });
    }

    private void HandleBatchFailed(BackendResponseError error, string message)
    {
        (hasBatchFailed, isDiskFull) = (true, BackendErrorTexts.IsDiskFull(error, message));
        FailStart(error, message);
    }

    /// <summary>For an error after which nothing goes on by itself: it is always shown, and always fatal.</summary>
    private void FailStart(BackendResponseError error, string message) =>
        ShowError(
            message,
            isFatal: true,
            error == BackendResponseError.ConnectionLoss ? BackendResponseError.NetworkError : error,
            ""
        );

    private void ShowError(string message, bool isFatal, BackendResponseError error, string title)
    {
        if (HasEnded || IsHardResetting || SignsInAnew(error))
            return;

        if (!HasScreens)
        {
            EndByError($"{error}: {message}");
            return;
        }

        Log.Info($"The player sees an error: {error}. {message}");

        if (!IsHandledErrorType(error) && LocalizationManager.isInitialized)
            (title, message) = (unhandledErrorTitle, unhandledErrorMessage);
        else if (BackendErrorTexts.IsDiskFull(error, message))
            (title, message, isFatal, error) = (diskFullTitle, diskFullMessage, true, BackendResponseError.None);

        if (IsInGame)
            HideSkinnedPreloader();
        if (gameLogic is null)
            ShowEmbeddedError(message, isFatal, error, title);
        else
            Screens.screenController.ShowErrorDialog(message, isFatal, error, title, null);
    }

    /// <summary>
    /// The session can end while the game loads: when the server was restarted, and then gets a late repetition of the sign-in.
    /// That is no business of the player's. But if it happens again, another game is taking the sessions.
    /// </summary>
    private bool SignsInAnew(BackendResponseError error)
    {
        if (error is not BackendResponseError.InvalidSessionKey || IsInGame || hasSignedInAnew)
            return false;

        hasSignedInAnew = true;
        HardReset();
        return true;
    }

    private void EndByError(string reason)
    {
        Log.Error($"The game has to start again: {reason}");
        End();
        Failed?.Invoke(reason);
    }
}
