namespace Vantor;

/// <summary>Offers: their time in a season, and their dialog.</summary>
public sealed partial class ScreenController
{
    public void ShowOfferDialog(BaseOffer offer)
    {
        services.presentationManager.QueuePresentation(new OfferProductDetailsDialogPresentation(offer, services));
        schemeScreen?.notificationHub?.HandleOfferEnabled(offer);
    }

    private void LoadOffersSeason()
    {
        seasonLifetime.OnEnd(services.offerManager.Cleanup);
        services.offerManager.HandleSeasonLoaded(content);
    }
}
