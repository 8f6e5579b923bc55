namespace Vantor;

/// <summary>The ways to the stove and back.</summary>
public sealed partial class ScreenController
{
    private BurnCardsScreenView BurnCardsScreen => (BurnCardsScreenView)screens[ScreenId.BurnCards];

    /// <summary>Also chooses one copy of the card.</summary>
    /// <param name="switchToSellCardScreen">If false, nothing scrolls unless the stove is the current screen.</param>
    public void ScrollToBurnCard(
        string cardId,
        bool switchToSellCardScreen,
        AutoScrollParameters parameters,
        Action? onComplete = null
    )
    {
        if (currentScreen == ScreenId.BurnCards || switchToSellCardScreen)
            ShowBurnCardsThen(() => AutoScrollToTarget(ScreenId.BurnCards, new(cardId, parameters, onComplete)));
        else
            onComplete?.Invoke();
    }

    private void HandleSellCardsPress() => ShowBurnCardsThen(() => { });

    private void LoadBurnCardsScreen()
    {
        var data = services.viewDataManager.Get<BurnCardsScreenViewData>();
        var screen = AddScreen<BurnCardsScreenView>(ScreenId.BurnCards, data, contentLifetime, view => view.Init(services));
        contentLifetime.Layer(services.layerManager, screen.bgLayerableElements, screenBGLayer);
        contentLifetime.Layer(services.layerManager, screen, hudElementsLayer, hudTextLayer);
        screen.onScreenClosed += ShowScreen;
        screen.OnUpgradeCrystalPower += HandleBurnCardsScreenUpgradeCrytalPower;
        HandleBackKeyOn(ScreenId.BurnCards, screen.HandleBackButtonPress, contentLifetime);
    }

    private void ShowBurnCardsThen(Action onShown)
    {
        if (currentScreen != ScreenId.BurnCards)
            BurnCardsScreen.SetLastScreenId(currentScreen);
        ShowScreenThen(ScreenId.BurnCards, onShown);
    }

    private void HandleBurnCardsScreenUpgradeCrytalPower(string cardId) =>
        ShowScreenThen(ScreenId.GangCards, () =>
            GetCardScreen(ScreenId.GangCards).AutoScrollToCard(cardId, ToCard, CardsEpisodeDisplayMode.AllEpisodes, null)
        );
}
