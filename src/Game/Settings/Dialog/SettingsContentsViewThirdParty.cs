using Tessaro.Engine;

namespace Vantor;

/// <summary>The settings' row with the sign-in to the social network.</summary>
public sealed class SettingsContentsViewThirdParty : GenericDialogSectionBase
{
    [Authored]
    private Label facebookHeaderLabel = null!;

    [Authored]
    private TzoButton facebookButton = null!;

    [Authored]
    private Label facebookButtonLabel = null!;

    [Authored]
    private Sprite facebookIcon = null!;

    private SharedViewData texts = null!;

    public event Action? onFacebookPressed;

    private static FacebookService? Network => ServiceLocator.Get<FacebookService>();

    public void Init(ScreenServices services)
    {
        texts = services.shared;
        facebookHeaderLabel.Text = services.viewDataManager.Get<SettingsContentsViewThirdPartyData>().facebookHeaderLabelLoc;

        // Friends only show on the leaderboards, so without those there is nothing to sign in for.
        var isUseful = Network is not null && services.backendManager.leaderboardEnabled;
        facebookButton.SetEnabled(isUseful);
        facebookIcon.Grey = isUseful ? 0 : 1;
        facebookButtonLabel.Text =
            isUseful && Network!.IsActiveAndAuthenticated ? texts.signOutOfFacebookLabelLoc : texts.connectWithFacebookLabelLoc;
        facebookButton.onClick += () => onFacebookPressed?.Invoke();
    }

    public void UpdateFacebookButton() =>
        facebookButtonLabel.Text = Network is { IsPlayerAuthenticated: true } ? texts.localizedLogOut : texts.localizedLogIn;
}
