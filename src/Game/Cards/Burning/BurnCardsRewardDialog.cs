using Tessaro.Engine;

namespace Vantor;

/// <summary>The crystals of a burn drop into the ash.</summary>
public sealed class BurnCardsRewardDialog : BurnDialog
{
    private const float IconOffset = 42;

    [Authored]
    private Animator heap = null!;

    [Authored]
    private Label earnedAmountLabel = null!;

    [Authored]
    private Transform earnedIcon = null!;

    [Authored]
    private TzoButton continueButton = null!;

    public bool effectIsAnimating => heap.IsPlaying();

    protected override bool ClosesOnUnderlayPress => !effectIsAnimating;

    public void Init(double earnedAmount, ScreenServices services)
    {
        InitDialog(services);
        earnedAmountLabel.ShowCrystals(earnedAmount);
        earnedIcon.PlaceBeside(earnedAmountLabel, -IconOffset);
        continueButton.onClick += () =>
        {
            services.audioController.PlaySFXSound(VantorAudioDataBase.REWARD_COLLECT);
            Close();
        };
    }

    public override void HandleBackButtonPressed()
    {
        if (!effectIsAnimating)
            base.HandleBackButtonPressed();
    }
}

[Authored]
public sealed class BurnCardsRewardDialogData : ViewDataTemplate, IDialogViewData;
