using Tessaro.Core;
using Tessaro.Engine;
using Tessaro.Services.Trackwell;

namespace Vantor;

/// <summary>Has the server delete the account. This device forgets nothing before the server has said that it is done.</summary>
public sealed class DeleteAccountPendingDialog : GenericDialog
{
    public const string DELETE_USER_SERVICE_CALL = "service/deleteUserData";

    private const float SecondsBeforeRequest = 1.5f;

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
        VantorPlayerPrefs.ResetPlayerPrefs();
        var screens = services;
        screens.CloseDialog(this);
        screens.ShowDialog<DeleteAccountConfirmationDialog, DeleteAccountConfirmationDialogData>(dialog => dialog.Init(screens));
    }

    public void HandleUserLoadError(BackendResponseError error, string message)
    {
        Debug.LogWarning($"The account is not deleted: {message}");
        SendToServer(true);
        var screens = services;
        screens.CloseDialog(this, () =>
            screens.ShowServiceError(screens.viewDataManager.Get<DeleteAccountPendingDialogImageSectionData>().serverName)
        );
    }

    private void SendToServer(bool sends)
    {
        Trackwell.Instance.deferSendingEvents = !sends;
        if (sends)
            services.actionManager.ResumeProcessing();
        else
            services.actionManager.StopProcessing();
    }
}
