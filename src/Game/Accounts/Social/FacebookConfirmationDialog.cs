namespace Vantor;

/// <summary>Tells that the player has joined the social network, or asks before they leave it. It removes itself.</summary>
public sealed class FacebookConfirmationDialog : GenericDialog
{
    public event Action? onFacebookLogOutContinue;

    public void Init(ScreenServices services, bool isLogIn)
    {
        Init(services, spacing: 8, closeOnUnderlayPress: false);

        var data = services.viewDataManager.Get<FacebookConfirmationDialogData>();
        AddTitle(isLogIn ? data.titleLogInLocId : data.titleLogOutLocId, hasCloseButton: !isLogIn, data.titleColor);
        AddSection<FacebookConfirmationDialogContentSection, FacebookConfirmationDialogContentSectionData>()
            .Init(isLogIn ? data.bodyLogInLocId : data.bodyLogOutLocId, isLogIn);
        AddButton(
                isLogIn ? data.buttonLogInLocId : data.buttonLogOutLocId,
                isLogIn ? GenericButtonColor.Blue : GenericButtonColor.Red,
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
        HandleClosePress();
        onFacebookLogOutContinue?.Invoke();
    }
}
