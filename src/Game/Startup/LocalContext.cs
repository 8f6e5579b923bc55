using Tessaro.Core;
using Tessaro.Engine;
using Tessaro.Services.AudioController;

namespace Vantor;

/// <summary>
/// Makes every service of the game, once for the whole run. They get each other later, when the <see cref="Loader"/> loads
/// them; a hard reset cleans the same ones up and loads them again.
/// </summary>
public sealed class LocalContext : Component, IContext
{
    private const float TickFrequency = 1;

    private readonly DependencyContainer container = new();
    private readonly BackendManager? givenClient;

    /// <param name="server">The address at which the game's services answer.</param>
    public LocalContext(string server) => Addresses = new ServiceAddresses(server);

    /// <summary>With a client that the caller has set up, or watches.</summary>
    public LocalContext(BackendManager client)
        : this(client.serviceBaseUrl) => givenClient = client;

    public ServiceAddresses Addresses { get; }

    /// <summary>Whether the bundles come from the server. Otherwise the game takes those beside the program.</summary>
    public bool DownloadsAssets { get; init; }

    /// <summary>Whether analytics events go to the server.</summary>
    public bool SendsAnalytics { get; init; }

    public bool AllowsCheats { get; init; }

    public DependencyContainer Bind()
    {
        var configuration = BuiltInConfiguration.Current;
        Bind<IGlobalUpdateManager>(Object.Add(new VantorGlobalUpdateManager()));
        container.Bind<IAssetManager>(AssetManager.Instance);
        var timerService = Bind<ITimerService>(new VantorTimerService(new VantorDateTimeUtcProvider(), TickFrequency));
        Bind(new VantorRewardManager());
        Bind<IContentManager>(new FlatBufferContentManager());
        var dataManager = Bind<IDataManager>(new DataManager());
        Bind(new ViewDataManager());
        var backendManager = Bind<IBackendManager>(
            givenClient ?? configuration.Backend.Connect(configuration.Environment.At(Addresses.Server, BackendSecrets.Read()))
        );
        Bind<IActionManager>(new BackendActionManager(backendManager, timerService, configuration.Backend.backendSaveFrequency));
        Bind(new VantorCurrencyManager());
        var economy = Bind<IEconomy>(new VantorEconomy());
        Bind<IUserData>(new VantorUserData(backendManager, new VantorGameSave(), economy, dataManager));
        Bind<IViewManager>(new ViewManager());
        Bind<ILayerManager>(new LayerManager());
        Bind<IDialogManager>(new DialogManager());
        Bind<ITooltipManager>(new TooltipManager());
        Bind<IPurchaseManager>(new PurchaseManager(Stage.Get<LocalAppStore>()));
        Bind(new MessageQueueManager());
        Bind(new PresentationManager());
        Bind<IDifficultyManager>(new VantorDifficultyManager());
        Bind(new VideoAdsManager());
        Bind(new OfferwallAdsManager());
        Bind<IAudioController>(new VantorAudioController());
        Bind(new LocalNotificationsManager());
        Bind(new EventManager());
        Bind(new OfferManager());
        Bind(new PurchaseCardsManager());
        return container;
    }

    private T Bind<T>(T service)
        where T : class
    {
        container.Bind<T>(service);
        Stage.Refuse(service.GetType(), "The game has its own: take it from ScreenServices or GameServices.");
        return service;
    }
}
