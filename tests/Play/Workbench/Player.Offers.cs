namespace Vantor.Play;

public sealed partial class Player
{
    private Loader? quietLoader;

    /// <summary>Unless a play asks for them, offers count as seen when they begin: a pop-up would get in its way.</summary>
    public bool SeesOffers { get; set; }

    private void KeepOffersQuiet()
    {
        if (SeesOffers || program?.Loader is not { HasScreens: true } loader || loader == quietLoader)
            return;

        quietLoader = loader;
        var game = new Lifetime();
        loader.onGameCreated += _ =>
        {
            game.End();
            game = new Lifetime();
            game.Follow(loader.Screens.offerManager, nameof(OfferManager.onOfferEnabled), (Action<BaseOffer>)MarkAsSeen);
        };

        static void MarkAsSeen(BaseOffer offer) => VantorPlayerPrefs.SetOfferViewed(offer.offerData.id, true);
    }
}
