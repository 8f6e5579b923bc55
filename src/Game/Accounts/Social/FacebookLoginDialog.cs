/*
 * Asks the player to sign in to the social network or, if isInitialLogIn is false, only to let the
 * game see their friends. Init builds the sections; the login button and the accept button both
 * lead to HandleFacebookSignInPress, which reports the press, puts up a spinner and starts the
 * sign-in. HandleAnswer takes the spinner down and either raises one of three events or closes the
 * dialog. After an event the dialog stays until a subscriber acts.
 */
using Tessaro.Engine;
using Tessaro.Services.Localization;

namespace Vantor;

/// <summary>Asks the player to join the social network, or to let the game see their friends. Its owner removes it.</summary>
public sealed class FacebookLoginDialog : GenericDialog
{
    /// <summary>
    /// The time limit of the spinner. SocialConnection uses the same one for its own wait.
    /// </summary>
    public const float FACEBOOK_TIMEOUT = 15;

    private FacebookLoginDialogData data = null!;
    private string eventId = "";
    private bool isInitialLogIn;
    /// <summary>
    /// The spinner of the latest sign-in; null until the first press.
    /// </summary>
    private Lifetime? waiting;

    public event Action? onFacebookSigninSuccess;

    public event Action? onFacebookSigninError;

    public event Action? onFacebookSignInWithoutFriendsPermissions;

    /// <summary>
    /// The service must be registered by the time the player presses a button.
    /// </summary>
    private static FacebookService Social => ServiceLocator.Get<FacebookService>()!;

    /// <param name="isInitialLogIn">False asks only for the permission to see friends.</param>
    public void Init(ScreenServices services, string eventId, bool isInitialLogIn)
    {
        Init(services, spacing: 8, closeOnUnderlayPress: true);
        (data, this.eventId, this.isInitialLogIn) = (
            services.viewDataManager.Get<FacebookLoginDialogData>(),
            eventId,
            isInitialLogIn
        );

        var texts = services.viewDataManager.Get<FacebookLoginDialogImageSectionData>();
        AddTitle(data.facebookLoginTitleText, hasCloseButton: true, data.facebookLoginTitleColor);
        AddSection<FacebookLoginDialogImageSection>().Init(isInitialLogIn ? texts.loginTextLocId : texts.permissionsTextLocId);
        if (isInitialLogIn)
            AddLoginButton();
        else
            AddPermissionButtons();
        AddSpacer(12);
        FinalizeSections();
    }

    public void HandleFacebookSignInPress()
    {
        services.audioController.PlaySFXSound(VantorAudioDataBase.SUBCLICK);
        UIEvent.Send(UIEventTypes.FACEBOOK_CONNECT, eventId, "event");
        // After a timeout the player may press again. The earlier wait is ended here, because the
        // field is about to be overwritten and nothing else could end it by hand.
        RemoveSpinnerBlocker();
        var text = data.connectingLocId.FormatLocalized(services.shared.localizedFacebookService);
        // The timeout doesn't cancel the sign-in: an answer that comes later still goes through
        // HandleAnswer.
        waiting = lifetime.WaitForService(services, text, FACEBOOK_TIMEOUT, () => { }); // the player can press again
        Social.SignIn(HandleAnswer, silent: false);
    }

    /// <summary>
    /// Does nothing before the first press.
    /// </summary>
    public void RemoveSpinnerBlocker() => waiting?.End();

    private void AddLoginButton()
    {
        var button = AddSection<FacebookLoginButton>();
        button.Init(services.viewDataManager.Get<FacebookLoginButtonData>(), disabled: false);
        button.onPress += HandleFacebookSignInPress;
    }

    private void AddPermissionButtons()
    {
        var buttons = AddSection<FacebookPermissionsButtons>();
        buttons.Init(services.viewDataManager.Get<FacebookPermissionsButtonsData>());
        buttons.onAccept += HandleFacebookSignInPress;
        // Declining just closes the dialog, with none of the three events.
        buttons.onDecline += HandleClosePress;
    }

    private void HandleAnswer(bool hasSignedIn)
    {
        RemoveSpinnerBlocker();
        // With the dialog gone there is nobody to tell. If the player closed the sign-in sheet
        // themselves, that is no error, and the dialog stays open for another try.
        if (lifetime.HasEnded || Stage.Get<SheetState>().WasCancelled)
            return;

        // The same result can end in two ways: signed in but without the friends permission raises
        // onFacebookSignInWithoutFriendsPermissions on a first login, but counts as a no if only
        // the permission was asked for, and closes the dialog.
        if (!hasSignedIn)
            onFacebookSigninError?.Invoke();
        else if (Social.IsFriendsPermissionsActive())
            onFacebookSigninSuccess?.Invoke();
        else if (isInitialLogIn)
            onFacebookSignInWithoutFriendsPermissions?.Invoke();
        else
            HandleClosePress();
    }
}

[Authored]
public sealed class FacebookLoginDialogData : ViewDataTemplate, IDialogViewData
{
    [Authored]
    public LocalizableString facebookLoginTitleText { get; private set; } = null!;

    /// <summary>
    /// A format text, into which the localized name of the social network is put before the spinner
    /// shows it.
    /// </summary>
    [Authored]
    public LocalizableString connectingLocId { get; private set; } = null!;

    [Authored]
    public Colour facebookLoginTitleColor { get; private set; } = Colour.White;
}

/// <summary>
/// Read by the dialog's Init, which passes just one of the two texts on to the section.
/// </summary>
[Authored]
public sealed class FacebookLoginDialogImageSectionData : ViewDataTemplate
{
    [Authored]
    public LocalizableString loginTextLocId { get; private set; } = null!;

    [Authored]
    public LocalizableString permissionsTextLocId { get; private set; } = null!;
}

/// <summary>
/// Needs no code of its own, as the inherited Init takes the text.
/// </summary>
public sealed class FacebookLoginDialogImageSection : PictureAndTextSection;

/// <summary>Yes or no to the game looking at the player's friends.</summary>
public sealed class FacebookPermissionsButtons : GenericDialogSectionBase
{
    [Authored]
    private TzoButton acceptButton = null!;

    [Authored]
    private TzoButton declineButton = null!;

    [Authored]
    private Label acceptButtonLabel = null!;

    [Authored]
    private Label declineButtonLabel = null!;

    public event Action? onAccept;

    public event Action? onDecline;

    /// <summary>
    /// The handlers look the events up at each click, so subscribers may come after Init, as they
    /// do in AddPermissionButtons.
    /// </summary>
    public void Init(FacebookPermissionsButtonsData data)
    {
        (acceptButtonLabel.Text, declineButtonLabel.Text) = (data.acceptButtonLabelLoc, data.declineButtonLabelLoc);
        acceptButton.onClick += () => onAccept?.Invoke();
        declineButton.onClick += () => onDecline?.Invoke();
    }
}

[Authored]
public sealed class FacebookPermissionsButtonsData : ViewDataTemplate
{
    [Authored]
    public LocalizableString acceptButtonLabelLoc { get; private set; } = null!;

    [Authored]
    public LocalizableString declineButtonLabelLoc { get; private set; } = null!;
}
