using System.Text.Json;
using Tessaro.Core;
using Tessaro.Engine;
using Tessaro.Services.Trackwell;

namespace Vantor;

/// <summary>
/// A game from its start to its end: makes the services, signs the player in, loads the content and plays it. Who shows the
/// game brings the screens; without them it plays all the same.
/// </summary>
public sealed class GameSession
{
    private readonly BackendManager backendManager;
    private readonly FlatBufferContentManager contentManager = new();
    private readonly VantorTimerService timerService = new(new VantorDateTimeUtcProvider(), 1);
    private readonly MessageQueueManager messages = new();
    private readonly SceneObject root = new("Game");
    private readonly VantorGlobalUpdateManager updates;
    private readonly IGameScreens screens;
    private bool isModelLoaded;

    public GameSession(BackendManager backendManager, IGameScreens? screens = null, BackendConfiguration? configuration = null)
    {
        this.backendManager = backendManager;
        this.screens = screens ?? new NoScreens();
        updates = root.Add(new VantorGlobalUpdateManager());
        var dataManager = new DataManager();
        var economy = new VantorEconomy();
        var saveFrequency = (configuration ?? new()).backendSaveFrequency;
        Services = new()
        {
            timerService = timerService,
            dataManager = dataManager,
            contentManager = contentManager,
            backendManager = backendManager,
            actionManager = new BackendActionManager(backendManager, timerService, saveFrequency),
            userData = new VantorUserData(backendManager, new VantorGameSave(), economy, dataManager),
            economy = economy,
            currencyManager = new VantorCurrencyManager(),
            rewardManager = new VantorRewardManager(),
            difficultyManager = new VantorDifficultyManager(),
        };
        Logic = new GameLogic(Services, this.screens, new VantorConfig().idleStateTimePeriod);
        Logic.onHardReset += EndByFailure;
    }

    /// <summary>The game can't go on and has been closed: the server has everything up to its last answer.</summary>
    public event Action<string>? Failed;

    /// <summary>What made the game fail; none before.</summary>
    public BackendResponseError Error { get; private set; }

    public GameServices Services { get; }

    public GameLogic Logic { get; }

    public IGlobalUpdateManager Updates => updates;

    /// <summary>The season being played; none before the game is ready, between two seasons, and after the last.</summary>
    public Episode? Episode => Logic.content?.currentEpisode;

    public bool HasEnded { get; private set; }

    /// <summary>The server has everything that the player has done.</summary>
    public bool IsSaved => HasEnded || Services.actionManager is { IsProcessingRequest: false, HasUnsentActions: false };

    private static GameSettings Settings => Stage.Current.Get<GameSettings>();

    public void Start()
    {
        Services.dataManager.Load(null);
        timerService.Load(updates, null);
        Services.userData.onUserDataLoadError = Fail;
        Services.actionManager.onBatchFailed += Fail;
        BatchReports.Follow(Services.actionManager, backendManager);
        Stage.Current.Get<AppState>().PauseChanged += Logic.OnApplicationPause;
        Stage.Current.Get<AppState>().FocusChanged += Logic.OnApplicationFocus;
        Stage.Current.Get<AppState>().Quitting += Logic.OnApplicationQuit;

        Trackwell.Instance.deferSendingEvents = true; // until it is known who plays
        backendManager.onReceiveServerTime += timerService.UpdateServerTime;
        messages.Load(backendManager, Services.actionManager, timerService, Services.currencyManager, null);
        messages.SetupDisplay(screens);
        OutsideServices.Start(() => backendManager.Load(_ => GetSettings()));
    }

    /// <summary>Sends at once what the server doesn't know yet. <see cref="IsSaved"/> tells when it has it.</summary>
    public void Save() => Services.actionManager.ForceProcessQueue(null);

    /// <summary>Closes the game. What the server doesn't know yet is lost, as when the program is killed.</summary>
    public void End()
    {
        if (HasEnded)
            return;

        HasEnded = true;
        Stage.Current.Get<AppState>().PauseChanged -= Logic.OnApplicationPause;
        Stage.Current.Get<AppState>().FocusChanged -= Logic.OnApplicationFocus;
        Stage.Current.Get<AppState>().Quitting -= Logic.OnApplicationQuit;
        backendManager.onReceiveServerTime -= timerService.UpdateServerTime;
        Trackwell.Instance.deferSendingEvents = true; // until it is known again who plays
        Stage.Current.Get<VantorTrackwellUserData>().Reset();
        Logic.Cleanup();
        messages.Cleanup();
        Services.actionManager.Cleanup();
        if (isModelLoaded)
        {
            Services.rewardManager.Cleanup();
            Services.currencyManager.Cleanup();
            Services.economy.Cleanup();
        }

        Services.userData.Cleanup();
        TaskManager.Reset();
        root.Destroy();
    }

    private void GetSettings()
    {
        backendManager.SetDefaultErrorHandler(Fail);
        backendManager.MakeServiceCallAsync("service/getGameSettings", null, HandleSettings);
    }

    private void HandleSettings(JsonElement reply)
    {
        if (Settings.Read(reply, backendManager, Fail))
            Services.userData.Load(updates, HandleUserData);
    }

    private void HandleUserData(IUserData player)
    {
        Stage.Current.Get<VantorTrackwellUserData>().SetUserData(Services.userData, Settings.assetBundleVersion);
        Trackwell.Instance.deferSendingEvents = false;
        contentManager.Init(Services.dataManager, backendManager, Fail, LoadContent);
    }

    private void LoadContent()
    {
        Stage.Current.Get<VantorTrackwellUserData>().SetDataManager(Services.dataManager);
        var player = Services.userData;
        if (player.contentId.Length == 0)
            player.contentId = VantorLoadUtility.MAIN_GAME_CONTENT_ID; // what belongs to a content is kept under its id
        contentManager.LoadContentData(player.contentId, Fail, () => LoadModel(player.contentId));
    }

    /// <summary>Each of them stands on the ones before: cards register with the economy, rewards pay currencies.</summary>
    private void LoadModel(string contentId)
    {
        isModelLoaded = true;
        var (data, player, actions) = (Services.dataManager, Services.userData, Services.actionManager);
        actions.Load(player, null);
        Settings.Apply(actions);
        Services.economy.Load(data, player, Services.currencyManager, null);
        Services.currencyManager.Load(data, player, actions, timerService, Services.economy, null);
        Services.rewardManager.Load(
            data,
            Services.currencyManager,
            Services.economy,
            actions,
            timerService,
            player,
            backendManager,
            null
        );
        actions.onServerCurrencyCorrection += Services.currencyManager.ApplyServerCorrection;
        Logic.onScreenControllerLoaded += messages.ForceProcessQueue;
        Logic.LoadContent(contentId);
    }

    private void EndByFailure() =>
        Fail(BackendResponseError.NetworkTimeout, "The device's clock or the connection doesn't allow to go on.");

    private void Fail(string reason) => Fail(BackendResponseError.Unknown, reason);

    private void Fail(BackendResponseError error, string message)
    {
        if (HasEnded)
            return;

        Error = error;
        var reason = $"{error}: {message}";
        Debug.LogError($"The game has to start again: {reason}");
        End();
        Failed?.Invoke(reason);
    }
}
