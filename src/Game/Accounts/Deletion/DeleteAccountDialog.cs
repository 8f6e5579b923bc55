/*
 * Builds the confirmation dialog from a title, a text and the section with the word field. Its
 * delete button closes this dialog and hands over to DeleteAccountPendingDialog, which makes the
 * request.
 */
namespace Vantor;

/// <summary>Asks for a typed word before the account is deleted. It removes itself.</summary>
public sealed class DeleteAccountDialog : GenericDialog
{
    public void Init(ScreenServices services)
    {
        Init(services, spacing: 8, closeOnUnderlayPress: true);

        var texts = services.viewDataManager.Get<DeleteAccountDialogImageSectionData>();
        AddTitle(texts.titleText, hasCloseButton: true);
        AddSection<DeleteAccountDialogImageSection, DeleteAccountDialogImageSectionData>().Init(texts.bodyText);
        AddSection<DeleteAccountContentsDialogView, DeleteAccountContentsViewData>().Init(HandleDeleteAccount, HandleClosePress);
        AddSpacer(14);
        FinalizeSections();
    }

    public void HandleDeleteAccount()
    {
        // Taken before closing, so that neither the next dialog nor a late error reads the
        // services from a closed one.
        var screens = services;
        HandleClosePress();
        screens.ShowDialog<DeleteAccountPendingDialog, DeleteAccountPendingDialogData>(pending =>
        {
            pending.Init(screens);
            pending.onDataLoadError = (_, _) => screens.ShowServerError();
        });
    }
}
