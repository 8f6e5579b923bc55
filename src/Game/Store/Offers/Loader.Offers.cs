namespace Vantor;

/// <summary>The start-up step of the offers.</summary>
public sealed partial class Loader
{
    private void LoadOffers(Action next)
    {
        var offers = Screens.offerManager;
        lifetime.OnEnd(offers.Cleanup);
        lifetime.Follow(this, nameof(onGameCreated), (GameLogic game) =>
            lifetime.Follow(game, nameof(game.onPause), CheckOnReturn)
        );
        offers.Load(Screens, _ => next());

        void CheckOnReturn(bool isPaused)
        {
            if (!isPaused)
                offers.CheckEnabledOffers();
        }
    }
}
