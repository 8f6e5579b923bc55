using Tessaro.Core;
using Tessaro.Engine;

namespace Vantor;

/// <summary>One click cracks the crate, the next opens it, and then each click brings up one result.</summary>
public sealed class GachaRewardsView : ViewTemplate
{
    private const float NewCardPause = 1;

    /// <summary>In this season's first run, the tutorial explains a goal crate's new card.</summary>
    private const int TutorialSeasonIndex = 2;

    private readonly PresentationQueue presentationQueue = new();

    [Authored]
    private TzoButton button = null!;

    [Authored]
    private TzoButton skipButton = null!;

    [Authored]
    private Label numberOfRewards = null!;

    [Authored]
    private Label rewardCount = null!;

    [Authored]
    private SceneObject rewardCountContainer = null!;

    [Authored]
    private SceneObject bonusContainer = null!;

    [Authored]
    private Label bonusLabel = null!;

    [Authored]
    private TzoButton bonusInfoButton = null!;

    [Authored]
    private Transform gachaContainer = null!;

    [Authored]
    private Transform handContainer = null!;

    [Authored]
    private Transform rewardContainer = null!;

    [Authored]
    private Animator rewardContainerAnimator = null!;

    [Authored]
    private SceneObject glow = null!;

    [Authored]
    private SceneObject sparkleFXAnimation = null!;

    [Authored]
    private Animator newBadgeAnimation = null!;

    [Authored]
    private Animator confetti = null!;

    [Authored]
    private Skeleton wendel = null!;

    [Authored]
    private Skeleton helmo = null!;

    [Authored, Layer]
    private int cardElementsLayer;

    [Authored, Layer]
    private int cardTextLayer;

    private ScreenServices services = null!;
    private CrateOpening opening = null!;
    private VantorGachaRewardView rewardView = null!;
    private GachaContainerState containerState;

    /// <summary>The hand at first, then the card that is up.</summary>
    private Lifetime shown = null!;

    private int popIndex;
    private bool isPaused;

    private enum GachaContainerState
    {
        Static,
        Sequence2,
        Open,
    }

    public event Action? onRewardViewFinished;

    public event Action<IPresentable>? onUnlockNewCard;

    private bool IsFreeCrate => opening.Source is GachaOpenSource.TimerGacha;

    private bool IsInTutorial =>
        opening.Source is GachaOpenSource.Goal
        && services.screenController.content is { vantorContentData.isEvent: false, contentSavedData: var saved }
        && saved.currentSeasonIndex == TutorialSeasonIndex
        && saved.playthroughAmounts[TutorialSeasonIndex] == 0;

    /// <summary>In a tutorial or a story scene, the player sees every result of a crate.</summary>
    private bool IsSkippable =>
        opening.HasSummaryView
        && !IsInTutorial
        && services.presentationManager.activePresentation?.presentationType is not PresentationType.Plotpoint;

    public void Init(CrateOpening opening, ScreenServices services)
    {
        (this.opening, this.services) = (opening, services);
        lifetime.OnEnd(presentationQueue.Cleanup);
        lifetime.Layer(services.layerManager, this, cardElementsLayer, cardTextLayer);
        rewardView = lifetime.AddCrate(services, opening.RewardId, gachaContainer, cardElementsLayer);
        rewardView.PlayShake1();
        bonusLabel.Text = $"+{opening.Bonus.amount}<br>{services.shared.localizedBonus}";
        button.onClick += HandlePress;
        skipButton.onClick += HandleSkipToSummaryView;
        bonusInfoButton.onClick += HandleBonusInfoButtonPress;

        shown = lifetime.Nested();
        shown.AddHand(services, handContainer, cardTextLayer);
    }

    public void HandlePress()
    {
        if (isPaused)
            return;

        if (containerState is GachaContainerState.Static)
            Crack();
        else if (containerState is GachaContainerState.Sequence2)
            Open();
        else
            ShowNextResult();
    }

