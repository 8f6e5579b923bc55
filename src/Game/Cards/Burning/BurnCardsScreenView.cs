using Tessaro.Engine;
using Tessaro.Services.Localization;

namespace Vantor;

/// <summary>The stove: the player picks spare copies and sees the crystals that they would bring.</summary>
public sealed class BurnCardsScreenView : ViewTemplate, IScreenView
{
    private static readonly LocalizableString ChooseFirst = new("Burn.choose");
    private static readonly LocalizableString NothingToBurn = new("Burn.none");

    [Authored]
    private CustomScroller scroller = null!;

    [Authored]
    private Label crystalPowerLevelLabel = null!;

    [Authored]
    private Label crystalsOwnedLabel = null!;

    [Authored]
    private Label cardsChosenLabel = null!;

    [Authored]
    private Label crystalsToEarnLabel = null!;

    [Authored]
    private SceneObject noCardsLabel = null!;

    [Authored]
    private TzoButton infoButton = null!;

    [Authored]
    private TzoButton crystalHintButton = null!;

    [Authored]
    private TzoButton cancelButton = null!;

    [Authored]
    private TzoButton sellButton = null!;

    private ScreenServices services = null!;
    private CurrencyConnector crystals = null!;
    private ScreenId lastScreenId = ScreenId.GangCards;

    /// <summary>Made at the first visit, so that the game's start doesn't have to make these tiles as well.</summary>
    private BurnCardsContainerView? container;

    public event Action<ScreenId>? onScreenClosed;

    /// <summary>The player wants to see this card, which raises the crystal power.</summary>
    public event Action<string>? OnUpgradeCrystalPower;

    [Authored]
    public LayerableComponentSet bgLayerableElements { get; private set; } = new();

    public bool isHidden => !Object.IsActive;

    private BurnCardsContainerView Container => container ??= AddContainer();

    private CrystalValue Value =>
        CrystalValue.Of(Container.selection, services.screenController.content, services.economy, services.dataManager);

    public void Init(ScreenServices services)
    {
        this.services = services;
        crystals = services.currencyManager.GetCurrencyConnector(CurrencyIds.Crystals);
        lifetime.Follow(crystals, nameof(crystals.onViewCurrencyChanged), UpdateCrystalsOwned);
        infoButton.onClick += HandleInfoPress;
        services.ExplainCrystalsOn(crystalHintButton);
        cancelButton.onClick += HandleBackButtonPress;
        sellButton.onClick += HandleSellPress;
        sellButton.onDisabledClick += () =>
            services.Refuse(sellButton.Object, noCardsLabel.IsActive ? NothingToBurn : ChooseFirst);
    }

    public void Show()
    {
        Object.IsActiveSelf = true;
        Container.UpdateContentLayout();
        scroller.SnapToTarget(CustomScroller.SnapTarget.Top);
        UpdateCrystalsOwned();
        UpdateSelectedAmounts();
    }

    public void Hide()
    {
        scroller.UnlockAndStopScrolling();
        container?.DeselectAllCards();
        Object.IsActiveSelf = false;
    }

    public void SetLastScreenId(ScreenId screenId) => lastScreenId = screenId;

    public void HandleBackButtonPress()
    {
        services.audioController.PlaySFXSound(VantorAudioDataBase.BACK);
        onScreenClosed?.Invoke(lastScreenId);
    }

    public void AutoScrollTo(Transform target, AutoScrollParameters parameters, Action? onComplete) =>
        scroller.AutoScrollTo(target, parameters, onComplete);

    public void AutoScrollToCard(string cardId, AutoScrollParameters parameters, Action? onComplete)
    {
        if (Container.FindCard(cardId) is { Object.IsActive: true } card)
            AutoScrollTo(card, parameters, onComplete);
        else
            onComplete?.Invoke();
    }

    public void SelectCard(string cardId) => Container.SelectCard(cardId);

    private BurnCardsContainerView AddContainer()
    {
        var list = lifetime.AddView<BurnCardsContainerView>(services, scroller.Transform);
        list.Init(services);
        list.onCardAmountChanged += UpdateSelectedAmounts;
        scroller.Init(list.layoutGroup, services.globalUpdateManager);
        return list;
    }

    private void UpdateCrystalsOwned() => crystalsOwnedLabel.ShowCrystals(crystals.Amount);

    private void UpdateSelectedAmounts()
    {
        var (value, copies) = (Value, Container.selection.Sum(card => card.amount));
        crystalPowerLevelLabel.Text = $"{value.PowerLevel}";
        cardsChosenLabel.Text = $"{copies}";
        crystalsToEarnLabel.ShowCrystals(value.Total);
        sellButton.SetEnabled(copies > 0);
        noCardsLabel.IsActiveSelf = !Container.Object.GetBelow<BurnCardWrapperView>().Any();
    }

    private void HandleSellPress()
    {
        var dialog = services.OpenWindow<BurnCardsDetailDialog>(made => made.Init(Container.selection, Value, services));
        dialog.onBurnCardsRewardsClaimed += () =>
        {
            Container.DeselectAllCards();
            UpdateSelectedAmounts();
        };
    }

    private void HandleInfoPress()
    {
        var dialog = services.OpenWindow<BurnCardsInfoDialog>(made => made.Init(showUpgradeButton: true, services));
        dialog.onUpgradePressed += cardId => OnUpgradeCrystalPower?.Invoke(cardId);
    }
}

[Authored]
public sealed class BurnCardsScreenViewData : ViewDataTemplate;

[Authored]
public sealed class BurnCardsContainerViewData : ViewDataTemplate;
