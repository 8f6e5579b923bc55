using Tessaro.Engine;
using Tessaro.Services.Localization;

namespace Vantor;

/// <summary>What is behind the gear: news, switches and links, the pages to follow, and the social sign-in.</summary>
public sealed class SettingsDialog : GenericDialog
{
    private PlayfabTitleNewsManager? titleNewsManager;

    public void Init(ScreenServices services)
    {
        Init(services, spacing: 10, closeOnUnderlayPress: true);
        var views = services.viewDataManager;
        AddTitle(services.shared.localizedSettings, hasCloseButton: true, views.Get<SettingsDialogData>().titleColour);

        var news = AddSection<TitleNewsSettingsButtonSection>();
        news.Init(views.Get<TitleNewsSettingsButtonSectionData>(), disabled: false);
        news.onPress += services.WithClick(HandleTitleNewsButtonPress);

        var contents = AddSection<SettingsContentsView>();
        contents.Init(services);
        contents.onTransferPressed += services.WithClick(services.ShowAccountTransfer);
        contents.onDeleteAccountPressed += services.WithClick(services.ShowAccountDeletion);

        if (FreeEggsUtils.AreFreeEggsAvailable(services.rewardManager, services.dataManager))
            AddSection<FreeEggsSettingButtonSection, FreeEggsSettingsButtonSectionData>().Init(services);

        AddSocialRow();
        AddSpacer(14);
        FinalizeSections();
        services.audioController.PlaySFXSound(VantorAudioDataBase.CLICK_SETTINGS);
    }

    private void HandleTitleNewsButtonPress()
    {
        titleNewsManager ??= new PlayfabTitleNewsManager(services, lifetime, fromSettings: true);
        titleNewsManager.FetchAndProcessTitleNews(PlayfabTitleNewsManager.UsualAmount, null, null);
    }

    private void AddSocialRow()
    {
        var row = AddSection<SettingsContentsViewThirdParty>();
        row.Init(services);

        var connection = new SocialConnection(services, lifetime);
        row.onFacebookPressed += services.WithClick(connection.HandleFacebookButtonPressed);
        connection.onChanged += row.UpdateFacebookButton;
        connection.onSignedOut += () => services.CloseDialog(this);
    }
}

[Authored]
public sealed class SettingsDialogData : ViewDataTemplate, IDialogViewData
{
    public Colour titleColour = Colour.White;
}

/// <summary>The newspaper at the top of the settings.</summary>
public sealed class TitleNewsSettingsButtonSection : GenericDialogButtonBase
{
    [Authored]
    private TzoButton button = null!;

    [Authored]
    private Label buttonLabel = null!;

    public void Init(TitleNewsSettingsButtonSectionData data, bool disabled)
    {
        buttonLabel.Text = data.buttonLabelLoc;
        button.SetEnabled(!disabled);
        button.onClick += HandlePress;
    }
}

[Authored]
public sealed class TitleNewsSettingsButtonSectionData : ViewDataTemplate
{
    public LocalizableString buttonLabelLoc = null!;
}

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

[Authored]
public sealed class SettingsContentsViewThirdPartyData : ViewDataTemplate
{
    public LocalizableString facebookHeaderLabelLoc = null!;
}
