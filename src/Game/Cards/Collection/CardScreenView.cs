using Tessaro.Engine;

namespace Vantor;

/// <summary>One of the two collections: the schemes' cards, or the gang's.</summary>
public sealed class CardScreenView : LivingComponent, IScreenView
{
    [Authored]
    private CustomScroller scroller = null!;

    [Authored]
    private Label noCardsLabel = null!;

    private CardScreenViewData viewData = null!;
    private CardHeaderView header = null!;
    private bool hasFilters;

    public event Action? onCloseScreen;

    public event Action? onSellCardsPress;

    public event Action<CardsEpisodeDisplayMode, ScreenId>? onEpisodeDisplayModeSelect;

    public SceneObject gameObject => Object;

    public bool isHidden => !Object.IsActive;

    public CardContainerView container { get; private set; } = null!;

    public void Init(CardScreenViewData viewData, ScreenServices services)
    {
        this.viewData = viewData;
        var headerData = services.viewDataManager.Get<CardHeaderViewData>(data => data.screenId == viewData.screenId)!;
        header = lifetime.AddView<CardHeaderView>(services.viewManager, headerData, Transform);
        header.Init(headerData, services);

        var containerData = services.viewDataManager.Get<CardContainerViewData>();
        container = lifetime.AddView<CardContainerView>(services.viewManager, containerData, scroller.Transform);
        container.Init(viewData.screenId, containerData, services);
        scroller.Init(container.layoutGroup, services.globalUpdateManager);

        header.onCloseScreen += () => onCloseScreen?.Invoke();
        header.onSellCardsToggled += () => onSellCardsPress?.Invoke();
        header.onEpisodeModeSelect += HandleEpisodeDisplayModeSelect;
        header.onFilterButtonPress += container.HandleFilterButtonPress;
        container.onRefreshCardContainer += HandleRefresh;
    }

    /// <param name="season">The tiles are removed when it ends.</param>
    public void LoadContent(VantorContent content, Lifetime season)
    {
        var isInFTUE = IsInFTUE(content);
        hasFilters = !isInFTUE && !content.vantorContentData.isEvent;
        header.UpdateHeaderBars(isInFTUE);
        scroller.Transform.OffsetMax = scroller.Transform.OffsetMax with { Y = -header.depth };
        container.LoadContent(content, isInFTUE, season);
        Stage.Get<PictureDecoder>().DecodeAhead(Object);
        header.ChangeFilter(CardFilterType.AllCharacters);
        SwitchEpisodeDisplayMode(CardsEpisodeDisplayMode.CurrentEpisode);
        scroller.UnlockAndStopScrolling();
        scroller.SnapToTarget(CustomScroller.SnapTarget.Top);
    }

    public void Show()
    {
        Object.IsActiveSelf = true;
        SwitchEpisodeDisplayMode(header.displayMode);
        scroller.SetFlex(true);
        header.UpdateSellCardsState();
    }

    public void Hide()
    {
        scroller.UnlockAndStopScrolling();
        Object.IsActiveSelf = false;
    }

    public void SwitchEpisodeDisplayMode(CardsEpisodeDisplayMode mode)
    {
        header.SwitchDisplayModeButtonState(mode);
        container.SetEpisodeFilter(mode);
        container.RefreshCards();
    }

    /// <inheritdoc cref="CardHeaderView.CloseFilter"/>
    public bool CloseFilter() => header.CloseFilter();

    public void AutoScrollTo(
        Transform target,
        AutoScrollParameters parameters,
        Action? onComplete,
        bool ignoreScrollDuration = false
    ) => scroller.AutoScrollTo(target, parameters, onComplete, ignoreScrollDuration);

    /// <summary>Shows all seasons instead of <paramref name="displayMode"/> where that would hide the card.</summary>
    public void AutoScrollToCard(
        string cardId,
        AutoScrollParameters parameters,
        CardsEpisodeDisplayMode displayMode,
        Action? onComplete,
        bool ignoreScrollDuration = false
    )
    {
        var tile = container.FindCard(cardId);
        header.ChangeFilter(
            hasFilters && tile.Object.Get<CardView>()?.currency is { } card
                ? card.character.ToFilter()
                : CardFilterType.AllCharacters
        );
        if (hasFilters)
        {
            SwitchEpisodeDisplayMode(displayMode);
            if (!container.IsInGrid(cardId))
                SwitchEpisodeDisplayMode(CardsEpisodeDisplayMode.AllEpisodes);
        }

        if (container.IsInGrid(cardId))
            AutoScrollTo(tile, parameters, onComplete, ignoreScrollDuration);
        else
            onComplete?.Invoke();
    }

    public void AutoScrollToAHelmoCard(AutoScrollParameters parameters, Action? onComplete, bool ignoreScrollDuration)
    {
        scroller.SetFlex(false);
        AutoScrollToCard(
            viewData.defaultDumpsterPowerCardId,
            parameters,
            CardsEpisodeDisplayMode.AllEpisodes,
            onComplete,
            ignoreScrollDuration
        );
    }

    private static bool IsInFTUE(VantorContent content)
    {
        var index = content.vantorContentData.GetFirstSeasonIndex(VantorContent.FTUE_EPISODE_ID, 0, 0);
        return !content.vantorContentData.isEvent && index >= 0 && content.contentSavedData.playthroughAmounts[index] < 1;
    }

    private void HandleEpisodeDisplayModeSelect(CardsEpisodeDisplayMode mode)
    {
        onEpisodeDisplayModeSelect?.Invoke(mode, viewData.screenId);
        SwitchEpisodeDisplayMode(mode);
    }

    private void HandleRefresh(int unlocked, int total)
    {
        header.HandleUpdateCardsFound(unlocked, total);
        noCardsLabel.Object.IsActiveSelf = total == 0;
        scroller.UpdateVisibility(); // or the grid would be empty for a frame
    }
}

[Authored, ListedViewData]
public sealed class CardScreenViewData : ViewDataTemplate
{
    [Authored]
    public ScreenId screenId { get; private set; }

    /// <summary>The card to which the game leads a player who wants a bigger fire.</summary>
    [Authored]
    public string defaultDumpsterPowerCardId { get; private set; } = "";
}
