namespace Vantor;

/// <summary>Opens an offer's dialog in its turn.</summary>
public sealed class OfferProductDetailsDialogPresentation(BaseOffer offer, bool isAsked, ScreenServices services) : LivingPresentation(services)
{
    private const double SecondsToNotice = 0.5;

    public BaseOffer Offer => offer;

    public override PresentationType presentationType => PresentationType.OfferDisplay;

    protected override void Begin()
    {
        if (!services.offerManager.enabledOffers.Contains(offer))
        {
            Complete(); // it ended while it waited
            return;
        }

        var dialog = offer.ShowDialog(services, lifetime);
        if (!isAsked)
            dialog.SellAfter(SecondsToNotice);
        dialog.onGotoStore += services.screenController.GoToProduct;
        dialog.onClosePress += Complete;
    }
}
