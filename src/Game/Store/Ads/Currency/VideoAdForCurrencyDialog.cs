/*
 * Builds the same dialog in two forms, chosen by isRewardDialog: an offer with a trash and a watch
 * button, or a claim with a single button. Init has to come first, because it stores the gift, the
 * texts and the form that the handlers and GetButtonLabel read. Watching and trashing raise their
 * event and close the dialog, so the work is left to the subscriber. Claiming also starts the
 * reward's flight and queues a presentation for it.
 */
using Tessaro.Engine;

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
        // A claim has neither a close button nor a closing underlay, so the player leaves it
        // through HandleClaimReward.
        Init(services, spacing: 10, closeOnUnderlayPress: !isRewardDialog);
        (data, this.gift, this.isRewardDialog) = (
            services.viewDataManager.Get<VideoAdForCurrencyDialogData>(),
            gift,
            isRewardDialog
        );

        var title = isRewardDialog ? data.localizedClaimedCurrencyTitleText : data.localizedEarnedTitleText;
        AddTitle(title.FormatLocalized(gift.Name).ToUpperInvariant(), hasCloseButton: !isRewardDialog, data.titleTextColor);
        AddSection<VideoAdForCurrencyDialogImageSection, VideoAdForCurrencyDialogImageSectionData>();
        AddSection<VideoAdForCurrencyDialogRewardSection, VideoAdForCurrencyDialogRewardSectionData>()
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
        // Back counts as a claim here, otherwise the dialog would close without onClaimPress and
        // the flight. During a transition the base decides.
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
        // Subscribers hear of the claim before the flight is started.
        onClaimPress?.Invoke();
        var flights = services.rewardAnimationManager;
        // Works in the claim form alone: claimButton stays null until AddClaimButton has run.
        flights.AnimateRewardsCollect(
            [new RewardResult(gift.CurrencyId, gift.Amount)],
            claimButton!,
            delayBetweenSequences: false
        );
        services.presentationManager.QueuePresentation(new FloatingRewardPresentation(flights, null));
        HandleClosePress();
    }

    private void AddClaimButton()
    {
        WatchAdButtonSection.ForgetTimeOut();
        var section = AddButton(GetButtonLabel(), GenericButtonColor.Green, HandleClaimReward);
        section.SetButtonName("claimButton");
        // Kept for HandleClaimReward, which hands it to the reward animation.
        claimButton = section.button.Transform;
    }

    private void AddOfferButtons()
    {
        AddSection<VideoAdForCurrencyDialogTrashSection, VideoAdForCurrencyDialogTrashSectionData>()
            .Init(data.localizedTrashVideoText, HandleTrashVideoAd);
        AddSection<WatchAdButtonSection, WatchAdButtonSectionData>().Init(GetButtonLabel(), services, HandleWatchVideoPress);
    }
}
