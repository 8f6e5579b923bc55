namespace Vantor;

/// <summary>Builds what is shown of a content and of its seasons, and takes it down again.</summary>
public sealed partial class ScreenController
{
    private Lifetime contentLifetime = new();
    private Lifetime seasonLifetime = new();
    private VantorContent? _content;

    public VantorContent content => _content ?? throw new InvalidOperationException("The screens have no content now.");

    /// <summary>Null between two seasons and after the last.</summary>
    public Episode? currentEpisode { get; private set; }

    public void LoadContent(VantorContent content)
    {
        _content = content;
        contentLifetime.OnEnd(() => _content = null);
        contentLifetime.OnEnd(() => content.onEpisodeLoadSuccess -= LoadSeason);
        contentLifetime.Follow(content, nameof(content.onAscensionStart), HandleAscensionStart);

        rewardAnimationManager.Connect(services, services.gachaOpenAnimationManager);
        LoadCurrencyBar();
        LoadNavBar();
        LoadTimerCrate();
        LoadCardsContent();
        LoadStoreContent();
        LoadSettingsContent();
        LoadEventContent();
        LoadStoryContent();
        LoadSeason();
        ShowScreen(ScreenId.Scheme);
    }

    public void LoadSeason()
    {
        content.onEpisodeLoadSuccess -= LoadSeason;
        if (content.currentEpisode is not { } episode)
        {
            ShowSeasonsOver();
            return;
        }

        currentEpisode = episode;
        seasonLifetime.OnEnd(() => currentEpisode = null);
        LoadStorySeason(episode);
        SchemeStackView.PaintWall(services); // before the corral, which darkens the colour that it finds
        LoadCorral(episode);
        LoadCardsSeason(episode);
        LoadSchemeScreen();
        LoadStoreSeason(episode);
        LoadOffersSeason();
        services.presentationManager.LoadContent(this, content);

        seasonLifetime.Follow(episode, nameof(episode.onPlotpointsLoaded), HandleEpisodePlotpointsLoaded);
        episode.LoadPlotpoints();

        services.currencyManager.CurrencyProvider.ForceCurrenciesUpdate();
        ShowCardsSeason();
        ShowStoreSeason();
        ShowEventSeason();
    }

    public void UnloadSeason()
    {
        seasonLifetime.End();
        seasonLifetime = new Lifetime();
        CleanScreen();
        services.presentationManager.Cleanup();
    }

    public void UnloadContent()
    {
        UnloadSeason();
        contentLifetime.End();
        contentLifetime = new Lifetime();
    }

    /// <summary>Also safe before any content was loaded.</summary>
    public void Cleanup()
    {
        UnloadContent();
        rewardAnimationManager.Cleanup();
        hardResetCallback = null;
        currentScreen = ScreenId.Loading;
    }

    /// <summary>The story says what the season shows at first, so the schemes and bars wait for it.</summary>
    private void HandleEpisodePlotpointsLoaded()
    {
        var episode = currentEpisode!;
        episode.onPlotpointsLoaded -= HandleEpisodePlotpointsLoaded;
        ShowMainSeason();
        ShowNavBarSeason();
        UpdateCorrals();

        var comesFromFire = isSeasonEnding;
        LeaveSeasonEnd();
        BeginStory(episode, comesFromFire);
    }

    /// <summary>There is no season left, so only the bars and the content's own screens remain.</summary>
    private void ShowSeasonsOver()
    {
        services.presentationManager.LoadContent(this, content);
        services.currencyManager.CurrencyProvider.ForceCurrenciesUpdate();
        LeaveSeasonEnd();
    }

    // Each of these is written in its feature's part of this class, and ties what it makes to contentLifetime or seasonLifetime.
    partial void LoadNavBar();

    partial void LoadCardsContent();

    partial void LoadStoreContent();

    partial void LoadSettingsContent();

    partial void LoadEventContent();

    partial void LoadStoryContent();

    partial void LoadStorySeason(Episode episode);

    partial void LoadCorral(Episode episode);

    partial void LoadCardsSeason(Episode episode);

    partial void LoadStoreSeason(Episode episode);

    partial void ShowNavBarSeason();

    partial void ShowCardsSeason();

    partial void ShowStoreSeason();

    partial void ShowEventSeason();

    partial void BeginStory(Episode episode, bool comesFromFire);

    partial void FinishWaitingStory();

    partial void UpdateNavBar(ScreenId screenId);

    partial void UpdateCurrencyBar(ScreenId screenId);
}
