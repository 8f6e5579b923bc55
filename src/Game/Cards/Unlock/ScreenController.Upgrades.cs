using System.Collections;
using Tessaro.Engine;

namespace Vantor;

/// <summary>
/// The schemes show what an upgrade has brought when the player comes back to the alley. Nobody is led away from the cards, for
/// who has upgraded one often wants to upgrade another.
/// </summary>
public sealed partial class ScreenController
{
    /// <summary>For a look at the new level, before a popup covers it.</summary>
    private const float SecondsToSee = 1.5f;

    /// <param name="isAtCard">False once the player has turned to something else.</param>
    /// <param name="onLeave">Called if a lesson leads the player away, so the caller's dialog has to go.</param>
    public void PresentUpgrade(VantorCurrency card, Func<bool> isAtCard, ShowModifierPresentationHandler? onLeave)
    {
        var effect = new CardUnlockSkipDialogPresentation(services, card, null) { StaysInPlace = true };
        if (services.presentationManager.IsTutorialPlaying)
            services.presentationManager.InitUpgradingCardUnlockPresentation(
                services.currencyManager.GetCurrencyConnector(card.upgradeableId),
                onLeave
            );
        else
            seasonLifetime.Run(
                effect.WillShowModifierPresentationPopup ? ShowAtCard(effect, card, isAtCard) : ShowInAlley(effect, card)
            );
    }

    private IEnumerator ShowInAlley(IPresentable effect, VantorCurrency card)
    {
        var level = card.currentLevel;
        yield return new Until(() => currentScreen == ScreenId.Scheme && services.dialogManager.activeDialogCount == 0);
        if (card.currentLevel == level) // or a later upgrade shows more
            services.presentationManager.QueuePresentation(effect);
    }

    private IEnumerator ShowAtCard(IPresentable effect, VantorCurrency card, Func<bool> isAtCard)
    {
        var (rest, level, screen, dialogs) = (
            new MouseRest(),
            card.currentLevel,
            currentScreen,
            services.dialogManager.activeDialogCount
        );
        while (card.currentLevel == level && currentScreen == screen && isAtCard())
        {
            yield return null;
            if (services.dialogManager.activeDialogCount > dialogs)
                rest = new MouseRest(); // what covers the card has the player's attention until it is gone
            rest.Update();
            if (rest.Seconds < SecondsToSee)
                continue;

            services.presentationManager.QueuePresentation(effect);
            yield break;
        }
    }
}
