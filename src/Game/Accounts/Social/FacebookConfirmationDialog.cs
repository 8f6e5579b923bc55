/*
 * Builds one dialog in two forms, chosen by isLogIn: a notice that the player has joined, with a
 * green button, or a question before they leave, with a red one. Init takes the texts from the
 * view data and adds title, content, button and spacer in the order in which they are listed, then
 * finalizes them. The button closes the dialog and raises onFacebookLogOutContinue, so whoever
 * opened the dialog decides what follows.
 */
using Tessaro.Engine;
using Tessaro.Services.Localization;

namespace Vantor;

/// <summary>Tells that the player has joined the social network, or asks before they leave it.</summary>
public sealed class FacebookConfirmationDialog : GenericDialog
{
    /// <summary>
    /// Raised by the button of both forms, not just on leaving. SocialConnection adds no handler
    /// for the notice.
    /// </summary>
    public event Action? onFacebookLogOutContinue;

    public void Init(ScreenServices services, bool isLogIn)
    {
        Init(services, spacing: 8, closeOnUnderlayPress: true);

        var data = services.viewDataManager.Get<FacebookConfirmationDialogData>();
        // Only the question gets a close button; the notice has nothing to decline.
        AddTitle(isLogIn ? data.titleLogInLocId : data.titleLogOutLocId, hasCloseButton: !isLogIn, data.titleColor);
        AddSection<FacebookConfirmationDialogContentSection>()
            .Init(isLogIn ? data.bodyLogInLocId : data.bodyLogOutLocId, isLogIn);
        AddButton(
                isLogIn ? data.buttonLogInLocId : data.buttonLogOutLocId,
                isLogIn ? GenericButtonColor.Green : GenericButtonColor.Red,
                HandleButtonPressed
            )
            .SetButtonName("continueButton");
        AddSpacer(12);
        FinalizeSections();
    }

    public override void HandleBackButtonPressed()
    {
        if (!isTransitioning)
            HandleButtonPressed();
    }

    private void HandleButtonPressed()
    {
        // The close is asked for before the event, so handlers run after it.
        HandleClosePress();
        onFacebookLogOutContinue?.Invoke();
    }
}

/// <summary>
/// Each text comes as a pair for the two forms, while titleColor serves both.
/// </summary>
[Authored]
public sealed class FacebookConfirmationDialogData : ViewDataTemplate, IDialogViewData
{
    [Authored]
    public LocalizableString titleLogInLocId { get; private set; } = null!;

    [Authored]
    public LocalizableString titleLogOutLocId { get; private set; } = null!;

    [Authored]
    public LocalizableString bodyLogInLocId { get; private set; } = null!;

    [Authored]
    public LocalizableString bodyLogOutLocId { get; private set; } = null!;

    [Authored]
    public LocalizableString buttonLogInLocId { get; private set; } = null!;

    [Authored]
    public LocalizableString buttonLogOutLocId { get; private set; } = null!;

    [Authored]
    public Colour titleColor { get; private set; } = Colour.White;
}

public sealed class FacebookConfirmationDialogContentSection : PictureAndTextSection
{
    [Authored]
    private SceneObject joined = null!;

    [Authored]
    private SceneObject left = null!;

    /// <summary>
    /// The inherited one-argument Init sets the text; then exactly one of the two objects is shown.
    /// </summary>
    public void Init(string bodyText, bool isLogIn)
    {
        Init(bodyText);
        (joined.IsActiveSelf, left.IsActiveSelf) = (isLogIn, !isLogIn);
    }
}

[Authored]
public sealed class FacebookConfirmationDialogContentSectionData : ViewDataTemplate;
