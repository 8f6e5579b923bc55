/*
 * Leads through the deletion of an account in three dialogs. DeleteAccountDialog unlocks its
 * button once the word is typed, then shows DeleteAccountPendingDialog, which stops all sending
 * through SendToServer and makes the service call after a short wait. On success the local data is
 * wiped and DeleteAccountConfirmationDialog leads to quitting; on failure sending resumes and the
 * caller's error handler runs. Each dialog's Init must be called once it is made, as it builds the
 * sections and, in the pending one, starts the countdown to the request.
 */
using Tessaro.Engine;
using Tessaro.Services.Localization;
using Tessaro.Services.Trackwell;

namespace Vantor;

/// <summary>Asks for a typed word before the account is deleted.</summary>
public sealed class DeleteAccountDialog : GenericDialog
{
    public void Init(ScreenServices services)
    {
        Init(services, spacing: 8, closeOnUnderlayPress: true);

        var texts = services.viewDataManager.Get<DeleteAccountDialogImageSectionData>();
        AddTitle(texts.titleText, hasCloseButton: true);
        AddSection<DeleteAccountDialogImageSection>().Init(texts.bodyText);
        AddSection<DeleteAccountContentsDialogView, DeleteAccountContentsViewData>().Init(HandleDeleteAccount, HandleClosePress);
        AddSpacer(14);
        FinalizeSections();
    }

    public void HandleDeleteAccount()
    {
        // The error handler is set after Init but still in time, since the request goes out 1.5
        // seconds later.
        services.ShowDialog<DeleteAccountPendingDialog>(pending =>
        {
            pending.Init(services);
            pending.onDataLoadError = (_, _) => services.ShowServerError();
        });
        HandleClosePress();
    }
}

[Authored]
public sealed class DeleteAccountDialogData : ViewDataTemplate, IDialogViewData;

/// <summary>
/// Init of DeleteAccountDialog fetches these texts by this type.
/// </summary>
[Authored]
public sealed class DeleteAccountDialogImageSectionData : ViewDataTemplate
{
    [Authored]
    public LocalizableString titleText { get; private set; } = null!;

    [Authored]
    public LocalizableString bodyText { get; private set; } = null!;
}

public sealed class DeleteAccountDialogImageSection : PictureAndTextSection;

/// <summary>The field for the word, and the two buttons.</summary>
public sealed class DeleteAccountContentsDialogView : GenericDialogSectionBase
{
    /// <summary>
    /// Compared exactly and in every language, so "delete" or a trailing space doesn't match.
    /// </summary>
    private const string ConfirmationWord = "DELETE";

    [Authored]
    private TzoButton deleteAccountButton = null!;

    [Authored]
    private TzoButton notNowButton = null!;

    [Authored]
    private InputField inputField = null!;

    [Authored]
    private SceneObject checkmark = null!;

    public void Init(Action onDeleteAccountPressed, Action onClosePressed)
    {
        deleteAccountButton.onClick += onDeleteAccountPressed;
        notNowButton.onClick += onClosePressed;
        inputField.Changed += _ => CheckDeleteInput();
        // Changed comes only with a change, so the first state has to be set by hand; an empty
        // field locks the button.
        CheckDeleteInput();
    }

    /// <summary>
    /// Runs at each change of the text, so taking a letter away again locks the button once more.
    /// </summary>
    public void CheckDeleteInput()
    {
        checkmark.IsActiveSelf = inputField.Text == ConfirmationWord;
        deleteAccountButton.SetEnabled(checkmark.IsActiveSelf);
    }
}

/// <summary>
/// Adds no members; it serves as the data type that AddSection asks for.
/// </summary>
[Authored]
public sealed class DeleteAccountContentsViewData : ViewDataTemplate;

/// <summary>Has the server delete the account. This device forgets nothing before the server has said that it is done.</summary>
public sealed class DeleteAccountPendingDialog : GenericDialog
{
    public const string DELETE_USER_SERVICE_CALL = "service/deleteUserData";

    /// <summary>
    /// Sending has already stopped during this wait, while the dialog is on view.
    /// </summary>
    private const float SecondsBeforeRequest = 1.5f;

    /// <summary>Called when the dialog has gone without having deleted anything.</summary>
    public OnServiceCallError? onDataLoadError { get; set; }

