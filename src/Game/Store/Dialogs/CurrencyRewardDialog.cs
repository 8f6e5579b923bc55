using System.Collections;
using Tessaro.Engine;
using Tessaro.Services.Localization;

namespace Vantor;

/// <summary>Celebrates cash from the store: a white flash, then the notes fly.</summary>
public sealed class CurrencyRewardDialog : PopupView, IDialog
{
    public const string WHITE_SPLASH_FADE_OUT_NAME = "WhiteSplashFadeOut";

    private const string Burst = "burst";

    [Authored]
    private Transform growingPart = null!;

    [Authored]
    private Animator whiteSplashAnimator = null!;

    [Authored]
    private Skeleton[] skeletonAnimations = [];

    [Authored]
    private Label headerLabel = null!;

    [Authored]
    private Label earnedAmountHeaderLabel = null!;

    [Authored]
    private Label earnedAmountLabel = null!;

    [Authored]
    private Label continueButtonLabel = null!;

    [Authored]
    private TzoButton continueButton = null!;

    [Authored]
    private Sprite currencyIcon = null!;

    [Authored]
    private bool useInstantTransition;

    private int animationsCompleted;

    public event Action? onClosedDialog;

    /// <summary>Without an effect it counts as one that never ends, so that only the button closes the dialog.</summary>
    public bool effectIsAnimating => skeletonAnimations.Length == 0 || animationsCompleted < skeletonAnimations.Length;

    protected override Transform GrowingPart => growingPart;

    public void Init(string formattedAmount, CurrencyRewardDialogData viewData, CurrencyViewData currencyViewData)
    {
        (headerLabel.Text, earnedAmountHeaderLabel.Text) = (viewData.localizedHeaderText, viewData.localizedEarnedText);
        (continueButtonLabel.Text, earnedAmountLabel.Text) = (viewData.localizedContinueButtonText, formattedAmount);
        currencyIcon.Picture = currencyViewData.sprite;
        continueButton.onClick += HandleClosePress;
        foreach (var effect in skeletonAnimations)
        {
            effect.Play(1, Burst, loop: false);
            effect.TimeScale = 0;
            effect.Completed += _ => animationsCompleted++;
        }

        whiteSplashAnimator.StateEntered += StartEffects;
    }

    public override IEnumerator TransitionOut()
    {
        if (!useInstantTransition)
            yield return base.TransitionOut();
    }

    public void HandleClosePress()
    {
        var waiting = onClosedDialog;
        onClosedDialog = null;
        waiting?.Invoke();
    }

    public override void HandleBackButtonPressed()
    {
        if (!isTransitioning && !effectIsAnimating)
            HandleClosePress();
    }

    private void StartEffects(string splashState)
    {
        if (splashState != WHITE_SPLASH_FADE_OUT_NAME)
            return;

        foreach (var effect in skeletonAnimations)
            effect.TimeScale = 1;
    }
}

[Authored]
public sealed class CurrencyRewardDialogData : ViewDataTemplate, IDialogViewData
{
    [Authored("headerLocId")]
    public LocalizableString localizedHeaderText { get; private set; } = null!;

    [Authored("earnedLocId")]
    public LocalizableString localizedEarnedText { get; private set; } = null!;

    [Authored("continueButtonLocId")]
    public LocalizableString localizedContinueButtonText { get; private set; } = null!;
}
