using Tessaro.Core;
using Tessaro.Engine;
using Tessaro.Services.Localization;

namespace Vantor.Desktop;

/// <summary>The game as far as it has screens: the schemes of the season, with plain bars around them.</summary>
public sealed class FirstScreen : IGameScreens, IScreenController
{
    private readonly VantorAudioController sounds = new();
    private readonly ScreenServices services;
    private readonly PlainBars bars;
    private SchemeScreenView? schemes;

    private FirstScreen(Stage stage, BackendManager backend, Action? restart)
    {
        var library = DeliveredAssets.Open(stage);
        SetLanguage(library);
        Session = new GameSession(backend, this);
        services = new ScreenServices
        {
            game = Session.Services,
            globalUpdateManager = Session.Updates,
            viewManager = new ViewManager(),
            viewDataManager = new ViewDataManager(),
            layerManager = new LayerManager(),
            dialogManager = new DialogManager(),
            audioController = sounds,
            presentationManager = new PresentationManager(),
            rewardAnimationManager = new RewardAnimationManager(),
            screenController = this,
        };

        sounds.InitAudioDataBase(library.Find<VantorAudioDataBase>("VantorAudioDataBase")!);
        sounds.Init();
        PresentationUtilities.presentationConfig = library.Find<PresentationConfig>("PresentationConfig");

        var canvas = stage.Get<Screen>().Canvas;
        bars = library.Find<ObjectTemplate>("FirstScreen")!.Make(canvas).Add(new PlainBars(services, sounds));
        bars.Object.IsActiveSelf = false; // there is nothing to tell before the season is there
        services.viewManager.Load(canvas, null);
        services.layerManager.Load(null);
        Session.Failed += _ => ShowErrorDialog(isFatal: true, Session.Error, () =>
            {
                bars.Object.Destroy(); // the next start makes its own
                services.dialogManager.Cleanup();
                restart?.Invoke();
            });
        Session.Start();
        services.viewDataManager.Load(Session.Services.dataManager, AssetManager.Instance, null);
        new EntitiesDataBase(library.Bundles).Load(Session.Services.dataManager, services.viewDataManager);
        LoadDialogs(stage.Get<SortingLayers>());
    }

    // There is no other screen, no fire and no story to hear of.
    public event Action<ScreenId>? OnScreenSwitched
    {
        add { }
        remove { }
    }

    public event Action? OnDumpsterFireStarted
    {
        add { }
        remove { }
    }

    public event Action? OnDumpsterFireCompleted
    {
        add { }
        remove { }
    }

    public event Action? onPlotpointBegin
    {
        add { }
        remove { }
    }

    public event Action? onPlotpointEnd
    {
        add { }
        remove { }
    }

    public GameSession Session { get; }

    public bool IsShown => schemes is not null;

    /// <param name="restart">what the player asks for when the game can't go on</param>
    public static FirstScreen Open(Stage stage, BackendManager backend, Action? restart = null) => new(stage, backend, restart);

    public void LoadContent(VantorContent content, Action onLoaded)
    {
        content.currentEpisode?.LoadPlotpoints();
        services.presentationManager.Load(services, null, null, null);
        services.presentationManager.LoadContent(this, content);
        services.rewardAnimationManager.Connect(services, null);
        SchemeStackView.PaintWall(services);
        services.viewManager.Add<SchemeScreenView>(services.viewDataManager.Get<SchemeScreenViewData>(), screen =>
        {
            schemes = screen;
            var layers = Stage.Current.Get<SortingLayers>();
            screen.Init(bars, bars, layers.Find("HudElements"), layers.Find("HudText"), services);
            screen.LoadSeason(content);
        });
        bars.Object.IsActiveSelf = true;
        bars.LoadSeason(content);
        sounds.PlayBackgroundMusic(VantorAudioDataBase.HOMESCREEN);
        onLoaded();
    }

    public void Cleanup()
    {
        bars.UnloadSeason();
        services.presentationManager.Cleanup();
        services.viewManager.Remove(schemes);
        schemes = null;
        services.rewardAnimationManager.Cleanup();
        sounds.StopBackgroundMusic();
    }

    public SchemeContainerView GetScheme(string schemeId) => schemes!.FindScheme(schemeId);

    public void SetHudVisibility(bool visible) => schemes?.SetGoalBarViewIsActive(visible);

    public void ShowScreen(ScreenId screenId) { }

    public void HandleUpgradeCardByType(string cardId) { }

    public void ShowErrorDialog(bool isFatal, BackendResponseError error, Action onConfirmed)
    {
        var (views, dialogs) = (services.viewDataManager, services.dialogManager);
        var data = views.Get<ErrorDialogData>();
        dialogs.Add<ErrorDialog>(
            data,
            new DialogAddParameters(addToStack: true, blockInputDuringTransition: true, showUnderlay: true, data.layer),
            dialog =>
            {
                dialog.Init(data.GetTitle(error), data.GetBody(error), isFatal, data, views, services.viewManager, sounds);
                dialog.onConfirmPressed += _ =>
                    dialogs.Remove(
                        dialog,
                        new DialogRemoveParameters(blockInputDuringTransition: true, skipTransition: false),
                        onConfirmed
                    );
            }
        );
    }

    public void ShowWelcomeBack(
        TimeSpan offlineDuration,
        double offlineCurrencyGains,
        List<OfflineAdInformation> schemes,
        Action onClosed
    ) => onClosed();

    public void ShowSocialReward(Action onClosed) => onClosed();

    public void ShowMessage(MessageQueuePayload message, Action onClosed) => onClosed();

    public void ShowTitleNews(int newsAmount, Action onClosed) => onClosed();

    public void ShowTerms() { }

    private void LoadDialogs(SortingLayers layers) =>
        services.dialogManager.Load(
            layers.Find("Dialogs"),
            layers.Find(LayerManager.topLayer),
            services.viewDataManager.Get<DialogUnderlayViewData>(),
            services.viewDataManager.Get<InputBlockerViewData>(),
            services.viewManager,
            services.layerManager,
            null
        );

    private static void SetLanguage(AssetLibrary library)
    {
        var languages = new LocalizationRuntime(library.Find<LocalizationMetaData>("LocalizationMetaData")!);
        languages.SetLibrary(library.Find<LocalizationLibrary>("English")!);
        LocalizationManager.Initialize(languages);
        library.Texts = languages.GetLocalized;
        var units = library.Find<TimeFormatterData>("TimeFormatterData")!;
        TimeFormatter.Init(units.localizedDay, units.localizedHour, units.localizedMinute, units.localizedSecond);
    }
}
