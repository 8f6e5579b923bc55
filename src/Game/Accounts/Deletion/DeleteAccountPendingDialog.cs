/*
 * Stops all sending, waits 1.5 seconds and then asks the server to delete the account. A
 * successful answer wipes the local data and brings up the confirmation, with sending still
 * stopped. An error wipes nothing, resumes the sending and calls onDataLoadError. Until one of the
 * two comes, the player has no button, underlay or back key to close the dialog with.
 */
using Tessaro.Core;
using Tessaro.Services.Trackwell;

namespace Vantor;

/// <summary>Has the server delete the account. This device forgets nothing before the server has said that it is done.</summary>
public sealed class DeleteAccountPendingDialog : GenericDialog
{
    public const string DELETE_USER_SERVICE_CALL = "service/deleteUserData";

    private const float SecondsBeforeRequest = 1.5f;

    /// <summary>Called when the dialog has gone without having deleted anything.</summary>
    public OnServiceCallError? onDataLoadError { get; set; }

    public void Init(ScreenServices services)
    {
        Init(services, spacing: 8, closeOnUnderlayPress: false);
        var texts = services.viewDataManager.Get<DeleteAccountPendingDialogImageSectionData>();
        AddTitle(texts.titleText, hasCloseButton: false);
        AddSection<DeleteAccountPendingDialogImageSection, DeleteAccountPendingDialogImageSectionData>().Init(texts.bodyText);
        AddSpacer(14);
        FinalizeSections();

        // Nothing of the player may reach the server after the deletion.
        SendToServer(false);
        lifetime.After(SecondsBeforeRequest, HandleDeletePopup);
    }

    public override void HandleBackButtonPressed() { }

    public void HandleDeletePopup() =>
        services.backendManager.MakeServiceCallAsync(
            DELETE_USER_SERVICE_CALL,
            null,
            _ => HandleDeleteResponse(),
            HandleUserLoadError
        );

    public void HandleDeleteResponse()
    {
        // Wiped only after the server's answer, so a failed request leaves the player's data in
        // place.
        VantorPlayerPrefs.ResetPlayerPrefs();
        Trackwell.Instance.ForgetPlayer();
        services.CloseDialog(this);
        services.ShowDialog<DeleteAccountConfirmationDialog, DeleteAccountConfirmationDialogData>(dialog =>
            dialog.Init(services)
        );
    }

    public void HandleUserLoadError(BackendResponseError error, string message)
    {
        Debug.LogWarning($"The account is not deleted: {message}");
        // Undoes the stop made in Init; without it, nothing would be sent for the rest of the
        // session.
        SendToServer(true);
        services.CloseDialog(this, () => onDataLoadError?.Invoke(error, message));
    }

    /// <summary>
    /// Events and actions are two separate ways to the server and must be switched together.
    /// </summary>
    private void SendToServer(bool sends)
    {
        Trackwell.Instance.deferSendingEvents = !sends;
        if (sends)
            services.actionManager.ResumeProcessing();
        else
            services.actionManager.StopProcessing();
    }
}
