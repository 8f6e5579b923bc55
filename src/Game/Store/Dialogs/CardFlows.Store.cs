/*
 * Opens NotEnoughCurrencyDialog for a card, and closes it before passing a purchase or a way to
 * the store on to the caller.
 */
namespace Vantor;

/// <summary>Leads a player who can't afford an upgrade to the store.</summary>
public static partial class CardFlows
{
    internal static void OfferWhatIsMissing(
        ScreenServices services,
        VantorCurrency card,
        Action onBought,
        Action<string> onGotoStore
    )
    {
        // With the feature off, nothing opens and neither callback is ever called.
        if (!services.IsFeatureEnabled(FeatureName.BuyCurrency))
            return;

        services.audioController.PlaySFXSound(VantorAudioDataBase.WINDOW_OPEN);
        var (dialog, close) = services.OpenDialog<NotEnoughCurrencyDialog>(made => made.Init(card, services));
        // Combined delegates run in order, so the dialog closes before onBought.
        dialog.onBuyPress += close + onBought;
        dialog.onGotoStore += productId =>
        {
            close();
            onGotoStore(productId);
        };
    }
}
