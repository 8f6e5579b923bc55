/*
 * Connects the local app store to the screens' services and loads the purchase manager, then goes
 * on with the start-up whichever of the three callbacks comes. Connect stands before Load because
 * Load opens the store at once, and LocalAppStore needs its services for that.
 */
using Tessaro.Engine;

namespace Vantor;

/// <summary>The start-up step of the store.</summary>
public sealed partial class Loader
{
    /// <summary>The game goes on without an app store, too.</summary>
    private void LoadStore(Action next)
    {
        SetLoadingBar(null, "Loading Store...");
        StoreUrlUtility.StoreUrlConfig = Library.Require<StoreUrlConfig>();
        Stage.Get<LocalAppStore>().Connect(Screens, lifetime);
        // Cleanup isn't part of IPurchaseManager, hence the cast.
        lifetime.OnEnd(((PurchaseManager)Screens.purchaseManager).Cleanup);
        Screens.purchaseManager.Load(
            Services.dataManager,
            Services.currencyManager,
            Services.rewardManager,
            Services.actionManager,
            Backend,
            Services.userData,
            Services.timerService,
            Screens.viewDataManager.Get<SharedViewData>(),
            _ => next(),
            _ => next(),
            () =>
            {
                Log.Error("PurchaseManager failed to load: timeout limit reached");
                next();
            }
        );
    }
}
