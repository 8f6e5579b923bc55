namespace Vantor.Play;

/// <summary>Offers pop up while the player is busy in the alley. Nobody pays by a click that was meant for something else.</summary>
public static class OfferUnderHandPlays
{
    private static readonly (int Width, int Height)[] Windows =
    [
        (506, 900),
        (720, 960),
        (720, 1120),
        (600, 1300),
        (1280, 1000),
        (1920, 1080),
        (2560, 1080),
    ];

    [Play("In a window of any shape, an offer's price lies where the alley has no button")]
    public static void OfferBetweenButtons(Player player)
    {
        foreach (var save in new[] { Saves.Season3, Saves.Season8, Saves.BeforeThirdFire })
        {
            player.Start(save);
            var offer = player.KeepOnlyOffer(OfferTaps.Toast);
            foreach (var (width, height) in Windows)
            {
                player.Resize(width, height);
                player.Wait(0.5f);
                var buttons = player
                    .Tappables()
                    .Select(one => one.Get<TzoButton>())
                    .OfType<TzoButton>()
                    .Select(one => (one.Object.Path, one.Bounds))
                    .ToArray();
                player.Services.screenController.ShowOfferDialog(offer);
                player.See<OffersProductDetailsDialog>();
                var price = player.Find("buyOfferButton").Get<TzoButton>()!.Bounds;
                Assert.DoesNotContain(buttons, button => button.Bounds.Overlaps(price));
                player.Escape();
                player.SeeNo<OffersProductDetailsDialog>();
            }
        }
    }

    [Play("Who clicks on where customers were bought, wherever the list is, pays nothing for an offer that pops up")]
    public static void OfferUnderClicks(Player player)
    {
        player.Start(Saves.BeforeThirdFire);
        player.Resize(506, 900);
        player.SetAmount(CurrencyIds.Eggs, 1000);
        var offer = player.KeepOnlyOffer(OfferTaps.Toast);
        for (var turns = 0; turns < 12; turns++)
        {
            var sellers = player.Tappables().Where(button => button.Name == "buyProgressButton");
            foreach (var place in sellers.Select(player.PlaceOf).ToArray())
            {
                player.Services.screenController.ShowOfferDialog(offer);
                player.ClickAt(place.X, place.Y, times: 8);

                player.See<OffersProductDetailsDialog>();
                player.Escape();
                player.SeeNo<OffersProductDetailsDialog>();
            }

            player.TurnWheel(-1);
            player.Wait(0.5f);
        }

        Assert.Equal(1000, player.AmountOf(CurrencyIds.Eggs));
    }

    [Play(
        "A hand on its way to something else pays nothing at an offer that pops up, however long that took, nor by clicking on"
    )]
    public static void OfferUnderMovingHand(Player player)
    {
        player.Start(Saves.Season3);
        player.SetAmount(CurrencyIds.Eggs, 1000);
        var offer = player.KeepOnlyOffer(OfferTaps.Toast);
        foreach (var secondsToOpen in new[] { 0, 0.3 })
        foreach (var wait in new[] { 0.05f, 0.25f, 0.4f })
        {
            player.Services.screenController.ShowOfferDialog(offer, isAsked: false);
            player.See<OffersProductDetailsDialog>();
            player.LetPass(TimeSpan.FromSeconds(secondsToOpen));
            player.Wait(wait);
            player.Hold("buyOfferButton", 0.2f);
            var price = player.PlaceOf(player.Find("buyOfferButton"));
            player.ClickAt(price.X, price.Y, times: 3);
            Assert.Equal(1000, player.AmountOf(CurrencyIds.Eggs));
            player.Escape();
            player.SeeNo<OffersProductDetailsDialog>();
        }

        player.Services.screenController.ShowOfferDialog(offer, isAsked: false);
        player.See<OffersProductDetailsDialog>();
        player.Wait(0.55f);
        player.Tap("buyOfferButton");
        Assert.True(player.AmountOf(CurrencyIds.Eggs) < 1000);
    }
}
