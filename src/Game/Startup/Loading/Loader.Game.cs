using Tessaro.Engine;

namespace Vantor;

/// <summary>From the content files to the first screen.</summary>
public sealed partial class Loader
{
    private const float StartUpMusicFade = 3;

    private FlatBufferContentManager ContentFiles => (FlatBufferContentManager)Services.contentManager;

    private IGameScreens GameScreens => standIn ?? Screens.screenController;

    private void InitializeDataManager(Action next)
    {
        SetLoadingBar(PROGRESS_GLOBAL_BUNDLES_LOAD_END, "Loading...");
        ReportMilestone(VantorActionEvent.ASSET_DATA_LOADED);
        Services.dataManager.Load(null);
        lifetime.OnEnd(Services.dataManager.Cleanup);
        AnalyticsUser.SetDataManager(Services.dataManager);
        SetLoadingBar(PROGRESS_DATA_MANAGER_LOADED);

        ContentFiles.Load(null);
        SetLoadingBar(PROGRESS_CONTENT_MANAGER_LOADED);
        next();
    }

    private void LoadGlobalData(Action next)
    {
        ContentFiles.onBackendError += FailStart;
        lifetime.OnEnd(() => ContentFiles.onBackendError -= FailStart);
        ContentFiles.Init(
            Services.dataManager,
            Backend,
            error => Log.Error($"Could not initialize Content Manager: {error}"),
            () =>
            {
                SetLoadingBar(PROGRESS_CONTENT_MANAGER_INITIALIZED);
                next();
            }
        );
    }

    private void LoadContentData(Action next) =>
        ContentFiles.LoadContentData(
            Services.userData.contentId,
            error => Log.Error($"Could not load Content Data: {error}"),
            () =>
            {
                ContentFiles.onBackendError -= FailStart; // a season's file is asked for again before the game gives up
                SetLoadingBar(PROGRESS_CONTENT_LOADED);
                ReportMilestone(VantorActionEvent.USER_DATA_LOADED);
                next();
            }
        );

    /// <summary>Each of them needs the ones before: cards register with the economy, rewards pay currencies.</summary>
    private void LoadModel(Action next)
    {
        var (data, player, timers) = (Services.dataManager, Services.userData, Services.timerService);
        var (actions, economy, currencies) = (Services.actionManager, Services.economy, Services.currencyManager);
        lifetime.OnEnd(Services.difficultyManager.Cleanup);

        lifetime.OnEnd(actions.Cleanup);
        actions.Load(player, null);
        Settings.Apply(actions);
        actions.onServerCurrencyCorrection += currencies.ApplyServerCorrection;

        lifetime.OnEnd(economy.Cleanup);
        economy.Load(data, player, currencies, null);

        lifetime.OnEnd(currencies.Cleanup);
        currencies.Load(data, player, actions, timers, economy, null);

        lifetime.OnEnd(Services.rewardManager.Cleanup);
        Services.rewardManager.Load(data, currencies, economy, actions, timers, player, Backend, null);
        next();
    }

    /// <summary>From here on a step finds every manager in <see cref="Screens"/>, though the later ones aren't loaded yet.</summary>
    private void LoadViews(Action next)
    {
        var controller = new SceneObject("ScreenController").Add<ScreenController>();
        screenServices = MakeScreenServices(controller);
        controller.Init(screenServices);
        controller.SetResetCallback(HardReset);
        controller.SetUpdateCallback(ForceUserToUpdate);
        controller.isCovered = () => skinnedPreloader is { IsActiveSelf: true } || embedded!.IsShowingTitle;
        lifetime.OnEnd(() =>
        {
            screenServices = null;
            controller.Object.Destroy();
        });

        Screens.viewManager.Load(Stage.Get<Screen>().Canvas, null);
        lifetime.OnEnd(UnloadViews);
        Screens.layerManager.Load(null);
        lifetime.OnEnd(Screens.layerManager.Cleanup);
        lifetime.OnEnd(Screens.rewardAnimationManager.Cleanup);
        next();
    }

    private ScreenServices MakeScreenServices(ScreenController controller) =>
        new()
        {
            game = Services,
            screenController = controller,
            rewardAnimationManager = new RewardAnimationManager(),
            vantorConfig = vantorConfig,
            globalUpdateManager = Resolve<IGlobalUpdateManager>(),
            assetManager = Assets,
            audioController = Audio,
            viewManager = Resolve<IViewManager>(),
            viewDataManager = Resolve<ViewDataManager>(),
            layerManager = Resolve<ILayerManager>(),
            dialogManager = Resolve<IDialogManager>(),
            tooltipManager = Resolve<ITooltipManager>(),
            presentationManager = Resolve<PresentationManager>(),
            purchaseManager = Resolve<IPurchaseManager>(),
            offerManager = Resolve<OfferManager>(),
            videoAdsManager = Resolve<VideoAdsManager>(),
            purchaseCardsManager = Resolve<PurchaseCardsManager>(),
            localNotificationsManager = Resolve<LocalNotificationsManager>(),
            eventManager = Resolve<EventManager>(),
        };

