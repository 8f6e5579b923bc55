using Tessaro.Engine;
using Tessaro.Services.Trackwell;

namespace Vantor;

/// <summary>The questions of the start: terms, tracking, download and update. Each is shown at most once at a time.</summary>
public sealed partial class EmbeddedAssetsLoader
{
    private PrivacyPolicyDialog? privacyPolicyDialog;
    private AttPromptDialog? attPromptDialog;
    private EmbeddedDownloadDialog? downloadDialog;
    private UpdateRequiredDialog? updateRequiredDialog;

    /// <summary>The dialog stays, with a spinner, until the title screen takes its place.</summary>
    public void LoadPrivacyDialog(Action? onAgree, Action<string>? onError)
    {
        WithBundle(Show, message => Fail("Privacy Agreement", message, onError));

        void Show()
        {
            var data = Bundle.Get<PrivacyPolicyDialogData>(embeddedAssetsConfig.privacyDialogDataName);
            Remove(ref privacyPolicyDialog);
            privacyPolicyDialog = Open<PrivacyPolicyDialog>(embeddedAssetsConfig.privacyDialogPrefabName);
            privacyPolicyDialog.Init(data, () => Require(onAgree)());
        }
    }

    public void LoadAttPromptDialog(Action? onAgree, Action<string>? onError)
    {
        WithBundle(Show, message => Fail("ATT Prompt", message, onError));

        void Show()
        {
            var data = Bundle.Get<AttPromptDialogData>(embeddedAssetsConfig.attPromptDialogDataName);
            Remove(ref attPromptDialog);
            attPromptDialog = Open<AttPromptDialog>(embeddedAssetsConfig.attPromptDialogPrefabName);
            Trackwell.Instance.SendEvent(new UIEvent("ATTview", "", ""));
            attPromptDialog.Init(data, Agree);
        }

        void Agree()
        {
            Require(onAgree)();
            Remove(ref attPromptDialog);
        }
    }

    /// <summary>Asks before a download. A player who declines leaves the game.</summary>
    public void LoadEmbeddedDownloadDialog(long byteSize, Action? onDownloadPressed)
    {
        WithBundle(Show, FailToAsk);

        void Show()
        {
            if (downloadDialog is not null)
                return;

            var data = Bundle.Get<EmbeddedDownloadDialogData>(nameof(EmbeddedDownloadDialogData));
            downloadDialog = Open<EmbeddedDownloadDialog>(embeddedAssetsConfig.downloadDialogPrefabName);
            downloadDialog.Init(data, byteSize);
            downloadDialog.onConfirmPressed += Confirm;
            downloadDialog.onCancelPressed += Cancel;
        }

        void Confirm()
        {
            onDownloadPressed?.Invoke();
            Remove(ref downloadDialog);
        }

        void Cancel()
        {
            Remove(ref downloadDialog);
            Stage.Get<AppState>().Quit();
        }
    }

    public void LoadEmbeddedUpdateRequiredDialog(Action? onDownloadPressed)
    {
        WithBundle(Show, FailToAsk);

        void Show()
        {
            if (updateRequiredDialog is not null)
                return;

            var data = Bundle.Get<UpdateRequiredDialogData>(nameof(UpdateRequiredDialogData));
            TakeAudioController();
            updateRequiredDialog = Open<UpdateRequiredDialog>(embeddedAssetsConfig.updateRequiredPrefabName);
            updateRequiredDialog.Init(data, audioController!);
            updateRequiredDialog.onClosePress += Close;
        }

        void Close()
        {
            Remove(ref updateRequiredDialog);
            onDownloadPressed?.Invoke();
        }
    }

    private static Action Require(Action? callback) => callback ?? throw new InvalidOperationException("Something went wrong.");

    private static void Fail(string dialog, string message, Action<string>? onError)
    {
        Log.Error($"Failed to load {dialog} dialog.\nException thrown with message: {message}");
        onError?.Invoke(message);
    }

    /// <summary>The start waits for the answer, so without the question it must end in an error.</summary>
    private void FailToAsk(string message)
    {
        Log.Error($"Loading Embedded Download Dialog Failed. \n Exception thrown with message : {message}");
        LoadEmbeddedErrorDialog(isFatal: true, BackendResponseError.ClientError);
    }

    private T Open<T>(string template, StartupDepth? depth = null)
        where T : StartupDialog
    {
        var dialog = Make<T>(template, depth ?? StartupDepth.Dialog);
        dialog.Appear();
        return dialog;
    }

    private void RemoveDialogs()
    {
        Remove(ref privacyPolicyDialog);
        Remove(ref attPromptDialog);
        Remove(ref downloadDialog);
        Remove(ref updateRequiredDialog);
        Remove(ref errorDialog);
        requestedErrors = 0;
    }
}
