using Tessaro.Engine;

namespace Vantor;

/// <summary>Tells the player that a card is theirs, and what it does.</summary>
public sealed class CardUnlockDialog : CardWindow
{
    private VantorCurrencyData currencyData = null!;

    public event Action<VantorCurrencyData>? onCloseCardUnlockDialog;

    public void Init(VantorCurrency card, ScreenServices services)
    {
        Init(services, spacing: 0, closeOnUnderlayPress: false);
        currencyData = card.cardData;
        AddSpacer(45);
        AddSection<CardUnlockCardInfoSection>().InitCard(card, services);
        AddSpacer(80);
        AddSection<CardUnlockModifierSection>().Init(card, services);
        AddSpacer(30);
        AddContinueButton();
        AddSpacer(20);
        FinalizeSections();
        services.audioController.PlaySFXSound(VantorAudioDataBase.CARD_UNLOCK_POPUP);
    }

    protected override void HandleClosePress()
    {
        services.audioController.PlaySFXSound(VantorAudioDataBase.CONFIRM);
        onCloseCardUnlockDialog?.Invoke(currencyData);
    }
}

[Authored]
public sealed class CardUnlockDialogData : ViewDataTemplate, IDialogViewData;

/// <summary>The new card lands in confetti, and sparkles afterwards.</summary>
public sealed class CardUnlockCardInfoSection : GenericDialogSectionBase
{
    [Authored]
    private Transform unLockEffectContainer = null!;

    [Authored]
    private Transform cardContainer = null!;

    [Authored]
    private Transform sparkleContainer = null!;

    [Authored]
    private float titleEffectDuration;

    public void InitCard(VantorCurrency card, ScreenServices services)
    {
        var confetti = lifetime.AddEffect<CardUnlockDialogTitleEffectViewData>(
            services,
            unLockEffectContainer,
            _layerableElements
        );
        var tile = lifetime.AddCard(services, card.upgradeableId, cardContainer);
        tile.InitForCardUnlock(card, services);
        tile.FlattenOntoLayerable(_layerableElements);

        var sparkles = lifetime.AddEffect<CardUnlockSparkleViewData>(services, sparkleContainer, _layerableElements);
        sparkles.IsActiveSelf = false;
        lifetime.After(titleEffectDuration, () => (confetti.IsActiveSelf, sparkles.IsActiveSelf) = (false, true));
    }
}

[Authored]
public sealed class CardUnlockCardInfoSectionData : ViewDataTemplate;

[Authored]
public sealed class CardUnlockDialogTitleEffectViewData : ViewDataTemplate;

/// <summary>The confetti behind a new card.</summary>
public sealed class CardUnlockDialogTitleEffectView : ViewTemplate;

[Authored]
public sealed class CardUnlockSparkleViewData : ViewDataTemplate;

/// <summary>Twinkles around a new card once the confetti has fallen.</summary>
public sealed class CardUnlockSparkleView : ViewTemplate;
