using System.Numerics;
using Tessaro.Engine;

namespace Vantor;

/// <summary>
/// The hub of the running game: makes the screens and bars of the content and of each season, and leads from one screen to
/// the next. Each feature keeps its screens in a part of this class that lies in the feature's folder.
/// </summary>
public sealed partial class ScreenController : Component, IGameScreens
{
    /// <summary>Behind the camera: the views stay active but aren't seen.</summary>
    private const float OutOfSight = -10000;

    private readonly Dictionary<ScreenId, IScreenView> screens = [];

    /// <summary>The bars that are moved out of sight together with the current screen.</summary>
    private readonly List<SceneObject> bars = [];

    private ScreenServices services = null!;
    private Action? hardResetCallback;
    private Action? forceUpdateCallback;

    public event Action<ScreenId>? OnScreenSwitched;

    /// <summary>The last moment to save something before the game starts again.</summary>
    public Action? OnRestart { get; set; }

    public IReadOnlyDictionary<ScreenId, IScreenView> screenViews => screens;

    public ScreenId currentScreen { get; private set; } = ScreenId.Loading;

    public ScreenId prevScreen { get; private set; } = ScreenId.Loading;

    public RewardAnimationManager rewardAnimationManager => services.rewardAnimationManager;

    /// <summary>The game that is shown. The loader sets it before any content is loaded.</summary>
    public GameLogic gameLogic { get; internal set; } = null!;

    private int screenBGLayer => LayerNames.Find(LayerNames.ScreenBackground);

    private int hudElementsLayer => LayerNames.Find(LayerNames.HudElements);

    private int hudTextLayer => LayerNames.Find(LayerNames.HudText);

    public void Init(ScreenServices services)
    {
        this.services = services;
        Stage.Get<QuickClicks>(); // watches the clicks from now on
    }

    public void SetUpdateCallback(Action forceUpdate) => forceUpdateCallback = forceUpdate;

    public void ForceUserToUpdate() => forceUpdateCallback?.Invoke();

    public void SetResetCallback(Action hardReset) => hardResetCallback = hardReset;

    /// <summary>Starts the game again from its title.</summary>
    public void HardReset() => hardResetCallback?.Invoke();

    /// <summary>The switch takes its turn among the presentations, so it never happens within this call.</summary>
    public void ShowScreen(ScreenId screenId)
    {
        if (screenId != currentScreen)
            services.presentationManager.QueuePresentation(new ScreenSwitchPresentation(() => SwitchTo(screenId)));
        else
            StayHere();
    }

    public void SetHudVisibility(bool visible)
    {
        SetMainHudVisibility(visible);
        UpdateBars(currentScreen);
    }

    public void HideCurrentScreen() => MoveCurrentScreen(OutOfSight);

    public void RestoreCurrentScreen() => MoveCurrentScreen(0);

    public void CleanScreen() => rewardAnimationManager.CleanAllSequences();

    protected override void OnUpdate()
    {
        var input = Stage.Get<Input>();
        if (input.WentDown(Key.Escape))
            PollBackKey();
        if (input.WentDown(Key.Enter) || (input.WentDown(Key.Space) && !input.IsTyping))
            GoOn();
    }

    /// <summary>Makes a screen that <see cref="ShowScreen"/> can lead to. It is hidden unless it is the current one.</summary>
    /// <param name="until"><see cref="contentLifetime"/> or <see cref="seasonLifetime"/>: when it is removed.</param>
    private T AddScreen<T>(ScreenId screenId, IViewData viewData, Lifetime until, Action<T> init)
        where T : class, IScreenView
    {
        var screen = until.AddView<T>(services.viewManager, viewData);
        init(screen);
        screens[screenId] = screen;
        until.OnEnd(() => screens.Remove(screenId));
        if (screenId != currentScreen && screenId != ScreenId.Scheme && !screen.isHidden)
            screen.Hide();
        return screen;
    }

    private void PlaceBar(ViewTemplate bar)
    {
        contentLifetime.Layer(services.layerManager, bar, hudElementsLayer, hudTextLayer);
        bars.Add(bar.Object);
        contentLifetime.OnEnd(() => bars.Remove(bar.Object));
    }

    /// <summary>The player wants this screen while another one is about to come.</summary>
    private void StayHere()
    {
        services.presentationManager.RemovePresentationType(PresentationType.SwitchScreen);
        if (currentScreen != ScreenId.Scheme)
            services.presentationManager.RemovePresentationType(PresentationType.SchemeModifier);
    }

    private void SwitchTo(ScreenId screenId)
    {
        HideTooltips();
        foreach (var (id, screen) in screens)
        {
            if (id == screenId && screen.isHidden)
                screen.Show();
            else if (id != screenId && !screen.isHidden)
                screen.Hide();
        }

        (prevScreen, currentScreen) = (currentScreen, screenId);
        OnScreenSwitched?.Invoke(screenId);
        CleanScreen();
        UpdateBars(currentScreen);
        if (screenId == ScreenId.Scheme)
            return; // a card's effects lead there themselves

        services.presentationManager.RemovePresentationType(PresentationType.SchemeModifier);
        SetMainHudVisibility(screenId is not (ScreenId.Gacha or ScreenId.DumpsterFire)); // effects that waited go without notice
    }

    private void UpdateBars(ScreenId screenId)
    {
        UpdateNavBar(screenId);
        UpdateCurrencyBar(screenId);
    }

    /// <summary>For a scroll to a target: at once on the current screen, otherwise when the switch has happened.</summary>
    private void ShowScreenThen(ScreenId screenId, Action onShown)
    {
        if (screenId == currentScreen)
            onShown();
        else
            services.presentationManager.QueuePresentation(new ScreenSwitchPresentation((() => SwitchTo(screenId)) + onShown));
    }

    private void AutoScrollToTarget(ScreenId screenId, PendingAutoScrollParameters request)
    {
        var (id, parameters, onComplete) = request;
        switch (screens.GetValueOrDefault(screenId))
        {
            case CardScreenView cards:
                cards.AutoScrollToCard(id, parameters, CardsEpisodeDisplayMode.CurrentEpisode, onComplete);
                break;
            case StoreScreenView store:
                store.AutoScrollToProduct(id, parameters, onComplete);
                break;
            case BurnCardsScreenView stove:
                stove.AutoScrollToCard(id, parameters, (() => stove.SelectCard(id)) + onComplete);
                break;
        }
    }

    private void MoveCurrentScreen(float z)
    {
        if (screens.GetValueOrDefault(currentScreen) is not { isHidden: false } screen)
            return;

        foreach (var moved in bars.Prepend(screen.gameObject).Select(view => view.Transform))
            moved.LocalPosition = new Vector3(moved.LocalPosition.X, moved.LocalPosition.Y, z);
    }
}

/// <summary>A scroll that waits for its screen to be shown.</summary>
/// <param name="targetId">A card's or a product's id.</param>
public readonly record struct PendingAutoScrollParameters(string targetId, AutoScrollParameters parameters, Action? onComplete);
