namespace Vantor;

/// <summary>From one season to the next, through the dumpster fire.</summary>
public sealed partial class ScreenController
{
    private DumpsterScreenView? dumpsterScreen;
    private Lifetime? fireLifetime;

    /// <summary>
    /// The cards that the player lacked when the fire began. Its rewards are reported after they are paid, too late to tell
    /// which cards are new.
    /// </summary>
    private VantorCurrencyData[] lockedBeforeFire = [];

    public event Action? OnDumpsterFireStarted;

    public event Action? OnDumpsterFireCompleted;

    /// <summary>From the start of the fire until the next season is shown.</summary>
    public bool isSeasonEnding { get; private set; }

    /// <summary>A season burns with its goals, so those that are done are paid first.</summary>
    public void BurnSeason(Action burn)
    {
        services.presentationManager.RemovePresentationType(PresentationType.SwitchScreen); // a tab clicked in this very frame
        if (currentScreen != ScreenId.Scheme)
            SwitchTo(ScreenId.Scheme); // the player has gone on to another page meanwhile
        if (schemeScreen!.goalBar!.ClaimNext())
            services.presentationManager.AfterRewards(() => BurnSeason(burn));
        else
            burn();
    }

    public void HandleDumpsterFireFlowBegin()
    {
        if (isSeasonEnding)
            return;

        isSeasonEnding = true;
        OnDumpsterFireStarted?.Invoke();
        var locked = services.currencyManager.GetAllVantorCurrencies().Where(card => !card.isUnlocked);
        lockedBeforeFire = [.. locked.Select(card => card.cardData)];
        AddDumpsterScreen();
        SwitchTo(ScreenId.DumpsterFire); // at once: a switch that waited for its turn would be dropped with the season
    }

    public void HandleDumpsterFireRewardsReceived(RewardResult[] rewards)
    {
        dumpsterScreen?.StartRewardFlow(rewards);
        services.presentationManager.CacheNewCards(
            lockedBeforeFire.Where(card => rewards.Any(reward => reward.currencyId == card.id))
        );
    }

    /// <summary>The model drops its season right after this, and loads the next one's file.</summary>
    public void HandleAscensionStart()
    {
        FinishWaitingStory();
        UnloadSeason();
        if (!isSeasonEnding)
            content.onEpisodeLoadSuccess += LoadSeason; // no fire is shown, so nobody else would ask for the next season
    }

    public void HandleDumpsterFireFlowFinished()
    {
        OnDumpsterFireCompleted?.Invoke();
        ProgressToNextSeason();
    }

    public void ProgressToNextSeason()
    {
        if (content.currentEpisode is not null || content.currentPlaythrough < 0)
            LoadSeason();
        else
            content.onEpisodeLoadSuccess += LoadSeason;
    }

    private void AddDumpsterScreen()
    {
        fireLifetime = contentLifetime.Nested();
        var data = services.viewDataManager.Get<DumpsterScreenViewData>();
        dumpsterScreen = AddScreen<DumpsterScreenView>(ScreenId.DumpsterFire, data, fireLifetime, view => view.Init(services));
        dumpsterScreen.onDumpsterFireFlowOver += HandleDumpsterFireFlowFinished;
        HandleBackKeyOn(ScreenId.DumpsterFire, dumpsterScreen.HandleBackButtonPress, fireLifetime);
        fireLifetime.OnEnd(() => (dumpsterScreen, isSeasonEnding) = (null, false));
    }

    private void LeaveSeasonEnd()
    {
        if (currentScreen == ScreenId.Loading)
            return; // the content's first season

        if (isSeasonEnding)
        {
            SwitchTo(ScreenId.Scheme); // at once, because the fire's screen goes now
            EndWelcomeBack(); // one that still waited was dropped with its season
        }

        fireLifetime?.End();
        SetHudVisibility(true);
        ShowScreen(ScreenId.Scheme);
    }
}
