using Tessaro.Engine;
using Tessaro.Services.Localization;

namespace Vantor;

/// <summary>The last chance to say no. Its yes burns the cards.</summary>
public sealed class BurnCardsConfirmDialog : BurnDialog
{
    private const float IconOffset = 42;

    [Authored]
    private Label amountLabel = null!;

    [Authored]
    private Transform amountIcon = null!;

    [Authored]
    private TzoButton noButton = null!;

    [Authored]
    private TzoButton yesButton = null!;

    public event Action? onBurntCards;

    /// <summary>The server has taken chosen copies away meanwhile, so nothing burns.</summary>
    public event Action? onCardsGone;

    public void Init(List<SerializableCurrencyAmount> burnCards, double crystalGainAmount, ScreenServices services)
    {
        InitDialog(services);
        var copies = burnCards.Sum(card => card.amount);
        amountLabel.Text = new LocalizableString(copies == 1 ? "Burn.confirm.one" : "Burn.confirm.many").FormatLocalized(copies);
        amountIcon.PlaceBeside(amountLabel, -IconOffset);
        noButton.onClick += HandleClosePress;
        yesButton.onClick += () => Burn(burnCards, crystalGainAmount);
    }

    private void Burn(List<SerializableCurrencyAmount> cards, double crystals)
    {
        yesButton.Disable();
        Close();
        if (!cards.TrueForAll(card => services.currencyManager.HasCurrencyAmount(card.currencyId, card.amount)))
        {
            onCardsGone?.Invoke();
            return;
        }

        services.actionManager.QueueAction(
            new BurnCardsAction(cards, crystals, CurrencyIds.Crystals, services.currencyManager, services.timerService)
        );
        onBurntCards?.Invoke();
    }
}

[Authored]
public sealed class BurnCardsConfirmDialogData : ViewDataTemplate, IDialogViewData;
