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
        offers.SetScreenController(Screens.screenController);
        offers.cards = Services.currencyManager;
        offers.Load(
            Services.actionManager,
            Services.dataManager,
            Services.userData,
            Services.timerService,
            Screens.globalUpdateManager,
            _ => next()
        );

        void CheckOnReturn(bool isPaused)
        {
            if (!isPaused)
                offers.CheckEnabledOffers();
        }
    }
}
