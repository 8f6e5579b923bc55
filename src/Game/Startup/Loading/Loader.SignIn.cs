using System.Diagnostics;
using System.Globalization;
using System.Text.Json;
using Tessaro.Core;
using Tessaro.Engine;
using Tessaro.Services.Trackwell;

namespace Vantor;

/// <summary>From the first frame until the server has said who plays.</summary>
public sealed partial class Loader
{
    private const string GET_GAME_SETTINGS_SERVICE_CALL = "service/getGameSettings";

    /// <summary>A longer one tells that the date was wrong.</summary>
    private static readonly TimeSpan LargestSetback = TimeSpan.FromHours(1);

    private readonly Stopwatch stopwatch = Stopwatch.StartNew();
    private Action? afterGameSettings;

    public VantorTrackwellConfig trackwellConfig => BuiltInConfiguration.Current.Trackwell;

    private BackendManager Backend => (BackendManager)Services.backendManager;

    private VantorTrackwellUserData AnalyticsUser => Stage.Get<VantorTrackwellUserData>();

    private void StartAnalytics()
    {
        if (context.SendsAnalytics)
            GameAnalytics.Start(context.Addresses, trackwellConfig);
        Trackwell.Instance.deferSendingEvents = true; // until it is known who plays
        ReportMilestone(VantorActionEvent.APP_INITIALIZED);
    }

    /// <summary>Tells analytics how many milliseconds the start took up to here.</summary>
    private void ReportMilestone(string name) =>
        Trackwell.Instance.SendEvent(
            new VantorActionEvent(name, stopwatch.ElapsedMilliseconds.ToString(CultureInfo.InvariantCulture))
        );

    private void InitializeTimerService(Action next)
    {
        SetLoadingBar(PROGRESS_EMBEDDED_ASSETS_LOADED);
        Services.timerService.Load(Resolve<IGlobalUpdateManager>(), null);
        lifetime.OnEnd(((VantorTimerService)Services.timerService).Clear);
        SetLoadingBar(PROGRESS_TIMER_SERVICE_LOADED);
        next();
    }

    private void SignIn(Action next)
    {
        if (!ServiceLocator.Has<IFirstPartyService>())
            SetLoadingBar(PROGRESS_FIRSTPARTY_SERVICE_LOADED);
        OutsideServices.Start(new ServerHostedBackend(Backend), next);
    }

    private void InitializeBackendManager(Action next)
    {
        SetLoadingBar(PROGRESS_FIRSTPARTY_SERVICE_SIGNIN);
        if (HasScreens || context.SendsAnalytics)
        {
            ConnectionTester.endpoints = context.Addresses.Probes;
            ConnectionTester.StopConnectionPolling(); // analytics may poll already, but had nothing to ask until now
            ConnectionTester.StartConnectionPolling();
        }

        Backend.allowServerTimeUpdates = true; // a reset may have cut a check of the clock short
        lifetime.Follow(Backend, nameof(Backend.onReceiveServerTime), FollowServerTime);
        Backend.SetDefaultErrorHandler(HandleBackendError);
        Backend.Load(_ => next());
    }

    /// <summary>
    /// While the date was wrong, offers have run out, and fairs of another year were listed. The server mends that when the game
    /// begins, so it begins anew.
    /// </summary>
    private void FollowServerTime(long serverTime)
    {
        var timerService = (VantorTimerService)Services.timerService;
        var wrong = TimeSpan.FromMilliseconds(timerService.GetUnixTimeStampInMilliseconds() - serverTime);
        timerService.UpdateServerTime(serverTime);
        gameLogic?.NoticeSleep();
        if (IsInGame && wrong > LargestSetback)
            HardReset();
    }

    private void GetGameSettings(Action next)
    {
        SetLoadingBar(PROGRESS_BACKEND_MANAGER_LOADED);
        afterGameSettings = next;
        RequestGameSettings();
    }

    private void RequestGameSettings() =>
        lifetime.Call(Backend, GET_GAME_SETTINGS_SERVICE_CALL, null, HandleGetGameSettingsSuccess, FailStart);

    private void HandleGetGameSettingsSuccess(JsonElement reply)
    {
        var isComplete = Settings.Read(reply, Backend, FailStart);
        debugView?.outputDataVersion.SetItem(Settings.dataVersion);
        if (!isComplete)
            return;

        debugView?.outputAssetBundleVersion.SetItem(Settings.assetBundleVersion);
        SetLoadingBar(PROGRESS_GAME_SETTINGS_RETRIEVED);
        DeleteOldData();
        afterGameSettings?.Invoke();
    }

    /// <summary>Content files are kept in a folder for each data version; only the server's current one is of use.</summary>
    private void DeleteOldData()
    {
        var data = new DirectoryInfo(Path.Combine(Stage.Get<DataFolders>().Persistent, "data"));
        try
        {
            var current = ContentFileKind.Checked(Backend.dataVersion);
            foreach (var old in data.Exists ? data.GetDirectories().Where(folder => folder.Name != current) : [])
                old.Delete(recursive: true);
        }
        catch (Exception exception) when (exception is IOException or UnauthorizedAccessException or ContentFileException)
        {
            Log.Error($"Could not remove old data: {exception.Message}");
        }
    }

    private void LoadUserData(Action next)
    {
        var player = Services.userData;
        lifetime.OnEnd(player.Cleanup);
        Backend.SetSessionKey(""); // with the last start's key, the server would take this one for the running game
        player.onUserDataLoadError = FailStart;
        player.Load(Resolve<IGlobalUpdateManager>(), _ =>
        {
            // What belongs to a content is saved under its id, so a new player needs one before anything is loaded.
            if (player.contentId.Length == 0)
                player.contentId = VantorLoadUtility.MAIN_GAME_CONTENT_ID;

            AnalyticsUser.SetUserData(player, Settings.assetBundleVersion);
            Trackwell.Instance.deferSendingEvents = false;
            debugView?.outputUid.SetItem($"{player.userID}");
            SetLoadingBar(PROGRESS_USER_DATA_RETRIEVED);
            next();
        });
    }
}
