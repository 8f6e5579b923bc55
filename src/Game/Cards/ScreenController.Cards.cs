namespace Vantor;

/// <summary>The two collections and the ways that lead to a card in them, the card store, and the wait for a crate.</summary>
public sealed partial class ScreenController
{
    private static readonly AutoScrollParameters ToCard = AutoScrollParameters.Locking(AutoScrollAlignment.TargetVisible);

    private Lifetime? waitForCrate;

    private IEnumerable<CardScreenView> CardScreens => screens.Values.OfType<CardScreenView>();

    /// <param name="switchToCardScreen">If false, nothing scrolls unless the card's screen is the current one.</param>
    /// <param name="switchedScreenAhead">The caller has already asked for the card's screen.</param>
    public void ScrollToCard(
        string cardId,
        bool switchToCardScreen,
        bool switchedScreenAhead,
        AutoScrollParameters parameters,
        Action? onComplete = null
    )
    {
        var target = ScreenOfCard(cardId);
        if (switchToCardScreen || (target == currentScreen && !switchedScreenAhead))
            ShowScreenThen(target, () => AutoScrollToTarget(target, new(cardId, parameters, onComplete)));
        else
            onComplete?.Invoke();
    }

    /// <summary>Leads to the card on the screen where it can be upgraded.</summary>
    public void HandleUpgradeCardByType(string cardId)
    {
        ScrollToCard(cardId, switchToCardScreen: true, switchedScreenAhead: false, ToCard);
        SetHudVisibility(true);
    }

    public void HandleUpgradeDumpsterPowerPress() => HandleUpgradeDumpsterPowerPress(ignoreScrollDuration: false);

    /// <summary>Leads to a card that feeds the fire.</summary>
    public void HandleUpgradeDumpsterPowerPress(bool ignoreScrollDuration)
    {
        ShowScreenThen(ScreenId.GangCards, () =>
            GetCardScreen(ScreenId.GangCards).AutoScrollToAHelmoCard(ToCard, null, ignoreScrollDuration)
        );
        SetHudVisibility(true);
    }

    public CardScreenView GetCardScreen(ScreenId screenId) => (CardScreenView)screens[screenId];

    private ScreenId ScreenOfCard(string cardId) => services.currencyManager.GetVantorCurrency(cardId).currencyType.ToScreenId();

    private void LoadCardScreens()
    {
        AddCardScreen(ScreenId.SchemeCards);
        AddCardScreen(ScreenId.GangCards);
    }

    private void AddCardScreen(ScreenId screenId)
    {
        var data = services.viewDataManager.Get<CardScreenViewData>(data => data.screenId == screenId)!;
        var screen = AddScreen<CardScreenView>(screenId, data, contentLifetime, view => view.Init(data, services));
        screen.onCloseScreen += () => ShowScreen(ScreenId.Scheme);
        screen.onSellCardsPress += HandleSellCardsPress;
        screen.onEpisodeDisplayModeSelect += HandleEpisodeDisplayModeSelect;
        HandleBackKeyOn(screenId, Leave, contentLifetime);

        void Leave()
        {
            if (!screen.CloseFilter())
                ShowScreen(ScreenId.Scheme);
        }
    }

    private void ShowCardsSeason(ScreenId screenId) => GetCardScreen(screenId).LoadContent(content, seasonLifetime);

    private void HandleEpisodeDisplayModeSelect(CardsEpisodeDisplayMode mode, ScreenId screenId)
    {
        foreach (var other in CardScreens.Where(screen => screen != screens[screenId]))
            other.SwitchEpisodeDisplayMode(mode);
    }

    private void LoadCardsContent()
    {
        LoadBurnCardsScreen();
        LoadCrateOpening();
        var rewards = services.rewardManager;
        contentLifetime.Follow(rewards, nameof(rewards.onDisplayGachaLoader), HandleGachaLoaderDisplay);
        contentLifetime.Follow(rewards, nameof(rewards.onRemoveGachaLoader), HandleGachaLoaderRemove);
    }

    private void LoadCardsSeason()
    {
        seasonLifetime.OnEnd(services.purchaseCardsManager.Cleanup);
        services.purchaseCardsManager.HandleSeasonLoaded(content);
    }

    private void HandleGachaLoaderDisplay()
    {
        if (waitForCrate is { HasEnded: false })
            return;

        waitForCrate = contentLifetime.Nested();
        waitForCrate.ShowLoadingDialog(services, DialogAddParameters.FreeFloating);
    }

    private void HandleGachaLoaderRemove() => waitForCrate?.End();
}
