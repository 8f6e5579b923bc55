using Tessaro.Services.AudioController;

namespace Vantor;

/// <summary>
/// Everything that views and dialogs work with, beside their own data. The <see cref="Loader"/> makes one for each start; a
/// test of a single view fills in only what that view needs.
/// </summary>
public sealed partial class ScreenServices
{
    public required GameServices game { get; init; }

    public required IGlobalUpdateManager globalUpdateManager { get; init; }

    public required IViewManager viewManager { get; init; }

    public required ViewDataManager viewDataManager { get; init; }

    public required ILayerManager layerManager { get; init; }

    public required IDialogManager dialogManager { get; init; }

    public required IAudioController audioController { get; init; }

    public required PresentationManager presentationManager { get; init; }

    public required RewardAnimationManager rewardAnimationManager { get; init; }

    public required ScreenController screenController { get; init; }

    public ITooltipManager tooltipManager { get; init; } = null!;

    public IAssetManager assetManager { get; init; } = null!;

    public VantorConfig vantorConfig { get; init; } = null!;

    public IPurchaseManager purchaseManager { get; init; } = null!;

    public OfferManager offerManager { get; init; } = null!;

    public VideoAdsManager videoAdsManager { get; init; } = null!;

    public PurchaseCardsManager purchaseCardsManager { get; init; } = null!;

    public LocalNotificationsManager localNotificationsManager { get; init; } = null!;

    public EventManager eventManager { get; init; } = null!;

    public CorralManager corralManager { get; } = new();

    public GachaOpenAnimationManager gachaOpenAnimationManager => field ??= new(presentationManager, screenController);

    /// <summary>The texts, colours and currency ids that many views need.</summary>
    public SharedViewData shared => viewDataManager.Get<SharedViewData>();

    public VantorCurrencyManager currencyManager => game.currencyManager;

    public VantorEconomy economy => game.economy;

    public IDataManager dataManager => game.dataManager;

    public ITimerService timerService => game.timerService;

    public VantorRewardManager rewardManager => game.rewardManager;

    public BackendActionManager actionManager => game.actionManager;

    public VantorUserData userData => game.userData;

    public BackendManager backendManager => (BackendManager)game.backendManager;

    public bool IsFeatureEnabled(FeatureName feature) => VantorConfig.IsFeatureEnabled(userData, dataManager, feature);
}

/// <summary>One of the game's full screens.</summary>
public interface IScreenView : IView, IHideable;
