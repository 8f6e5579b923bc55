using Tessaro.Engine;
using Tessaro.Services.Localization;

namespace Vantor;

/// <summary>Offers currency for a video; afterwards it hands the currency over.</summary>
public sealed class VideoAdForCurrencyDialog : GenericDialog
{
    private VideoAdForCurrencyDialogData data = null!;
    private VideoAdGift gift = null!;
    private bool isRewardDialog;
    private Transform? claimButton;

    public event Action? onWatchVideoPress;

    public event Action? onTrashVideoPress;

    /// <summary>The reward is about to fly to the currency bar.</summary>
    public event Action? onClaimPress;

    public void Init(ScreenServices services, VideoAdGift gift, bool isRewardDialog)
    {
        Init(services, spacing: 10, closeOnUnderlayPress: !isRewardDialog);
        (data, this.gift, this.isRewardDialog) = (
            services.viewDataManager.Get<VideoAdForCurrencyDialogData>(),
            gift,
            isRewardDialog
        );

        var title = isRewardDialog ? data.localizedClaimedCurrencyTitleText : data.localizedEarnedTitleText;
        AddTitle(title.FormatLocalized(gift.Name).ToUpperInvariant(), hasCloseButton: !isRewardDialog, data.titleTextColor);
        AddSection<VideoAdForCurrencyDialogImageSection>();
        AddSection<VideoAdForCurrencyDialogRewardSection>()
            .Init(gift.Icon, isRewardDialog ? data.localizedClaimedCurrencyText : data.localizedGetCurrencyText, gift.Quantity);
        if (isRewardDialog)
            AddClaimButton();
        else
            AddOfferButtons();
        AddSpacer(14);
        FinalizeSections();
    }

    public string GetButtonLabel() => isRewardDialog ? data.localizedGreenButtonClaimText : data.localizedGreenButtonWatchText;

    public override void HandleBackButtonPressed()
    {
        if (isRewardDialog && !isTransitioning)
            HandleClaimReward();
        else
            base.HandleBackButtonPressed();
    }

    public void HandleWatchVideoPress()
    {
        onWatchVideoPress?.Invoke();
        HandleClosePress();
    }

    public void HandleTrashVideoAd()
    {
        onTrashVideoPress?.Invoke();
        HandleClosePress();
    }

    public void HandleClaimReward()
    {
        onClaimPress?.Invoke();
        services.presentationManager.PresentPayout([new(gift.CurrencyId, gift.Amount)], claimButton!);
        HandleClosePress();
    }

    private void AddClaimButton()
    {
        WatchAdButtonSection.ForgetTimeOut();
        var section = AddButton(GetButtonLabel(), GenericButtonColor.Green, HandleClaimReward);
        section.SetButtonName("claimButton");
        claimButton = section.button.Transform;
    }

    private void AddOfferButtons()
    {
        AddSection<VideoAdForCurrencyDialogTrashSection>().Init(data.localizedTrashVideoText, HandleTrashVideoAd);
        AddSection<WatchAdButtonSection>().Init(GetButtonLabel(), services, HandleWatchVideoPress);
    }
}

/// <summary>The texts of the offer and of its claim. The titles take the currency's name.</summary>
[Authored]
public sealed class VideoAdForCurrencyDialogData : ViewDataTemplate, IDialogViewData
{
    [Authored]
    public Colour titleTextColor { get; private set; } = Colour.Parse("#43F486");

    [Authored("claimedCurrencyTitleTextLocId")]
    public LocalizableString localizedClaimedCurrencyTitleText { get; private set; } = null!;

    [Authored("getCurrencyTitleTextLocId")]
    public LocalizableString localizedEarnedTitleText { get; private set; } = null!;

    [Authored("claimedCurrencyTextLocId")]
    public LocalizableString localizedClaimedCurrencyText { get; private set; } = null!;

    [Authored("getCurrencyTextLocId")]
    public LocalizableString localizedGetCurrencyText { get; private set; } = null!;

    [Authored("trashVideoTextLocId")]
    public LocalizableString localizedTrashVideoText { get; private set; } = null!;

    [Authored("greenButtonClaimTextLocId")]
    public LocalizableString localizedGreenButtonClaimText { get; private set; } = null!;

    [Authored("greenButtonWatchTextLocId")]
    public LocalizableString localizedGreenButtonWatchText { get; private set; } = null!;
}

/// <summary>The television that lays eggs.</summary>
public sealed class VideoAdForCurrencyDialogImageSection : GenericDialogSectionBase;

[Authored]
public sealed class VideoAdForCurrencyDialogImageSectionData : ViewDataTemplate;

/// <summary>What the video pays.</summary>
public sealed class VideoAdForCurrencyDialogRewardSection : GenericDialogSectionBase
{
    [Authored]
    private Sprite sprite = null!;

    [Authored]
    private Label flavourText = null!;

    [Authored]
    private Label quantityText = null!;

    public void Init(Picture? picture, string text, string quantity) =>
        (sprite.Picture, flavourText.Text, quantityText.Text) = (picture, text, quantity);
}

[Authored]
public sealed class VideoAdForCurrencyDialogRewardSectionData : ViewDataTemplate;

/// <summary>The button that sends the offer away for some hours.</summary>
public sealed class VideoAdForCurrencyDialogTrashSection : GenericDialogSectionBase
{
    [Authored]
    private TzoButton trashButton = null!;

    [Authored]
    private Label text = null!;

    public void Init(string label, Action onButtonPress)
    {
        text.Text = label;
        trashButton.onClick += onButtonPress;
    }
}

[Authored]
public sealed class VideoAdForCurrencyDialogTrashSectionData : ViewDataTemplate;
