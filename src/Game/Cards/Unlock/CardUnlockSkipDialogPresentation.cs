namespace Vantor;

/// <summary>A card's effect is about to be shown on the schemes.</summary>
public delegate void ShowModifierPresentationHandler();

/// <summary>An upgraded card: only its effect.</summary>
public sealed class CardUnlockSkipDialogPresentation(
    ScreenServices services,
    VantorCurrency card,
    ShowModifierPresentationHandler? onShowModifierPresentationOnScheme
) : CardUnlockPresentationBase(services, card)
{
    protected override void Begin()
    {
        if (services.audioController is VantorAudioController { vantorAudioDataBase: { } sounds } audio)
            audio.PlaySFXSound(sounds.GetModifierSFXId(modifier.modifierCategory));
        if (DisplayModifierPresentation())
            onShowModifierPresentationOnScheme?.Invoke();
        PresentationComplete();
    }
}
