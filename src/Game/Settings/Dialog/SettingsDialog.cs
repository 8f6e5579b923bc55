namespace Vantor;

/// <summary>What is behind the gear: news, switches and links, the pages to follow, and the social sign-in.</summary>
public sealed partial class SettingsDialog : GenericDialog
{
    private SettingsContentsViewThirdParty thirdPartySection = null!;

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
        news.onPress += WithClick(() => HandleTitleNewsButtonPress());

        var contents = AddSection<SettingsContentsView, SettingsContentsViewData>();
        contents.Init(services);
        contents.onTransferPressed += WithClick(() => HandleTransferPressed());
        contents.onDeleteAccountPressed += WithClick(() => HandleDeleteAccountPressed());

        if (FreeEggsUtils.AreFreeEggsAvailable(services.rewardManager, services.dataManager))
            AddSection<FreeEggsSettingButtonSection, FreeEggsSettingsButtonSectionData>().Init(services);

        thirdPartySection = AddSection<SettingsContentsViewThirdParty, SettingsContentsViewThirdPartyData>();
        thirdPartySection.Init(services);
        thirdPartySection.onFacebookPressed += WithClick(() => HandleFacebookButtonPressed());

        AddSpacer(14);
        FinalizeSections();
        services.audioController.PlaySFXSound("sfx_ui_click_settings");
    }

    // Each of these is written in its feature's part of this class.
    partial void HandleTitleNewsButtonPress();

    partial void HandleTransferPressed();

    partial void HandleDeleteAccountPressed();

    partial void HandleFacebookButtonPressed();

    private Action WithClick(Action press) =>
        () =>
        {
            services.audioController.PlaySFXSound("sfx_ui_subclick");
            press();
        };
}
