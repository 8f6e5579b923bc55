using Tessaro.Engine;

namespace Vantor;

/// <summary>The two steps that present a card: its dialog, and its effect on the schemes or in a popup.</summary>
public abstract class CardUnlockPresentationBase(ScreenServices services, VantorCurrency card) : LivingPresentation(services)
{
    /// <summary>Not raised if a popup follows.</summary>
    public event Action? onCardUnlockDialogClosed;

    /// <summary>Raised before the effects that this presentation has queued are shown.</summary>
    public event Action? onPresentationCompleteExtern;

    /// <summary>The effect on the last scheme has ended.</summary>
    public event Action? onPresentationFlowComplete;

    public override PresentationType presentationType => PresentationType.CardUnlock;

    protected ModifierData modifier { get; } = card.MainModifier();

    /// <summary>No scheme of this season can show the effect.</summary>
    public bool WillShowModifierPresentationPopup =>
        modifier.affectAll ? !modifier.IsSchemeEffect() : modifier.IsSchemeEffect() && AffectedSchemeIds.Length == 0;

    private string[] AffectedSchemeIds =>
        [
            .. from scheme in services.screenController.currentEpisode?.businesses ?? []
            where modifier.IsSchemeEffect() && (modifier.affectAll || modifier.modifiableId == scheme.businessData.id)
            select scheme.businessData.id,
        ];

    protected void ShowCardUnlockDialog(Action onGone) =>
        ShowDialog<CardUnlockDialog>(
            (dialog, close) =>
            {
                dialog.Init(card, services);
                dialog.onCloseCardUnlockDialog += _ => close();
            },
            onGone
        );

    protected void ReportDialogClosed()
    {
        if (!WillShowModifierPresentationPopup)
            onCardUnlockDialogClosed?.Invoke();
    }

    /// <returns>Whether the effect will be shown on the schemes.</returns>
    protected bool DisplayModifierPresentation()
    {
        if (WillShowModifierPresentationPopup)
            QueueModifierPresentationDialog();

        return QueueAllModifierPresentationsOnScheme();
    }

    protected void PresentationComplete()
    {
        onPresentationCompleteExtern?.Invoke();
        Complete();
    }

    private void QueueModifierPresentationDialog() =>
        services.presentationManager.QueuePresentation(new CardUnlockModifierPresentationDialog(services, card));

    /// <returns>False if no scheme of this season is affected.</returns>
    private bool QueueAllModifierPresentationsOnScheme()
    {
        if (Array.ConvertAll(AffectedSchemeIds, QueueModifierPresentationOnScheme) is not [.., var last])
            return false;

        last.onPresentationCompleteExtern += HandleAllSchemeModifierPresentationsComplete;
        return true;
    }

    private SchemeModifierPresentation QueueModifierPresentationOnScheme(string schemeId)
    {
        var effect = new SchemeModifierPresentation(services, schemeId, card, modifier.affectAll);
        services.presentationManager.QueuePresentation(effect);
        return effect;
    }

    private void HandleAllSchemeModifierPresentationsComplete()
    {
        onPresentationFlowComplete?.Invoke();
        services.screenController.navBar.isGoalBeingClaimed = false;
    }
}

/// <summary>Tells the player that a card is theirs, and what it does.</summary>
public sealed class CardUnlockDialog : GenericDialog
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
        var shared = services.shared;
        AddButton(shared.localizedContinue, GenericButtonColor.Green, HandleClosePress).SetButtonName("continueButton");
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

/// <summary>Shows in a popup an effect that no scheme of this season can show.</summary>
public sealed class CardUnlockModifierPresentationDialog(ScreenServices services, VantorCurrency card)
    : LivingPresentation(services)
{
    public override PresentationType presentationType => PresentationType.CardUnlock;

    protected override void Begin() => DisplayModifierPresentationDialog();

    private void DisplayModifierPresentationDialog() =>
        ShowDialog<CardUnlockModifierPresentationPopup>(
            (popup, close) =>
            {
                popup.Init(card, services);
                popup.onClosePopup += close;
            },
            Complete
        );
}

/// <summary>Shows how a card has raised a power, or a scheme of another season.</summary>
public sealed class CardUnlockModifierPresentationPopup : GenericDialog
{
    private bool isClosing;

    public event Action? onClosePopup;

    public void Init(VantorCurrency card, ScreenServices services)
    {
        Init(services, spacing: 0, closeOnUnderlayPress: false);
        AddSpacer(10);
        AddSection<CardUnlockCardInfoSectionForPopup>().Init(card, services);
        AddSpacer(120);
        AddSection<CardUnlockModifierSection>().InitForModifierPresentationPopup(card, services);
        AddSpacer(30);
        var shared = services.shared;
        AddButton(shared.localizedContinue, GenericButtonColor.Green, HandleClosePopup).SetButtonName("continueButton");
        AddSpacer(20);
        FinalizeSections();
        lifetime.OnEachPress(_ => CloseAtPress());
    }

    public void HandleClosePopup()
    {
        if (isClosing)
            return;

        isClosing = true;
        services.audioController.PlaySFXSound(VantorAudioDataBase.CONFIRM);
        onClosePopup?.Invoke();
    }

    protected override void HandleClosePress() => HandleClosePopup();

    /// <summary>The card's dialog has told most of it, so a click anywhere goes on.</summary>
    private bool CloseAtPress()
    {
        if (!isTransitioning)
            HandleClosePopup();
        return isTransitioning;
    }
}

[Authored]
public sealed class CardUnlockModifierPresentationPopupData : ViewDataTemplate, IDialogViewData;

/// <summary>A new card at a season's end, where there are no schemes to show its effect on.</summary>
public sealed class CardUnlockSkipModifierPresentation(ScreenServices services, VantorCurrency card)
    : CardUnlockPresentationBase(services, card)
{
    protected override void Begin() => ShowCardUnlockDialog(PresentationComplete);
}
