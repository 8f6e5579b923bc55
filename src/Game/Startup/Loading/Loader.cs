using Tessaro.Core;
using Tessaro.Engine;

namespace Vantor;

/// <summary>
/// Takes the game from its first frame to its first screen, one step after the other, and does it again after a hard reset.
/// A step loads something, ties its clean-up to <see cref="lifetime"/>, and calls <c>next</c> when the start may go on.
/// </summary>
public sealed partial class Loader : Component
{
    private readonly LocalContext context;
    private readonly IGameScreens? standIn;
    private DependencyContainer container = null!;
    private GameLogic? gameLogic;
    private ScreenServices? screenServices;

    /// <summary>Of the current start: it ends with the next reset.</summary>
    private Lifetime lifetime = new();

    private Loader(LocalContext context, IGameScreens? standIn) => (this.context, this.standIn) = (context, standIn);

    private delegate void Step(Action next);

    /// <summary>A start has made its game, which is about to load the player's content.</summary>
    public event Action<GameLogic>? onGameCreated;

    public bool HasScreens => standIn is null;

    public bool IsInGame { get; private set; }

    /// <summary>The model's services: the same for the whole run.</summary>
    public GameServices Services { get; private set; } = null!;

    /// <summary>Of the current start.</summary>
    public ScreenServices Screens => screenServices ?? throw new InvalidOperationException("The game has no screens now.");

    /// <summary>Of the current start.</summary>
    public GameLogic Logic => gameLogic ?? throw new InvalidOperationException("The game isn't running now.");

    /// <summary>The season being played; null before the game is ready, between two seasons, and after the last.</summary>
    public Episode? Episode => gameLogic?.content?.currentEpisode;

    private static GameSettings Settings => Stage.Current.Get<GameSettings>();

    private AssetLibrary Library => Stage.Get<AssetLibrary>();

    private Step[] Steps =>
        [
            OnScreen(LoadEmbeddedTitleScreen),
            OnScreen(ShowDebugView),
            InitializeTimerService,
            SignIn,
            InitializeBackendManager,
            OnScreen(ConnectEvents),
            GetGameSettings,
            OnScreen(StartVideoAds),
            LoadUserData,
            OnScreen(InitializeAssetManager),
            OnScreen(DownloadAssets),
            OnScreen(LetTitleMove),
            OnScreen(LoadAssetBundles),
            OnScreen(LetTitleMove),
            OnScreen(FetchRemoteConfiguration),
            InitializeDataManager,
            OnScreen(ReadRecords),
            OnScreen(LoadViewData),
            LoadGlobalData,
            OnScreen(LoadConfiguration),
            LoadContentData,
            OnScreen(LoadEventBundle),
            LoadModel,
            OnScreen(LoadViews),
            OnScreen(LoadStore),
            OnScreen(LoadDialogs),
            OnScreen(LoadReminders),
            LoadInbox,
            OnScreen(LoadCards),
            OnScreen(LoadStory),
            OnScreen(LoadOffers),
            OnScreen(LoadEvents),
            OnScreen(LoadHostedBackend),
            OnScreen(WaitForErrorDialog),
            InitializeGame,
        ];

    /// <summary>Starts the game on the current stage, as a player sees it.</summary>
    public static Loader Start(LocalContext context) => Start(context, standIn: null);

    /// <summary>
    /// Starts the game without bundles and screens, so that days can be played in seconds. Nobody could confirm an error
    /// there, so one ends the game and raises <see cref="Failed"/>.
    /// </summary>
    /// <param name="standIn">Answers the dialogs; without one, each is confirmed at once.</param>
    public static Loader StartUnseen(LocalContext context, IGameScreens? standIn = null) =>
        Start(context, standIn ?? new NoScreens());

    /// <summary>For the cheat screen. Views take their services from <see cref="ScreenServices"/>.</summary>
    public T Resolve<T>()
        where T : class => container.Resolve<T>();

    private static Loader Start(LocalContext context, IGameScreens? standIn)
    {
        var main = new SceneObject("Main");
        if (standIn is null)
        {
            main.Add<NormalizedDragThreshold>();
            Stage.Current.Get<Input>().MultiTouch = false; // two fingers would pull a list to and fro
        }

        var container = main.Add(context).Bind();
        var loader = main.Add(new Loader(context, standIn));
        loader.Connect(container);
        loader.RunSteps();
        return loader;
    }

    private void Connect(DependencyContainer filled)
    {
        container = filled;
        Services = new GameServices
        {
            timerService = Resolve<ITimerService>(),
            dataManager = Resolve<IDataManager>(),
            contentManager = Resolve<IContentManager>(),
            backendManager = Resolve<IBackendManager>(),
            actionManager = (BackendActionManager)Resolve<IActionManager>(),
            userData = (VantorUserData)Resolve<IUserData>(),
            economy = (VantorEconomy)Resolve<IEconomy>(),
            currencyManager = Resolve<VantorCurrencyManager>(),
            rewardManager = Resolve<VantorRewardManager>(),
            difficultyManager = Resolve<IDifficultyManager>(),
        };
        Stage.Logged += HandleLogCallback;
        ConnectPages();
        Services.actionManager.onBatchFailed += HandleBatchFailed;
        BatchReports.Follow(Services.actionManager, Services.backendManager);
        ServiceLocator.Initialize();
        StartAnalytics();
    }

    private Step OnScreen(Step step) => HasScreens ? step : static next => next();

    private void RunSteps()
    {
        var (steps, start, done) = (Steps, lifetime, 0);
        RunStep(0);

        void RunStep(int number)
        {
            // An answer may come after a reset, and a step that gives up waiting may report its end twice.
            if (start.HasEnded || number != done || number == steps.Length)
                return;

            done++;
            try
            {
                steps[number](() => RunStep(number + 1));
            }
            catch (Exception exception)
            {
                Log.Exception(exception);
                FailStart(BackendResponseError.None, exception.Message);
            }
        }
    }
}
