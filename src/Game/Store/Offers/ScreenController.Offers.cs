namespace Vantor;

/// <summary>Offers: their time in a season, and their dialog.</summary>
public sealed partial class ScreenController
{
    public void ShowOfferDialog(BaseOffer offer)
    {
        services.presentationManager.QueuePresentation(new OfferProductDetailsDialogPresentation(offer, services));
        schemeScreen?.HandleOfferEnabled(offer);
    }

    /// <summary>Cards that were bought in the alley would be gone with the fair, so they wait for the player's return.</summary>
    public bool CanShowMessage(MessageQueuePayload message) =>
        (message.offer is not { } bought || content.vantorContentData.TakesGoodsOf(bought.offerId))
        && (message.gacha is not { } crate || content.vantorContentData.TakesCrate(crate.gachaId, services.dataManager));

    private void LoadOffersSeason()
    {
        seasonLifetime.OnEnd(services.offerManager.Cleanup);
        services.offerManager.HandleSeasonLoaded(content);
    }
}
