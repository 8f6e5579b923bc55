using System.Collections;
using Tessaro.Engine;

namespace Vantor;

/// <summary>Builds what is shown of a content and of its seasons, and takes it down again.</summary>
public sealed partial class ScreenController
{
    /// <summary>Ends when the player changes between the alley and an event.</summary>
    private Lifetime contentLifetime = new();

    private VantorContent? _content;
    private bool isContentShown;

    /// <summary>Ends when the season is unloaded.</summary>
    public Lifetime seasonLifetime { get; private set; } = new();

    public VantorContent content => _content ?? throw new InvalidOperationException("The screens have no content now.");

    /// <summary>Null between two seasons and after the last.</summary>
    public Episode? currentEpisode { get; private set; }

    private Action[] ContentPieces =>
        [
            () => rewardAnimationManager.Connect(services, services.gachaOpenAnimationManager),
            LoadCurrencyBar,
            () =>
            {
                LoadNavBar();
                LoadTimerCrate();
            },
            LoadCardScreens,
            () =>
            {
                LoadCardsContent();
                FollowPageVisits();
            },
            () => { }, // the frame that first draws the pieces above has enough to do
            () => ReadViews(services.viewDataManager.GetAll<ProductViewData>(_ => true)),
            () => ReadViews([services.viewDataManager.Get<OffersProductDetailsDialogData>()]),
            () =>
                ReadViews([
                    services.viewDataManager.Get<SchemeContainerViewData>(),
                    services.viewDataManager.Get<SchemeAvailableViewData>(),
                    services.viewDataManager.Get<SchemeActiveViewData>(),
                    .. services.viewDataManager.GetAll<GoalViewData>(_ => true),
                ]),
        ];

    private Action[] SeasonPieces =>
        content.currentEpisode is { } episode
            ?
            [
                () => BeginSeason(episode),
                () =>
                {
                    LoadSchemeScreen();
                    services.currencyManager.CurrencyProvider.ForceCurrenciesUpdate();
                },
                LoadStoreSeason,
                () => ShowCardsSeason(ScreenId.GangCards),
                () => ShowCardsSeason(ScreenId.SchemeCards),
                () => schemeScreen!.AddSchemes(episode),
                LoadOffersSeason,
                () => StartSeason(episode),
            ]
            : [ShowSeasonsOver];

    /// <summary>Builds one piece in each frame, so that the title in front of it keeps moving.</summary>
    public void LoadContent(VantorContent content, Action? onLoaded = null)
    {
        _content = content;
        contentLifetime.OnEnd(() => (_content, isContentShown) = (null, false));
        contentLifetime.OnEnd(() => content.onEpisodeLoadSuccess -= LoadSeason);
        contentLifetime.Follow(content, nameof(content.onAscensionStart), HandleAscensionStart);
        contentLifetime.Run(Build());

        IEnumerator Build()
        {
            foreach (var piece in ContentPieces.Concat(SeasonPieces))
            {
                yield return null;
                piece();
            }

            ShowScreen(ScreenId.Scheme);
            isContentShown = true;
            onLoaded?.Invoke();
        }
    }

    public void LoadSeason()
    {
        content.onEpisodeLoadSuccess -= LoadSeason;
        foreach (var piece in SeasonPieces)
            piece();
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

    /// <summary>A view's file is read when it is first needed. Reading it ahead shortens the frame that makes the view.</summary>
    private static void ReadViews(IEnumerable<IViewData> views)
    {
        foreach (var view in views)
            _ = view.GetAssetReference().asset;
    }

    private void BeginSeason(Episode episode)
    {
        currentEpisode = episode;
        seasonLifetime.OnEnd(() => currentEpisode = null);
        LoadStorySeason(episode);
        SchemeStackView.PaintWall(services); // before the corral, which darkens the colour that it finds
        LoadCorral(episode);
        LoadCardsSeason();
    }

    /// <summary>All in one frame, because from here on things are presented to the player.</summary>
    private void StartSeason(Episode episode)
    {
        Stage.Get<PictureDecoder>().SpareThisFrame();
        services.presentationManager.LoadContent(this, content);
        seasonLifetime.Follow(episode, nameof(episode.onPlotpointsLoaded), HandleEpisodePlotpointsLoaded);
        episode.LoadPlotpoints();
        if (content.vantorContentData.isEvent)
        {
            foreach (var changes in Stage.Get<Screen>().Canvas.GetBelow<EventTransform>(includeInactive: true).ToArray())
                changes.ApplyAllTransforms();
        }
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
}
