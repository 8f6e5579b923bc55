using Tessaro.Engine;
using Tessaro.Services.Localization;

namespace Vantor;

/// <summary>The settings' row with a button for each of the game's pages.</summary>
public sealed class FreeEggsSettingButtonSection : GenericDialogSectionBase
{
    [Authored]
    private Label followUsLabel = null!;

    /// <summary>In the order of <see cref="FreeEggsUtils.Networks"/>.</summary>
    [Authored]
    private TzoButton[] buttons = [];

    private ScreenServices services = null!;

    public void Init(ScreenServices services)
    {
        this.services = services;
        followUsLabel.Text = services.viewDataManager.Get<FreeEggsSettingsButtonSectionData>().followUsLabelLoc;
        foreach (var (button, network) in buttons.Zip(FreeEggsUtils.Networks))
        {
            button.Object.IsActiveSelf = PageOf(network) is not null;
            button.onClick += () => OpenSocial(network);
        }
    }

    public void OpenSocial(string network)
    {
        services.audioController.PlaySFXSound(VantorAudioDataBase.SUBCLICK);
        if (PageOf(network) is { } page)
            FreeEggsUtils.Follow(page, services.userData);
    }

    private SocialRewardData? PageOf(string network) =>
        services.dataManager.GetAllData<SocialRewardData>().FirstOrDefault(page => page.image == network);
}

[Authored]
public sealed class FreeEggsSettingsButtonSectionData : ViewDataTemplate
{
    public LocalizableString followUsLabelLoc = null!;
}
