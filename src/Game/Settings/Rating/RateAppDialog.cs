/*
 * Asks the player for a rating and can open the store page. RateAppDialog.Init reads three pieces
 * of authored data and adds a title, a flavour text section and the question section, whose
 * buttons call back into the dialog. Opening the store page doesn't close the dialog by itself; it
 * closes on the player's return only if CloseOnReturn has been called.
 */
using Tessaro.Engine;
using Tessaro.Services.Localization;

namespace Vantor;

/// <summary>Asks the player what they think of the game, and leads to its page.</summary>
public sealed class RateAppDialog : GenericDialog
{
    public void Init(ScreenServices services)
    {
        // The named arguments select the base class's overload; the method doesn't call itself.
        Init(services, spacing: 6, closeOnUnderlayPress: true);
        var views = services.viewDataManager;
        var data = views.Get<RateAppDialogData>();
        AddTitle(data.titleLocId, hasCloseButton: true, data.titleColor);
        AddSection<RateAppDialogImageSection>().Init(views.Get<RateAppDialogImageSectionData>());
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
            // The event reports the loss of focus too, as when a store page covers the game.
            // Closing on that would take the dialog away too early, so only a gain counts.
            if (hasFocus)
                HandleClosePress();
        });
    }
}

[Authored]
public sealed class RateAppDialogData : ViewDataTemplate, IDialogViewData
{
    public LocalizableString titleLocId = null!;
    public Colour titleColor = Colour.White;
}

public sealed class RateAppDialogImageSection : GenericDialogSectionBase
{
    [Authored]
    private Label flavourTextLabel = null!;

    public void Init(RateAppDialogImageSectionData dialogData) => flavourTextLabel.Text = dialogData.flavourTextLocId;
}

[Authored]
public sealed class RateAppDialogImageSectionData : ViewDataTemplate
{
    public LocalizableString flavourTextLocId = null!;
}

/// <summary>The question and the two answers of the <see cref="RateAppDialog"/>.</summary>
public sealed class RateAppContentsDialogView : GenericDialogSectionBase
{
    [Authored]
    private Label promptLine1 = null!;

    [Authored]
    private Label promptLine2 = null!;

    [Authored]
    private TzoButton notNowButton = null!;

    [Authored]
    private TzoButton rateNowButton = null!;

    [Authored]
    private Label buttonLabel = null!;

    /// <summary>
    /// Both callbacks are plain Actions, so swapping them would compile and make the "not now"
    /// button open the store.
    /// </summary>
    public void Init(Action onRateNowPressed, Action onClosePressed, RateAppContentsViewData data)
    {
        promptLine1.Text = data.promptTextLine1LocId;
        promptLine2.Text = data.promptTextLine2LocId;
        buttonLabel.Text = data.buttonLabelLocId;
        rateNowButton.onClick += onRateNowPressed;
        notNowButton.onClick += onClosePressed;
    }
}

[Authored]
public sealed class RateAppContentsViewData : ViewDataTemplate
{
    public LocalizableString promptTextLine1LocId = null!;
    public LocalizableString promptTextLine2LocId = null!;
    public LocalizableString buttonLabelLocId = null!;
}
