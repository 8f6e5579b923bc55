using System.Numerics;
using Tessaro.Engine;
using Tessaro.Services.Localization;

namespace Vantor;

/// <summary>Above the cards: the title, the way to the stove, and the filters. It has fewer bars in the first seasons.</summary>
public sealed class CardHeaderView : ViewTemplate
{
    [Authored]
    private Transform titleBar = null!;

    [Authored]
    private Transform collectionBar = null!;

    [Authored]
    private Transform eventBar = null!;

    [Authored]
    private Label subtitleLabel = null!;

    [Authored]
    private Transform filterBar = null!;

    [Authored]
    private Label titleLabel = null!;

    [Authored]
    private Label cardsFoundLabel = null!;

    [Authored]
    private Transform modes = null!;

    [Authored]
    private CardsHeaderDisplayButton[] modeButtons = [];

    [Authored]
    private TzoButton characterFilterButton = null!;

    [Authored]
    private Label characterFilterLabel = null!;

    [Authored]
    private SceneObject sellCardsSection = null!;

    [Authored]
    private TzoButton sellCardsButton = null!;

    [Authored]
    private Label crystalAmountLabel = null!;

    [Authored]
    private TzoButton crystalHintButton = null!;

    [Authored]
    private CloseCardsScreenButton? closeButton;

    [Authored]
    private Sprite panelTop = null!;

    [Authored]
    private Sprite panelTopLight = null!;

    [Authored]
    private Sprite panelBottom = null!;

    [Authored]
    private Sprite crystalBacking = null!;

    [Authored]
    private Sprite[] shadowPanels = [];

    [Authored, Layer]
    private int hudElementsLayer;

    [Authored, Layer]
    private int hudTextLayer;

    private ScreenServices services = null!;
    private CardHeaderViewData viewData = null!;
    private CurrencyConnector crystals = null!;
    private GangCardsFilterView? filterView;

    public event Action? onCloseScreen;

    public event Action<CardsEpisodeDisplayMode>? onEpisodeModeSelect;

    public event Action<CardFilterType>? onFilterButtonPress;

    public event Action? onSellCardsToggled;

    public CardsEpisodeDisplayMode displayMode { get; private set; }

    /// <summary>From the top of the screen to the lower edge of the last bar.</summary>
    public float depth { get; private set; }

    private bool IsGangScreen => viewData.screenId is ScreenId.GangCards;

    public void Init(CardHeaderViewData viewData, ScreenServices services)
    {
        (this.viewData, this.services) = (viewData, services);
        titleLabel.Text = viewData.titleLocId;
        lifetime.Layer(services.layerManager, this, hudElementsLayer, hudTextLayer);
        UpdateTint();
        InitButtons();
        if (IsGangScreen)
            AddFilterView();

        if (viewData is EventCardHeaderViewData ofEvent)
            subtitleLabel.Text = ofEvent.localizedSubtitleName;
        crystals = services.currencyManager.GetCurrencyConnector(CurrencyIds.Crystals);
        lifetime.Follow(crystals, nameof(crystals.onViewCurrencyChanged), UpdateCrystalAmounts);
        UpdateCrystalAmounts();
        InitDisplayMode(CardsEpisodeDisplayMode.CurrentEpisode);
    }

    /// <summary>Sets the switch without a sound, and without telling the screen.</summary>
    public void InitDisplayMode(CardsEpisodeDisplayMode mode) => SwitchDisplayModeButtonState(mode);

    public void UpdateHeaderBars(bool isInFTUE)
    {
        var isEvent = services.screenController.content.vantorContentData.isEvent;
        depth = -titleBar.Offset.Y;
        Stack(titleBar, isShown: true);
        Stack(eventBar, isEvent);
        Stack(collectionBar, IsGangScreen && !isInFTUE && !isEvent);
        Stack(filterBar, !isInFTUE && (IsGangScreen || !isEvent));

        modes.Object.IsActiveSelf = !isEvent;
        characterFilterButton.Object.IsActiveSelf = IsGangScreen;
        if (!IsGangScreen)
            modes.Offset = Vector2.Zero;
        if (isEvent)
            characterFilterButton.Transform.Offset = Vector2.Zero;
        filterView?.HangAt(characterFilterButton.Transform.Offset.X);
        UpdateSellCardsState();
    }

    public void UpdateSellCardsState() => sellCardsSection.IsActiveSelf = services.IsFeatureEnabled(FeatureName.SellCards);

    public void UpdateCrystalAmounts() => crystalAmountLabel.ShowCrystals(crystals.Amount);

    /// <summary>An event brings its own colours.</summary>
    public void UpdateTint()
    {
        if (services.viewDataManager.TryGet<SharedTintViewData>() is not { } tints)
            return;

        (panelTop.Colour, panelTopLight.Colour) = (tints.tintDominant, tints.tintHudHightlight);
        (panelBottom.Colour, crystalBacking.Colour) = (tints.tintHudBar, tints.tintHudCurrencyBackground);
        Array.ForEach(shadowPanels, panel => panel.Colour = tints.tintShadow);
    }

