namespace Vantor;

/// <summary>Offers: their time in a season, and their dialog.</summary>
public sealed partial class ScreenController
{
    /// <summary>The game offers it by itself, so it waits for its turn.</summary>
    public void ShowOfferDialog(BaseOffer offer)
    {
        services.presentationManager.QueuePresentation(new OfferProductDetailsDialogPresentation(offer, services));
        schemeScreen?.HandleOfferEnabled(offer);
    }

    /// <summary>The player asks for it.</summary>
    private void OpenOffer(BaseOffer offer) =>
        offer.ShowDialog(services, services.offerManager.season).onGotoStore += GoToProduct;

    private void LoadOffersSeason()
    {
        seasonLifetime.OnEnd(services.offerManager.Cleanup);
        services.offerManager.HandleSeasonLoaded(content);
    }
}
