using Tessaro.Engine;

namespace Vantor;

/// <summary>Says what signing in is good for, and has the button to sign in or out.</summary>
public sealed class TransferAccountSection : GenericDialogSectionBase
{
    [Authored]
    private Label explanationLabel = null!;

    [Authored]
    private SceneObject gameServicesSignedOutVariant = null!;

    [Authored]
    private TzoButton gameServicesSignInButton = null!;

    [Authored]
    private Label gameServicesSignInLabel = null!;

    [Authored]
    private SceneObject gameServicesSignedInVariant = null!;

    [Authored]
    private Label gameServicesSignedInLabel = null!;

    [Authored]
    private TzoButton gameServicesSignOutButton = null!;

    [Authored]
    private Label gameServicesSignOutLabel = null!;

    public event Action? onSignInPressed;

    public event Action? onSignOutPressed;

    public void Init(TransferDialogData dialogData, SharedViewData sharedViewData)
    {
        explanationLabel.Text = dialogData.signInToSyncGooglePlayLocId;
        gameServicesSignInLabel.Text = dialogData.signInLocId;
        gameServicesSignOutLabel.Text = dialogData.signOutLocId;
        gameServicesSignedInLabel.Text = dialogData.signedInLocId.FormatLocalized(sharedViewData.localizedAndroidService);
        gameServicesSignInButton.onClick += () => onSignInPressed?.Invoke();
        gameServicesSignOutButton.onClick += () => onSignOutPressed?.Invoke();
    }

    public void RefreshDisplayVariants(bool isSignedIn) =>
        (gameServicesSignedInVariant.IsActiveSelf, gameServicesSignedOutVariant.IsActiveSelf) = (isSignedIn, !isSignedIn);
}
