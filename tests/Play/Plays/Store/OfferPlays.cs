using Tessaro.Engine;

namespace Vantor.Play;

public static class OfferPlays
{
    private const string Toast = "Product105";
    private const string Founders = "Product101";

    [Play("An offer pops up once, keeps a bubble, is bought for eggs and stays sold out after a restart")]
    public static void Offers(Player player)
    {
        player.SeesOffers = true;
        player.Start(Saves.Season3);
        player.See("Toast for Everyone");
        player.SetAmount(CurrencyIds.Eggs, 100);
        KeepOnly(player, Toast);
        player.Wait(1);
        player.Escape();
        player.SeeNo<OffersProductDetailsDialog>();
        player.Shot("bubble");

        player.Tap("offerBubble");
        player.Wait(1);
        player.Tap("buyOfferButton");
        player.See<BuyCurrencyDialog>();
        player.Wait(1);
        player.Escape();
        player.SeeNo<BuyCurrencyDialog>();

        player.SetAmount(CurrencyIds.Eggs, 115);
        var copies = Amount(player, "Currency332");
        player.Tap("buyOfferButton");
        player.SeeNo<OffersProductDetailsDialog>();
        player.SeeCardsThrough();
        player.SeeNo<OfferNotificationView>();

        player.CloseAndRestart();
        Assert.Equal((5, copies + 10), (Amount(player, CurrencyIds.Eggs), Amount(player, "Currency332")));
    }

    [Play("An offer for real money is bought in the store, arrives in the inbox and never comes again")]
    public static void PremiumOffers(Player player)
    {
        player.Start(Saves.Season3);
        KeepOnly(player, Founders);
        var eggs = Amount(player, CurrencyIds.Eggs);
        player.Tap("storeButton");
        player.Tap("offerButton");
        player.Wait(1);
        player.Tap("buyOfferButton");
        player.PayOnSheet();
        player.Tap("closeButton");
        player.SeeCardsThrough();
        player.WaitUntil(() => !IsRunning(player, Founders), "the offer's end");

        player.CloseAndRestart();
        Assert.Equal(eggs + 250, Amount(player, CurrencyIds.Eggs));
        Assert.False(IsRunning(player, Founders));
    }

    [Play("Every offer has a tile and a dialog that fit, and an open dialog closes when its offer runs out")]
    public static void EveryOffer(Player player)
    {
        player.Start(Saves.Season3);
        var offers = player.Services.offerManager;
        foreach (var offer in offers.offers)
            offers.EnableOffer(offer);

        player.Tap("storeButton");
        foreach (var offer in offers.enabledOffers)
        {
            player.Wait(0.5f);
            player.Shot($"tile {offer.offerData.id}");
            player.Tap("offerButton");
            player.CheckShapes<OffersProductDetailsDialog>("rays");
            player.Tap("closeOfferButton");
            player.Tap("nextOffer");
        }

        player.Tap("offerButton");
        player.LetPass(TimeSpan.FromHours(73));
        player.SeeNo<OffersProductDetailsDialog>();
        player.SeeNo<HighlightedOfferProductView>();
    }

    private static void KeepOnly(Player player, string offerId)
    {
        var offers = player.Services.offerManager;
        offers.EnableOffer(offers.GetOffer(offerId)!);
        foreach (var other in offers.enabledOffers.Where(offer => offer.offerData.id != offerId))
            offers.DisableOffer(other);
    }

    private static bool IsRunning(Player player, string offerId) =>
        player.Services.offerManager.enabledOffers.Any(offer => offer.offerData.id == offerId);

    private static double Amount(Player player, string currencyId) =>
        player.Services.currencyManager.GetCurrencyAmount(currencyId);
}
