using Tessaro.Engine;

namespace Vantor;

/// <summary>What a burn costs and brings. It leads on through the last question to the crystals.</summary>
public sealed class BurnCardsDetailDialog : BurnDialog
{
    private const float IconOffset = 50;

    [Authored]
    private Label cardsAmountLabel = null!;

    [Authored]
    private Label crystalFromCardsLabel = null!;

    [Authored]
    private Label crystalPowerLevelLabel = null!;

    [Authored]
    private Label crystalBonusLabel = null!;

    [Authored]
    private Label totalLabel = null!;

    [Authored]
    private Transform totalIcon = null!;

    [Authored]
    private TzoButton noButton = null!;

    [Authored]
    private TzoButton yesButton = null!;

    public event Action? onBurnCardsRewardsClaimed;

    public void Init(List<SerializableCurrencyAmount> burnCards, CrystalValue value, ScreenServices services)
    {
        InitDialog(services);
        cardsAmountLabel.Text = $"{burnCards.Sum(card => card.amount)}";
        crystalFromCardsLabel.ShowCrystals(value.FromCards);
        crystalPowerLevelLabel.Text = $"{value.PowerLevel}";
        crystalBonusLabel.ShowCrystals(value.FromBonus);
        totalLabel.ShowCrystals(value.Total);
        totalIcon.PlaceBeside(totalLabel, -IconOffset);
        noButton.onClick += HandleClosePress;
        yesButton.onClick += () =>
        {
            var question = services.OpenWindow<BurnCardsConfirmDialog>(made => made.Init(burnCards, value.Total, services));
            question.onBurntCards += () => ShowReward(value.Total);
            question.onCardsGone += Close;
        };
    }

    private void ShowReward(double crystals)
    {
        services.audioController.PlaySFXSound(VantorAudioDataBase.SELL_CARDS);
        var reward = services.OpenWindow<BurnCardsRewardDialog>(made => made.Init(crystals, services));
        reward.onClosedDialog += () =>
        {
            onBurnCardsRewardsClaimed?.Invoke();
            Close();
        };
    }
}

[Authored]
public sealed class BurnCardsDetailDialogData : ViewDataTemplate, IDialogViewData;
