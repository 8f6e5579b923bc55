namespace Vantor;

/// <summary>A bought offer; the offer's id is "Product" and this.</summary>
public sealed record MessageQueueOfferItem(string productId) : MessageQueueItem(MessageQueueItemType.Offer)
{
    public string offerId => $"Product{productId}";

    /// <summary>Counts the purchase whose goods the message brings.</summary>
    public void ClaimOffer(OfferManager offerManager)
    {
        if (offerManager.GetOffer(offerId) is { offerData.isPremium: true } offer)
            offer.PurchasePremium();
        else
            Tessaro.Core.Debug.LogWarning($"Unable to find Offer with id: {offerId}");
    }
}
