namespace Vantor;

/// <summary>The scheme screen with the bars around it.</summary>
public sealed partial class ScreenController
{
    private SchemeScreenView? schemeScreen;

    /// <summary>The player began to drag the schemes.</summary>
    public event Action? onBeginDrag;

    /// <summary>Autopilots are on sale from now on, or no longer.</summary>
    public event Action? onAutomationSwitched;

    /// <summary>Null between two seasons.</summary>
    public NotificationHubView? notificationHub => schemeScreen?.notificationHub;

    /// <summary>The scheme's place on the scheme screen.</summary>
    /// <exception cref="KeyNotFoundException">The season has no such scheme.</exception>
    public SchemeContainerView GetScheme(string schemeId) => schemeScreen!.FindScheme(schemeId);

    public void ScrollToScheme(string schemeId, bool switchToHomeScreen, AutoScrollParameters parameters, Action? onComplete)
    {
        if (currentScreen == ScreenId.Scheme || switchToHomeScreen)
            ShowScreenThen(ScreenId.Scheme, () => schemeScreen!.AutoScrollTo(schemeId, parameters, onComplete));
        else
            onComplete?.Invoke();
    }

    public void UpdateCorrals() => services.corralManager.Update();

    public void SetAutomationEnabled(bool isEnabled)
    {
        services.actionManager.QueueAction(new EnableAutomationAction(isEnabled, services.timerService, content));
        onAutomationSwitched?.Invoke();
    }

    private void LoadSchemeScreen()
    {
        seasonLifetime.OnEnd(() => schemeScreen = null);
        AddScreen<SchemeScreenView>(
            ScreenId.Scheme,
            services.viewDataManager.Get<SchemeScreenViewData>(),
            seasonLifetime,
            screen =>
            {
                schemeScreen = screen;
                screen.onBeginDrag += () => onBeginDrag?.Invoke();
                screen.onOfferNotificationPress += offer => ShowOfferDialog(offer);
                screen.onDumpsterFireStart += HandleDumpsterFireFlowBegin;
                screen.onDumpsterFireRewardsReceived += HandleDumpsterFireRewardsReceived;
                screen.onUpgradeDumpsterPowerPress += HandleUpgradeDumpsterPowerPress;
                screen.onGoalRewardsReceived += HandleGoalRewardsReceived;
                screen.Init(currencyBar, navBar, hudElementsLayer, hudTextLayer, services);
                PlaceSides(screen.sides);
            }
        );
    }

    /// <summary>The schemes beside the game make room for stories and the fire as the bars do, and sell whatever screen is shown.</summary>
    private void PlaceSides(SchemeSidesView sides)
    {
        bars.Add(sides.Object);
        seasonLifetime.OnEnd(() => bars.Remove(sides.Object));
        sides.onMoved += () => navBar.sellsOnEachScreen = sides.IsInUse;
        seasonLifetime.OnEnd(() => navBar.sellsOnEachScreen = false);
    }

    private void ShowMainSeason()
    {
        FollowGoalClaims(currentEpisode!);
        schemeScreen!.LoadSeason(content);
    }

    private void SetMainHudVisibility(bool visible)
    {
        schemeScreen?.SetGoalBarViewIsActive(visible);
        schemeScreen?.SetNotificationsStackIsActive(visible);
    }
}
