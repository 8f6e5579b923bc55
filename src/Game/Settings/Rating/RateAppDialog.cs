using Tessaro.Engine;

namespace Vantor;

/// <summary>Asks the player what they think of the game, and leads to its page.</summary>
public sealed class RateAppDialog : GenericDialog
{
    public void Init(ScreenServices services)
    {
        Init(services, spacing: 6, closeOnUnderlayPress: true);
        var views = services.viewDataManager;
        var data = views.Get<RateAppDialogData>();
        AddTitle(data.titleLocId, hasCloseButton: true, data.titleColor);
        AddSection<RateAppDialogImageSection, RateAppDialogImageSectionData>().Init(views.Get<RateAppDialogImageSectionData>());
        AddSection<RateAppContentsDialogView, RateAppContentsViewData>()
            .Init(HandleRateNowPressed, HandleClosePress, views.Get<RateAppContentsViewData>());
        FinalizeSections();
    }

    public void HandleRateNowPressed()
    {
        services.audioController.PlaySFXSound(VantorAudioDataBase.SUBCLICK);
        StoreUrlUtility.OpenStorePage();
    }

    /// <summary>Asks to be closed when the game's window gets the focus back.</summary>
    public void CloseOnReturn()
    {
        var app = Stage.Get<AppState>();
        lifetime.Follow(app, nameof(app.FocusChanged), (bool hasFocus) =>
        {
            if (hasFocus)
                HandleClosePress();
        });
    }
}
