using System.Collections;
using Tessaro.Engine;

namespace Vantor;

/// <summary>The one error dialog that there is before the game has its own.</summary>
public sealed partial class EmbeddedAssetsLoader
{
    private EmbeddedErrorDialog? errorDialog;
    private int requestedErrors;

    public bool isLoadingOrShowingErrorDialog => requestedErrors > 0 || errorDialog is not null;

    public void LoadEmbeddedErrorDialog(
        bool isFatal,
        BackendResponseError backendError,
        Action<EmbeddedErrorDialog?>? onErrorDialogLoaded = null
    )
    {
        if (backendError == BackendResponseError.None)
        {
            throw new ArgumentException(
                "BackendErrorResponse cannot be BackendErrorResponse.None because no title or body can be retrieved"
            );
        }

        LoadEmbeddedErrorDialog("", isFatal, backendError, "", onErrorDialogLoaded);
    }

    /// <summary>A fatal error replaces a harmless one. Any other is dropped while a dialog is shown.</summary>
    /// <param name="errorMessage">Counts only without a code, like <paramref name="isFatal"/>.</param>
    /// <param name="errorTitle">Never shown: the code or the generic title says it.</param>
    /// <param name="onErrorDialogLoaded">Gets null when no dialog was made for this error.</param>
    public void LoadEmbeddedErrorDialog(
        string errorMessage,
        bool isFatal,
        BackendResponseError backendError,
        string errorTitle,
        Action<EmbeddedErrorDialog?>? onErrorDialogLoaded = null
    )
    {
        EmbeddedErrorDialog? made = null;
        requestedErrors++;
        WithBundle(() => made = ShowEmbeddedErrorDialog(errorMessage, isFatal, backendError), Fail, Finish);

        void Fail(string message)
        {
            Log.Error($"Loading Embedded Error Dialogg Failed. \n Exception thrown with message : {message}");
            Finish();
        }

        void Finish()
        {
            requestedErrors--;
            onErrorDialogLoaded?.Invoke(made);
        }
    }

    /// <summary>Takes away a harmless error that has passed by itself.</summary>
    public void RemoveErrorDialog(EmbeddedErrorDialog dialog)
    {
        if (dialog == errorDialog)
            Remove(ref errorDialog);
    }

    private EmbeddedErrorDialog? ShowEmbeddedErrorDialog(string errorMessage, bool isFatal, BackendResponseError code)
    {
        var data = Bundle.Get<EmbeddedErrorDialogData>(nameof(EmbeddedErrorDialogData));
        if (code != BackendResponseError.None)
            isFatal = data.IsFatal(code);
        if (errorDialog is not null && (errorDialog.isFatal || !isFatal))
            return null;

        var dialog = Open<EmbeddedErrorDialog>(embeddedAssetsConfig.errorDialogPrefabName, StartupDepth.Error);
        Remove(ref errorDialog);
        errorDialog = dialog;

        var needsUpdate = code == BackendResponseError.RequiredUpdate;
        if (code == BackendResponseError.None)
            dialog.Init(data, data.GetTitle(), errorMessage, isFatal, redirectToStore: false);
        else
            dialog.Init(data, code, redirectToStore: needsUpdate);
        dialog.onConfirmPressed += needsUpdate
            ? HandleEmbeddedErrorDialogStoreRedirectPressed
            : HandleEmbeddedErrorDialogConfirmPressed;
        return dialog;
    }

    private void HandleEmbeddedErrorDialogConfirmPressed(bool isFatal)
    {
        Remove(ref errorDialog);
        if (isFatal)
            onHardReset?.Invoke();
    }

    /// <summary>Where no browser opens the page, a dialog names its address, and is read first.</summary>
    private void HandleEmbeddedErrorDialogStoreRedirectPressed(bool isFatal)
    {
        Remove(ref errorDialog);
        Stage.Get<InfoPages>().Open(InfoPages.Update);
        Run(QuitWhenRead());

        IEnumerator QuitWhenRead()
        {
            while (isLoadingOrShowingErrorDialog)
                yield return null;

            Stage.Get<AppState>().Quit();
        }
    }
}
