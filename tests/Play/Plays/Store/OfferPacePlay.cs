using Tessaro.Engine;

namespace Vantor.Play;

public static class OfferPacePlay
{
    [Play("Offers pop up at least ten minutes apart, also for somebody who buys each at once, and none before the first fire")]
    public static void OfferPace(Player player)
    {
        foreach (var buysAll in new[] { false, true })
        {
            using var game = LongGame.Start(player, Saves.New);
            var (offers, popUps) = (LoadOffers(game.Session), new List<TimeSpan>());
            offers.onOfferEnabled += offer =>
            {
                if (VantorPlayerPrefs.GetOfferViewed(offer.offerData.id))
                    return; // it has gone on since the last season

                Assert.NotEqual(1, game.SeasonNumber);
                popUps.Add(game.Time);
                VantorPlayerPrefs.SetOfferViewed(offer.offerData.id, true);
                if (buysAll)
                    offers.DisableOffer(offer);
            };
            while (game.SeasonNumber <= 8)
            {
                offers.HandleSeasonLoaded(game.Session.Logic.content!);
                game.PlaySeason();
            }

            Assert.InRange(popUps.Zip(popUps.Skip(1), (one, next) => next - one).Min().TotalMinutes, 10, double.MaxValue);
        }
    }

    /// <summary>They begin as in a game with screens, and nothing shows them.</summary>
    private static OfferManager LoadOffers(Loader session)
    {
        var (offers, game) = (session.Resolve<OfferManager>(), session.Services);
        var updates = session.Resolve<IGlobalUpdateManager>();
        offers.SetScreenController(new SceneObject("Screens").Add<ScreenController>());
        offers.Load(game.actionManager, game.dataManager, game.userData, game.timerService, updates, _ => { });
        foreach (var offer in offers.offers)
            offer.offerData.displays = [];
        return offers;
    }
}
