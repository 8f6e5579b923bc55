using Tessaro.Engine;

namespace Vantor;

/// <summary>What the details of a gang card and of a scheme card have in common: a panel in the card's rarity, and a name.</summary>
public abstract class CardDialog : PopupView, IFtueHintDisplay
{
    [Authored]
    private Sprite panelBG = null!;

    [Authored]
    private Label nameLabel = null!;

    [Authored]
    private TzoButton backButton = null!;

    public event Action? onClosePress;

    /// <summary>The player wants this product of the store.</summary>
    public event Action<string>? onGotoStore;

    public event Action? onCleanup;

    [Authored]
    public Transform hintPanelParentRect { get; private set; } = null!;

    [Authored]
    public LayerableComponentSet layerableCloseButton { get; private set; } = new();

    protected ScreenServices services { get; private set; } = null!;

    protected VantorCurrency card { get; private set; } = null!;

    protected SharedViewData shared => services.viewDataManager.Get<SharedViewData>();

    protected virtual bool IsBusy => isTransitioning;

    public void HandleClosePress() => HandleClosePress(playSound: true);

    public void HandleClosePress(bool playSound)
    {
        if (playSound)
            services.audioController.PlaySFXSound(VantorAudioDataBase.BACK);
        onClosePress?.Invoke();
    }

    public override void HandleUnderlayPress()
    {
        if (backButton.isEnabled)
            HandleClosePress();
    }

    public override void HandleBackButtonPressed()
    {
        if (!IsBusy && backButton.isEnabled)
            HandleClosePress();
    }

    public void DisableCloseButton() => backButton.Disable();

    public void EnableCloseButton() => backButton.Enable();

    public override void Cleanup() => onCleanup?.Invoke();

    protected void InitCard(VantorCurrency card, ScreenServices services)
    {
        (this.card, this.services) = (card, services);
        panelBG.Picture = services.GetRarityViewData(card).panelBGSprite;
        nameLabel.Text = services.GetCardViewData(card.upgradeableId).localizedName;
        backButton.onClick += HandleClosePress;
        this.AdoptNestedViews(_layerableElements, _layerableText);
        if (card.isUnlocked && VantorPlayerPrefs.GetCardViewedState(card) is CardViewedState.NotViewed)
            VantorPlayerPrefs.SetCardViewedState(card, CardViewedState.Viewed);
    }

    protected void LeaveForStore(string productId)
    {
        onGotoStore?.Invoke(productId);
        HandleClosePress(playSound: false);
    }
}
