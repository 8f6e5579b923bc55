using Tessaro.Core;
using Tessaro.Engine;

namespace Vantor;

/// <summary>
/// A game from its start to its end: makes the services, signs the player in, loads the content and plays it. Who shows the
/// game brings the screens; without them it plays all the same.
/// </summary>
public sealed class GameSession
{
    private const string MainContentId = "VantorContent1";
    private const float SecondsBetweenSaves = 5;
    private const double SecondsUntilIdle = 60;

    private readonly FlatBufferContentManager contentManager = new();
    private readonly SceneObject root = new("Game");
    private readonly VantorGlobalUpdateManager updates;

    public GameSession(IBackendManager backendManager, IGameScreens? screens = null)
    {
        updates = root.Add(new VantorGlobalUpdateManager());
        var dataManager = new DataManager();
        var economy = new VantorEconomy();
        var timerService = new VantorTimerService(new VantorDateTimeUtcProvider(), 1);
        Services = new()
        {
            timerService = timerService,
            dataManager = dataManager,
            contentManager = contentManager,
            backendManager = backendManager,
            actionManager = new BackendActionManager(backendManager, timerService, SecondsBetweenSaves),
            userData = new VantorUserData(backendManager, new VantorGameSave(), economy, dataManager),
            economy = economy,
            currencyManager = new VantorCurrencyManager(),
            rewardManager = new VantorRewardManager(),
            difficultyManager = new VantorDifficultyManager(),
        };
        Logic = new GameLogic(Services, screens ?? new NoScreens(), SecondsUntilIdle);
        Logic.onHardReset += EndByFailure;
    }

    /// <summary>The game can't go on and has been closed: the server has everything up to its last answer.</summary>
    public event Action<string>? Failed;

    public GameServices Services { get; }

    public GameLogic Logic { get; }

    /// <summary>The season being played; none before the game is ready, between two seasons, and after the last.</summary>
    public Episode? Episode => Logic.content?.currentEpisode;

    public bool HasEnded { get; private set; }

    public void Start()
    {
        Services.dataManager.Load(null);
        Services.timerService.Load(updates, null);
        Services.userData.onUserDataLoadError = (error, message) => Fail($"{error}: {message}");
        Services.actionManager.onBatchFailed += (error, message) => Fail($"{error}: {message}");
        Stage.Current.Get<AppState>().PauseChanged += Logic.OnApplicationPause;
        Stage.Current.Get<AppState>().Quitting += Logic.OnApplicationQuit;
        Services.backendManager.MakeServiceCallAsync("service/getGameSettings", null, HandleSettings, (error, message) => Fail($"{error}: {message}"));
    }

    /// <summary>Closes the game. What the server doesn't know yet is lost, as when the program is killed.</summary>
    public void End()
    {
        if (HasEnded) return;

        HasEnded = true;
        Stage.Current.Get<AppState>().PauseChanged -= Logic.OnApplicationPause;
        Stage.Current.Get<AppState>().Quitting -= Logic.OnApplicationQuit;
        Logic.Cleanup();
        Services.actionManager.Cleanup();
        Services.rewardManager.Cleanup();
        Services.currencyManager.Cleanup();
        Services.economy.Cleanup();
        Services.userData.Cleanup();
        TaskManager.Reset();
        root.Destroy();
    }

    private void HandleSettings(System.Text.Json.JsonElement settings)
    {
        Services.backendManager.UpdateDataVersion(settings.GetProperty("dataVersion").GetString()!);
        Services.userData.Load(updates, _ => contentManager.Init(Services.dataManager, Services.backendManager, Fail, LoadContent));
    }

    private void LoadContent()
    {
        var saved = Services.userData.contentId;
        var contentId = saved.Length > 0 ? saved : MainContentId;
        contentManager.LoadContentData(contentId, Fail, () => LoadModel(contentId));
    }

    /// <summary>Each of them stands on the ones before: cards register with the economy, rewards pay currencies.</summary>
    private void LoadModel(string contentId)
    {
        var (data, player, actions, timer) = (Services.dataManager, Services.userData, Services.actionManager, Services.timerService);
        actions.Load(player, null);
        Services.economy.Load(data, player, Services.currencyManager, null);
        Services.currencyManager.Load(data, player, actions, timer, Services.economy, null);
        Services.rewardManager.Load(data, Services.currencyManager, Services.economy, actions, timer, player, Services.backendManager, null);
        actions.onServerCurrencyCorrection += Services.currencyManager.ApplyServerCorrection;
        Logic.LoadContent(contentId);
    }

    private void EndByFailure() => Fail("The device's clock or the connection doesn't allow to go on.");

    private void Fail(string reason)
    {
        if (HasEnded) return;

        Debug.LogError($"The game has to start again: {reason}");
        End();
        Failed?.Invoke(reason);
    }
}