    /// <summary>The new cards that weren't seen still get their dialogs.</summary>
    public void HandleSkipToSummaryView()
    {
        if (isPaused)
            return;

        Sound(VantorAudioDataBase.CONFIRM);
        for (; popIndex < opening.Results.Length; popIndex++)
        {
            if (services.NewCardAt(opening.Results, popIndex) is { } card)
                Present(card);
        }

        onRewardViewFinished?.Invoke();
    }

    private void Crack()
    {
        containerState = GachaContainerState.Sequence2;
        Sound(IsFreeCrate ? VantorAudioDataBase.GACHA_TAP_CRACK : VantorAudioDataBase.CHEST_TAP_CRACK);
        shown.End();
        rewardView.TransitionToShake2();
        Pose("show", "worried");
    }

    private void Open()
    {
        containerState = GachaContainerState.Open;
        Sound(IsFreeCrate ? VantorAudioDataBase.GACHA_TAP_OPEN : VantorAudioDataBase.CHEST_TAP_OPEN);
        rewardView.PlayOpen();
        glow.IsActiveSelf = rewardCountContainer.IsActiveSelf = true;
        bonusContainer.IsActiveSelf = opening.Bonus.amount > 0;
        ShowNextResult();
    }

    private void ShowNextResult()
    {
        if (popIndex >= opening.Results.Length)
        {
            onRewardViewFinished?.Invoke();
            return;
        }

        var result = opening.Results[popIndex++];
        numberOfRewards.Text = $"{opening.Results.Length - popIndex}";
        skipButton.Object.IsActiveSelf = IsSkippable && popIndex < opening.Results.Length;
        shown.End();
        shown = lifetime.Nested();
        if (!services.currencyManager.HasCurrency(result.currencyId))
            return;

        Raise(result);
        services.PlayRewardSound(result.currencyId);
        if (services.NewCardOf(result) is { } newCard)
            Celebrate(newCard);
        else
            Pose("show", "stand");
    }

    private void Raise(RewardResult result)
    {
        rewardCount.Text = $"x{NumberFormatter.FormatDouble(result.amount)}";
        ShowWithCard(sparkleFXAnimation);
        ShowWithCard(rewardContainerAnimator.Object);
        shown.AddRewardCard(services, result.currencyId, rewardContainer, cardElementsLayer, isNew: false);
        rewardContainerAnimator.Play("RewardRise");
    }

    /// <summary>Clicks do nothing for a moment, so that a player in a hurry sees the new card, too.</summary>
    private void Celebrate(VantorCurrencyData card)
    {
        ShowWithCard(newBadgeAnimation.Object);
        ShowWithCard(confetti.Object);
        newBadgeAnimation.Play("Slap");
        confetti.Play("Burst");
        Pose("happy", "happy");

        isPaused = true;
        skipButton.Disable();
        lifetime.After(NewCardPause, () =>
        {
            isPaused = false;
            skipButton.Enable();
            if (services.NewCardAt(opening.Results, popIndex - 1) is not null)
                Present(card);
        });
    }

    private void Present(VantorCurrencyData card)
    {
        var presentations = services.presentationManager;
        if (IsInTutorial && presentations.InitCardUnlockFtuePresentation(card) is { } lesson)
            presentationQueue.Enqueue(lesson, null);
        else if (presentations.InitGachaCardUnlockPresentation(card, presentations.ShowSchemeScreen, null) is { } unlock)
            onUnlockNewCard?.Invoke(unlock);
    }

    private void HandleBonusInfoButtonPress()
    {
        Sound(VantorAudioDataBase.WINDOW_OPEN);
        services.ShowGangPerkInfo(VantorEconomy.CATEGORY_BEER_POWER, card: null, showUpgradeButton: false);
    }

    private void ShowWithCard(SceneObject part)
    {
        part.IsActiveSelf = true;
        shown.OnEnd(() => part.IsActiveSelf = false);
    }

    private void Pose(string ofWendel, string ofHelmo)
    {
        wendel.Play(0, ofWendel, loop: true);
        helmo.Play(0, ofHelmo, loop: true);
    }

    private void Sound(string id) => services.audioController.PlaySFXSound(id);
}

[Authored]
public sealed class GachaRewardsViewData : ViewDataTemplate;
