using Tessaro.Engine;

namespace Vantor;

/// <summary>What the details of a gang card and of a scheme card have in common: a panel in the card's rarity, and a name.</summary>
public abstract class CardDialog : ClosableDialog, IFtueHintDisplay
{
    [Authored]
    private Sprite panelBG = null!;

    [Authored]
    private Label nameLabel = null!;

    /// <summary>On the card's picture.</summary>
    [Authored]
    private TzoButton storyButton = null!;

    [Authored]
    private TzoButton backButton = null!;

    /// <summary>The player wants this product of the store.</summary>
    public event Action<string>? onGotoStore;

    public event Action? onCleanup;

    [Authored]
    public Transform hintPanelParentRect { get; private set; } = null!;

    [Authored]
    public LayerableComponentSet layerableCloseButton { get; private set; } = new();

    protected VantorCurrency card { get; private set; } = null!;

    protected override bool ClosesOnUnderlayPress => backButton.isEnabled;

    public void HandleClosePress(bool playSound)
    {
        if (playSound)
            HandleClosePress();
        else
            Close();
    }

    public override void HandleBackButtonPressed()
    {
        if (backButton.isEnabled)
            base.HandleBackButtonPressed();
    }

    public void DisableCloseButton() => backButton.Disable();

    public void EnableCloseButton() => backButton.Enable();

    public override void Cleanup() => onCleanup?.Invoke();

    protected void InitCard(VantorCurrency card, ScreenServices services)
    {
        (this.card, this.services) = (card, services);
        panelBG.Picture = services.viewDataManager.OfRarity(card).panelBGSprite;
        var look = services.viewDataManager.OfCard(card.upgradeableId);
        nameLabel.Text = look.localizedName;
        services.ExplainOn(storyButton, storyButton.Object, () => look.localizedStory);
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