    /// <summary>
    /// Neither the underlay, a close button nor the back button closes this dialog, so the player
    /// can't leave while the outcome is open. Both answers of the service call close it.
    /// </summary>
    public void Init(ScreenServices services)
    {
        Init(services, spacing: 8, closeOnUnderlayPress: false);
        var texts = services.viewDataManager.Get<DeleteAccountPendingDialogImageSectionData>();
        AddTitle(texts.titleText, hasCloseButton: false);
        AddSection<DeleteAccountPendingDialogImageSection>().Init(texts.bodyText);
        AddSpacer(14);
        FinalizeSections();

        // Nothing of the player may reach the server after the deletion.
        SendToServer(false);
        lifetime.After(SecondsBeforeRequest, HandleDeletePopup);
    }

    /// <summary>
    /// Left empty to swallow the back button.
    /// </summary>
    public override void HandleBackButtonPressed() { }

    /// <summary>
    /// Sends no parameters and ignores the content of a successful response: that it came is what
    /// counts.
    /// </summary>
    public void HandleDeletePopup() =>
        services.backendManager.MakeServiceCallAsync(
            DELETE_USER_SERVICE_CALL,
            null,
            _ => HandleDeleteResponse(),
            HandleUserLoadError
        );

    /// <summary>
    /// The only place that wipes the local data. Sending isn't resumed here, so it stays stopped
    /// until the player quits.
    /// </summary>
    public void HandleDeleteResponse()
    {
        VantorPlayerPrefs.ResetPlayerPrefs();
        Trackwell.Instance.ForgetPlayer();
        services.ShowDialog<DeleteAccountConfirmationDialog>(dialog => dialog.Init(services));
        services.CloseDialog(this);
    }

    /// <summary>
    /// Nothing local has been wiped yet, so resuming the sending restores the state from before
    /// Init. The handler is passed to CloseDialog to be called once the dialog has closed.
    /// </summary>
    public void HandleUserLoadError(BackendResponseError error, string message)
    {
        Log.Warning($"The account is not deleted: {message}");
        SendToServer(true);
        services.CloseDialog(this, () => onDataLoadError?.Invoke(error, message));
    }

    /// <summary>
    /// Switches both ways to the server together: events are deferred and actions stop being
    /// processed, or both go on. Switching one alone would let the other send after the deletion.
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

[Authored]
public sealed class DeleteAccountPendingDialogData : ViewDataTemplate, IDialogViewData;

[Authored]
public sealed class DeleteAccountPendingDialogImageSectionData : ViewDataTemplate
{
    [Authored]
    public LocalizableString titleText { get; private set; } = null!;

    [Authored]
    public LocalizableString bodyText { get; private set; } = null!;
}

public sealed class DeleteAccountPendingDialogImageSection : PictureAndTextSection;

/// <summary>The account is gone. The only way on is to close the game.</summary>
public sealed class DeleteAccountConfirmationDialog : GenericDialog
{
    public void Init(ScreenServices services)
    {
        Init(services, spacing: 8, closeOnUnderlayPress: false);
        var texts = services.viewDataManager.Get<DeleteAccountConfirmationImageSectionData>();
        AddTitle(texts.titleText, hasCloseButton: false);
        var section = AddSection<DeleteAccountConfirmationImageSection>();
        section.Init(texts);
        // Handlers run in the order they were added: the dialog closes, then the game quits.
        section.onOkButtonPressed += HandleClosePress;
        section.onOkButtonPressed += Stage.Get<AppState>().Quit;
        AddSpacer(12);
        FinalizeSections();
    }
}

[Authored]
public sealed class DeleteAccountConfirmationDialogData : ViewDataTemplate, IDialogViewData;

[Authored]
public sealed class DeleteAccountConfirmationImageSectionData : ViewDataTemplate
{
    [Authored]
    public LocalizableString titleText { get; private set; } = null!;

    [Authored]
    public LocalizableString bodyText { get; private set; } = null!;
}

public sealed class DeleteAccountConfirmationImageSection : PictureAndTextSection
{
    [Authored]
    private TzoButton xButton = null!;

    public event Action? onOkButtonPressed;

    public void Init(DeleteAccountConfirmationImageSectionData data)
    {
        Init(data.bodyText);
        // The event is read at the click and not here, so handlers added after Init are called as
        // well.
        xButton.onClick += () => onOkButtonPressed?.Invoke();
    }
}
