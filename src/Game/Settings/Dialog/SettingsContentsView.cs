using Tessaro.Core;
using Tessaro.Engine;
using Tessaro.Services.Localization;

namespace Vantor;

/// <summary>The switches, links and small print of the <see cref="SettingsDialog"/>.</summary>
public sealed class SettingsContentsView : GenericDialogSectionBase
{
    [Authored]
    private SettingsSwitch[] switches = [];

    [Authored]
    private TzoButton helpButton = null!;

    [Authored]
    private TzoButton transferButton = null!;

    [Authored]
    private TzoButton creditsButton = null!;

    [Authored]
    private TzoButton rateAppButton = null!;

    [Authored]
    private TzoButton termsButton = null!;

    [Authored]
    private TzoButton privacyButton = null!;

    [Authored]
    private TzoButton deleteAccountButton = null!;

    [Authored]
    private Label userIdLabel = null!;

    [Authored]
    private Label envNameLabel = null!;

    [Authored]
    private Label versionLabel = null!;

    private ScreenServices services = null!;

    public event Action? onTransferPressed;

    public event Action? onDeleteAccountPressed;

    public void Init(ScreenServices services)
    {
        this.services = services;
        ShowSmallPrint();
        foreach (var tile in switches)
            tile.Init(services);

        creditsButton.onClick += services.WithClick(ShowCredits);
        rateAppButton.onClick += services.WithClick(() => services.ShowRateAppDialog());
        termsButton.onClick += () => OpenAfterClick("terms");
        privacyButton.onClick += () => OpenAfterClick("privacy");
        helpButton.onClick += () => OpenAfterClick(GameSettingsUtilities.GetZenDeskUrl($"{services.userData.userID}"));
        transferButton.onClick += () => onTransferPressed?.Invoke();
        deleteAccountButton.onClick += () => onDeleteAccountPressed?.Invoke();
    }

    private void ShowSmallPrint()
    {
        var data = services.viewDataManager.Get<SettingsContentsViewData>();
        var environment = JenkinsBuildInfo.Load().envName is { Length: > 0 } name ? name : "unknown";
        userIdLabel.Text = $"{services.shared.localizedUserId} {services.userData.userID}";
        envNameLabel.Text = $"{data.envNameLocId}: {environment}";
        versionLabel.Text = $"{data.versionNumberLocId}: {ApplicationUtilities.version}";
    }

    /// <summary>Opens the page after the button's sound, which a browser that comes to the front would cut off.</summary>
    private void OpenAfterClick(string page)
    {
        var pages = Stage.Get<InfoPages>();
        var audio = (VantorAudioController)services.audioController;
        if (audio.PlaySound(VantorAudioDataBase.SUBCLICK) is { IsPlaying: true } click)
            click.Finished += _ => pages.Open(page);
        else
            pages.Open(page);
    }

    private void ShowCredits() => services.OpenDialog<CreditsDialog>(dialog => dialog.Init(services));
}

[Authored]
public sealed class SettingsContentsViewData : ViewDataTemplate
{
    public LocalizableString envNameLocId = null!;
    public LocalizableString versionNumberLocId = null!;
}

/// <summary>
/// A tile that turns something on and off. Whoever does that thing asks <see cref="VantorPlayerPrefs.IsOn"/> for the
/// preference that the layout names here.
/// </summary>
public sealed class SettingsSwitch : LivingComponent
{
    [Authored]
    private string preference = null!;

    [Authored]
    private Label nameLabel = null!;

    [Authored]
    private Label stateLabel = null!;

    [Authored]
    private SceneObject onLook = null!;

    [Authored]
    private SceneObject offLook = null!;

    [Authored]
    private TzoButton button = null!;

    public void Init(ScreenServices services)
    {
        nameLabel.Text += ":";
        Show();
        var audio = (VantorAudioController)services.audioController;
        lifetime.Follow(audio, nameof(audio.onSfxStateChanged), Show);
        lifetime.Follow(audio, nameof(audio.onMusicStateChanged), Show);
        button.onClick += services.WithClick(() =>
        {
            VantorPlayerPrefs.SetOn(preference, !VantorPlayerPrefs.IsOn(preference));
            Show();
        });

        void Show()
        {
            var (isOn, texts) = (VantorPlayerPrefs.IsOn(preference), services.shared);
            stateLabel.Text = isOn ? texts.localizedOn : texts.localizedOff;
            (onLook.IsActiveSelf, offLook.IsActiveSelf) = (isOn, !isOn);
        }
    }
}
