namespace Vantor;

/// <summary>Opens an offer's dialog in its turn.</summary>
public sealed class OfferProductDetailsDialogPresentation(BaseOffer offer, bool isAsked, ScreenServices services)
    : LivingPresentation(services)
{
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
            lifetime.Run(dialog.CoverPrice());
        dialog.onGotoStore += services.screenController.GoToProduct;
        dialog.onClosePress += Complete;
    }
}
