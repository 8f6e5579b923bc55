namespace Vantor.Play;

/// <summary>For plays that meet offers.</summary>
public static class OfferTaps
{
    public const string Toast = "Product105";
    public const string Wrenches = "Product103";
    public const string LastOrders = "Product104";
    public const string PaperTrail = "Product108";
    public const string Founders = "Product101";

    public static void ReceiveGoods(this Player player)
    {
        player.See<MessageQueueItemDialog>();
        player.Wait(0.5f);
        player.Shot("goods");
        player.Escape();
        player.SeeCardsThrough();
    }

    /// <summary>The tab leads to a free crate, which stands below the offers.</summary>
    public static void OpenOffers(this Player player)
    {
        player.Tap("storeButton");
        player.Wait(1);
        player.TurnWheel(20);
        player.Wait(0.6f);
    }

    /// <summary>Leaves this offer alone, with its bubble: the player has closed its window, and looks at offers from now on.</summary>
    public static BaseOffer KeepOnlyOffer(this Player player, string offerId)
    {
        var offers = player.Services.offerManager;
        var kept = offers.GetOffer(offerId)!;
        offers.EnableOffer(kept);
        foreach (var other in offers.enabledOffers.Except([kept]))
            offers.DisableOffer(other);
        player.ReadsOffers = false;
        offers.CheckQueuedOfferDisplay(kept.offerData.displays[0]);
        player.WaitUntil(
            () => !player.Services.presentationManager.HasPresentationType(PresentationType.OfferDisplay),
            "end of the offer's window"
        );
        player.ReadsOffers = true;
        return kept;
    }

    /// <summary>Each gets a bubble as long as there is room. The server must allow cheats.</summary>
    public static void ShowAllOffers(this Player player)
    {
        var offers = player.Services.offerManager;
        foreach (var offer in offers.offers)
        {
            offer.offerData.displays = [OfferDisplay.HomeScreen];
            offers.EnableOfferCheat(offer);
        }
    }

    public static bool HasOffer(this Player player, string offerId) =>
        player.Services.offerManager.enabledOffers.Any(offer => offer.offerData.id == offerId);
}
