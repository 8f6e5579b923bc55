namespace Vantor;

/// <summary>What is behind the gear: news, switches and links, the pages to follow, and the social sign-in.</summary>
public sealed class SettingsDialog : GenericDialog
{
    private PlayfabTitleNewsManager? titleNewsManager;

    public void Init(ScreenServices services)
    {
        Init(services, spacing: 10, closeOnUnderlayPress: true);
        var views = services.viewDataManager;
        AddTitle(
            views.Get<SharedViewData>().localizedSettings,
            hasCloseButton: true,
            views.Get<SettingsDialogData>().titleColour
        );

        var news = AddSection<TitleNewsSettingsButtonSection, TitleNewsSettingsButtonSectionData>();
        news.Init(views.Get<TitleNewsSettingsButtonSectionData>(), disabled: false);
        news.onPress += WithClick(HandleTitleNewsButtonPress);

        var contents = AddSection<SettingsContentsView, SettingsContentsViewData>();
        contents.Init(services);
        contents.onTransferPressed += WithClick(services.ShowAccountTransfer);
        contents.onDeleteAccountPressed += WithClick(services.ShowAccountDeletion);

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
        var row = AddSection<SettingsContentsViewThirdParty, SettingsContentsViewThirdPartyData>();
        row.Init(services);

        var connection = new SocialConnection(services, lifetime);
        row.onFacebookPressed += WithClick(connection.HandleFacebookButtonPressed);
        connection.onChanged += row.UpdateFacebookButton;
        connection.onSignedOut += () => services.CloseDialog(this);
    }

    private Action WithClick(Action press) =>
        () =>
        {
            services.audioController.PlaySFXSound(VantorAudioDataBase.SUBCLICK);
            press();
        };
}