    /// <summary>A view that its owner forgot is reported, and must not stay on the screen of the next start.</summary>
    private void UnloadViews()
    {
        var forgotten = Screens.viewManager.TryGetAll<IView, IViewData>().ToArray();
        Screens.viewManager.Cleanup();
        foreach (var view in forgotten)
            view.gameObject.Destroy();
    }

    private void LoadDialogs(Action next)
    {
        SetLoadingBar(null, "Loading...");
        var (views, layers, viewData) = (Screens.viewManager, Screens.layerManager, Screens.viewDataManager);
        var (dialogLayer, topLayer) = (LayerNames.Find(LayerNames.Dialogs), LayerNames.Find(LayerManager.topLayer));
        var blocker = viewData.Get<InputBlockerViewData>();

        Screens.dialogManager.Load(dialogLayer, topLayer, viewData.Get<DialogUnderlayViewData>(), blocker, views, layers, null);
        lifetime.OnEnd(Screens.dialogManager.Cleanup);
        Screens.tooltipManager.Load(dialogLayer, topLayer, blocker, views, layers, null);
        lifetime.OnEnd(Screens.tooltipManager.Cleanup);
        lifetime.Follow(Screens.dialogManager, nameof(DialogManager.onDialogAdded), Screens.screenController.HideTooltips);
        lifetime.OnEnd(RemovePopups); // the clean-up of a feature may have opened one
        next();
    }

    private void RemovePopups()
    {
        Screens.dialogManager.RemoveAllDialogs(warnOnRemoval: true);
        Screens.tooltipManager.RemoveAllTooltips(warnOnRemoval: true);
    }

    private void InitializeGame(Action next)
    {
        var game = gameLogic = new GameLogic(Services, GameScreens, vantorConfig.idleStateTimePeriod);
        lifetime.OnEnd(() => gameLogic = null);
        lifetime.OnEnd(game.Cleanup);
        if (HasScreens)
        {
            lifetime.OnEnd(RemovePopups); // first of all: they may use what the game's clean-up takes away
            Screens.screenController.gameLogic = game;
            Screens.viewManager.UnloadUnusedAssets();
            Audio.FadeOutAndStopStartupAudio(StartUpMusicFade);
        }

        FollowApp(game);
        FollowContentLoad(game);
        game.onHardReset += HasScreens
            ? HardReset
            : () =>
                FailStart(BackendResponseError.NetworkTimeout, "The device's clock or the connection doesn't allow to go on.");
        game.onShowTitle += ShowSkinnedPreloader;
        game.onHideTitle += HideSkinnedPreloader;
        onGameCreated?.Invoke(game);
        game.LoadContent(Services.userData.contentId);
        next();
    }

    private void FollowApp(GameLogic game)
    {
        var app = Stage.Get<AppState>();
        lifetime.Follow(app, nameof(app.PauseChanged), game.OnApplicationPause);
        lifetime.Follow(app, nameof(app.FocusChanged), game.OnApplicationFocus);
        lifetime.Follow(app, nameof(app.Quitting), game.OnApplicationQuit);

        // While the game saves and ends, the schemes must not collect a time away of which only the next welcome can tell.
        var timers = (VantorTimerService)Services.timerService;
        lifetime.Follow(app, nameof(app.Quitting), () => Resolve<IGlobalUpdateManager>().RemoveFromUpdate(timers));
    }

    private void FollowContentLoad(GameLogic game)
    {
        game.onBeforeContentLoad += () => SetLoadingBar(PROGRESS_BEFORE_CONTENT_LOAD, "Loading Content...");
        game.onContentLoadRequestSent += () => SetLoadingBar(PROGRESS_FETCHING_CONTENT);
        game.onContentLoadReceived += () => SetLoadingBar(PROGRESS_FETCHED_CONTENT);
        game.onLoadEpisodeStart += () => SetLoadingBar(PROGRESS_FETCHING_EPISODE, "Loading Episode...");
        game.onLoadEpisodeComplete += () => SetLoadingBar(PROGRESS_FETCHED_EPISODE, "Rendering Artwork...");
        game.onScreenControllerLoaded += () => SetLoadingBar(PROGRESS_SCREEN_CONTROLLER_CONTENT, "Entering Game...");
        game.onAfterContentLoad += HandleContentLoaded;
    }

    private void HandleContentLoaded(string contentId)
    {
        if (IsInGame || IsHardResetting)
            return;

        SetLoadingBar(PROGRESS_ENTERED_GAME);
        IsInGame = true;
        hasSignedInAnew = false;
        lifetime.Run(CloseTitleWhenDrawn());
        Resolve<EventManager>().IsEventTitleScreenActive = false;
        if (HasScreens)
            EnterScreens();
        Resolve<MessageQueueManager>().ForceProcessQueue();
    }

    private void EnterScreens()
    {
        EnterCheats();
        EnterEvents();
        ShowWaitingNotices();
    }
}
