using Tessaro.Engine;
using Tessaro.Services.Localization;

namespace Vantor;

/// <summary>Thanks a player who is back from one of the game's pages. Every way out of it claims the eggs.</summary>
public sealed class FreeEggsRewardDialog : PopupView, IDialog
{
    [Authored]
    private Label titleLabel = null!;

    [Authored]
    private Label thanksMessageLabel = null!;

    [Authored]
    private Label freeEggsAmountLabel = null!;

    [Authored]
    private TzoButton claimButton = null!;

    private SocialRewardData page = null!;
    private ScreenServices services = null!;
    private bool isClaimed;

    public event Action? onClaimPressed;

    private FreeEggsRewardDialogData Data => services.viewDataManager.Get<FreeEggsRewardDialogData>();

    public void Init(SocialRewardData page, ScreenServices services)
    {
        (this.page, this.services) = (page, services);
        (titleLabel.Text, titleLabel.Colour) = (Data.titleLabelLoc, Data.titleColour);
        thanksMessageLabel.Text = ThanksMessageForSocialNetwork(page.image);
        freeEggsAmountLabel.Text = GetRewardAmount();
        claimButton.onClick += HandleClaimPress;
        services.audioController.PlaySFXSound(VantorAudioDataBase.REWARD_PRESENTED);
    }

    public void HandleClaimPress()
    {
        if (isClaimed)
            return;

        isClaimed = true;
        services.audioController.PlaySFXSound(VantorAudioDataBase.CLICK_COLLECT_REWARD);
        services.actionManager.QueueAction(
            new ClaimSocialRewardAction(
                services.timerService,
                services.rewardManager,
                services.currencyManager,
                services.userData,
                page,
                payout => services.rewardAnimationManager.AnimateRewardsCollect(payout, claimButton.Transform, false)
            )
        );
        onClaimPressed?.Invoke();
    }

    public string ThanksMessageForSocialNetwork(string socialNetworkType)
    {
        LocalizableString[] messages =
        [
            Data.facebookThanksMessageLoc,
            Data.instagramThanksMessageLoc,
            Data.twitterThanksMessageLoc,
        ];
        return messages.ElementAtOrDefault(FreeEggsUtils.IndexOf(socialNetworkType))?.GetLocalized() ?? "";
    }

    public string GetRewardAmount() => FreeEggsUtils.GetLeastAmount(page, services.rewardManager);

    public override void HandleBackButtonPressed()
    {
        if (!isTransitioning)
            HandleClaimPress();
    }

    public override void HandleUnderlayPress() => services.audioController.PlaySFXSound(VantorAudioDataBase.BACK);
}

[Authored]
public sealed class FreeEggsRewardDialogData : ViewDataTemplate, IDialogViewData
{
    public Colour titleColour = Colour.White;
    public LocalizableString titleLabelLoc = null!;
    public LocalizableString facebookThanksMessageLoc = null!;
    public LocalizableString instagramThanksMessageLoc = null!;
    public LocalizableString twitterThanksMessageLoc = null!;
}
