namespace Vantor;

/// <summary>The two steps that present a card: its dialog, and its effect on the schemes or in a popup.</summary>
public abstract class CardUnlockPresentationBase(ScreenServices services, VantorCurrency card) : LivingPresentation(services)
{
    /// <summary>Not raised if a popup follows.</summary>
    public event Action? onCardUnlockDialogClosed;

    /// <summary>Raised before the effects that this presentation has queued are shown.</summary>
    public event Action? onPresentationCompleteExtern;

    /// <summary>The effect on the last scheme has ended, by itself or with a click.</summary>
    public event Action? onPresentationFlowComplete;

    public override PresentationType presentationType => PresentationType.CardUnlock;

    protected ModifierData modifier { get; } = card.MainModifierAt(card.currentLevel);

    /// <summary>No scheme of this season can show the effect.</summary>
    public bool WillShowModifierPresentationPopup =>
        modifier.affectAll ? !modifier.IsSchemeEffect() : modifier.IsSchemeEffect() && AffectedSchemeIds.Length == 0;

    public string[] AffectedSchemeIds =>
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

    protected void DisplayModifierPresentation()
    {
        if (WillShowModifierPresentationPopup)
            QueueModifierPresentationDialog();
        else
            QueueAllModifierPresentationsOnScheme();
    }

    protected void PresentationComplete()
    {
        onPresentationCompleteExtern?.Invoke();
        Complete();
    }

    private void QueueModifierPresentationDialog() =>
        services.presentationManager.QueuePresentation(new CardUnlockModifierPresentationDialog(services, card));

    private void QueueAllModifierPresentationsOnScheme()
    {
        if (Array.ConvertAll(AffectedSchemeIds, QueueModifierPresentationOnScheme) is [.., var last])
            last.onPresentationCompleteExtern += HandleAllSchemeModifierPresentationsComplete;
    }

    private SchemeModifierPresentation QueueModifierPresentationOnScheme(string schemeId)
    {
        var effect = new SchemeModifierPresentation(services, schemeId, card);
        services.presentationManager.QueuePresentation(effect);
        return effect;
    }

    private void HandleAllSchemeModifierPresentationsComplete()
    {
        onPresentationFlowComplete?.Invoke();
        services.screenController.navBar.isGoalBeingClaimed = false;
    }
}

/// <summary>A new card at a season's end, where there are no schemes to show its effect on.</summary>
public sealed class CardUnlockSkipModifierPresentation(ScreenServices services, VantorCurrency card)
    : CardUnlockPresentationBase(services, card)
{
    protected override void Begin() => ShowCardUnlockDialog(PresentationComplete);
}

/// <summary>A new card: its dialog, then its effect.</summary>
public sealed class CardUnlockFullFlowPresentation(ScreenServices services, VantorCurrency card)
    : CardUnlockPresentationBase(services, card)
{
    protected override void Begin() => ShowCardUnlockDialog(HandleCloseCardUnlockDialog);

    private void HandleCloseCardUnlockDialog()
    {
        ReportDialogClosed();
        DisplayModifierPresentation();
        PresentationComplete();
    }
}

/// <summary>A card's effect is about to be shown, on the schemes or in a popup.</summary>
public delegate void ShowModifierPresentationHandler();

/// <summary>An upgraded card: only its effect.</summary>
public sealed class CardUnlockSkipDialogPresentation(ScreenServices services, VantorCurrency card)
    : CardUnlockPresentationBase(services, card)
{
    protected override void Begin()
    {
        if (services.audioController is VantorAudioController { vantorAudioDataBase: { } sounds } audio)
            audio.PlaySFXSound(sounds.GetModifierSFXId(modifier.modifierCategory));
        DisplayModifierPresentation();
        PresentationComplete();
    }
}