    public void HandleUpdateCardsFound(int unlocked, int total) =>
        cardsFoundLabel.Text = $"{viewData.cardsFoundLabelLocId}{unlocked}/{total}";

    public void ChangeFilter(CardFilterType filter)
    {
        if (filterView is null)
            return;

        characterFilterLabel.Text = filterView.GetLocalizedName(filter);
        filterView.ChangeFilterButtonCheckmark(filter);
        onFilterButtonPress?.Invoke(filter);
    }

    public void HandleFilterButtonPress(CardFilterType filter)
    {
        services.audioController.PlaySFXSound(VantorAudioDataBase.CHAR_CARD_TOGGLE);
        ChangeFilter(filter);
    }

    public void HandleDisplayModeButtonPress(CardsEpisodeDisplayMode mode)
    {
        services.audioController.PlaySFXSound(VantorAudioDataBase.CHAR_CARD_TOGGLE);
        SwitchDisplayModeButtonState(mode);
        onEpisodeModeSelect?.Invoke(mode);
    }

    public void SwitchDisplayModeButtonState(CardsEpisodeDisplayMode mode)
    {
        displayMode = mode;
        foreach (var button in modeButtons)
        {
            if (button.episodeDisplayMode == mode)
                button.Select();
            else
                button.Deselect();
        }
    }

    public void HandleCloseScreen()
    {
        services.audioController.PlaySFXSound(VantorAudioDataBase.WINDOW_CLOSE);
        onCloseScreen?.Invoke();
    }

    public void HandleShowFilterView()
    {
        services.audioController.PlaySFXSound(VantorAudioDataBase.WINDOW_OPEN);
        filterView?.Show();
    }

    /// <returns>Whether it was open.</returns>
    public bool CloseFilter()
    {
        if (filterView is not { isHidden: false } open)
            return false;

        services.audioController.PlaySFXSound(VantorAudioDataBase.WINDOW_CLOSE);
        open.Hide();
        return true;
    }

    protected override void OnDisabled()
    {
        if (filterView is { IsAlive: true })
            filterView.Hide();
    }

    private void InitButtons()
    {
        foreach (var button in modeButtons)
        {
            button.Init();
            button.onPress += HandleDisplayModeButtonPress;
        }

        closeButton?.Init();
        closeButton?.onPress += HandleCloseScreen;
        characterFilterButton.onClick += HandleShowFilterView;
        sellCardsButton.onClick += HandleSellCardsPress;
        services.ExplainCrystalsOn(crystalHintButton);
    }

    private void HandleSellCardsPress()
    {
        services.audioController.PlaySFXSound(VantorAudioDataBase.WINDOW_OPEN);
        onSellCardsToggled?.Invoke();
    }

    private void AddFilterView()
    {
        filterView = lifetime.AddView<GangCardsFilterView>(services, Transform);
        filterView.Init();
        filterView.onFilterButtonPress += HandleFilterButtonPress;
        filterView.onDismiss += () => services.audioController.PlaySFXSound(VantorAudioDataBase.WINDOW_CLOSE);
        filterView.Hide();
        lifetime.Layer(
            services.layerManager,
            new LayerableGroup([filterView.layerableElements, filterView.layerableText]),
            hudTextLayer
        );
    }

    private void Stack(Transform bar, bool isShown)
    {
        bar.Object.IsActiveSelf = isShown;
        bar.Offset = bar.Offset with { Y = -depth };
        depth += isShown ? bar.Size.Y : 0;
    }
}

[Authored, ListedViewData]
public class CardHeaderViewData : ViewDataTemplate
{
    [Authored]
    public ScreenId screenId { get; private set; }

    [Authored]
    public LocalizableString titleLocId { get; private set; } = null!;

    [Authored]
    public LocalizableString cardsFoundLabelLocId { get; private set; } = null!;
}

/// <summary>One half of the switch between this season and all seasons.</summary>
public sealed class CardsHeaderDisplayButton : Component
{
    [Authored]
    private TzoButton button = null!;

    public event Action<CardsEpisodeDisplayMode>? onPress;

    [Authored]
    public CardsEpisodeDisplayMode episodeDisplayMode { get; private set; }

    public void Select() => button.SetOn(true);

    public void Deselect() => button.SetOn(false);

    public void Init() => button.onClick += () => onPress?.Invoke(episodeDisplayMode);
}

/// <summary>For a header that has its own way back to the alley, beside the navigation bar.</summary>
public sealed class CloseCardsScreenButton : Component
{
    [Authored]
    private TzoButton button = null!;

    public event Action? onPress;

    public void Init() => button.onClick += () => onPress?.Invoke();
}
