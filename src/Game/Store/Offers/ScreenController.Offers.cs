namespace Vantor;

/// <summary>Offers: their time in a season, and their dialog.</summary>
public sealed partial class ScreenController
{
    /// <summary>The dialog waits for its turn, and comes once however often it is asked for meanwhile.</summary>
    /// <param name="isAsked">The player has clicked on the offer's bubble.</param>
    public void ShowOfferDialog(BaseOffer offer, bool isAsked = true)
    {
        var presentations = services.presentationManager;
        if (isAsked)
            presentations.RemovePresentationType(PresentationType.SchemeBreakpoint); // it would wait for each bonus's effect
        if (!presentations.HasPresentationType(PresentationType.OfferDisplay, waiting => ShowsOffer(waiting)))
            presentations.QueuePresentation(new OfferProductDetailsDialogPresentation(offer, isAsked, services));
        schemeScreen?.HandleOfferEnabled(offer);

        bool ShowsOffer(IPresentable waiting) =>
            waiting is OfferProductDetailsDialogPresentation { Offer: var other } && other == offer;
    }

    private void LoadOffersSeason()
    {
        if (!VantorPlayerPrefs.KnowsOffers(content))
            KeepRunningOffersQuiet();
        seasonLifetime.OnEnd(services.offerManager.Cleanup);
        services.offerManager.HandleSeasonLoaded(content);
    }

    /// <summary>
    /// On a device that doesn't know which offers the player has seen, all that run would pop up one after the other. They only get
    /// their bubbles.
    /// </summary>
    private void KeepRunningOffersQuiet()
    {
        foreach (var running in content.vantorContentSavedData.offerSavedDatas)
            VantorPlayerPrefs.SetOfferViewed(running.productId, true);
        VantorPlayerPrefs.SetOffersKnown(content);
    }
}
