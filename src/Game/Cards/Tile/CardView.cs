using Tessaro.Engine;

namespace Vantor;

public delegate void CardPressHandler(VantorCurrency currency, CardViewData cardViewData);

/// <param name="card">The locked tile that was clicked.</param>
/// <param name="cardViewData">Null for a placeholder.</param>
public delegate void CardTooltipHandler(CardView card, CardViewData? cardViewData);

/// <summary>
/// The card tile, 220 by 316. Make it of a <see cref="CardViewData"/> or <see cref="CurrencyViewData"/>, call exactly one
/// initialiser, then layer its <see cref="layerables"/> or <see cref="FlattenOntoLayerable"/> it.
/// </summary>
public sealed partial class CardView : HideableView, IPageable
{
    [Authored]
    private CardViewParameters cardViewParameters = null!;

    [Authored]
    private TzoButton cardButton = null!;

    [Authored]
    private SceneObject upgradeProgressMarker = null!;

    [Authored]
    private UpgradeProgressView upgradeProgress = null!;

    [Authored]
    private UpgradeAttractView upgradeAttract = null!;

    [Authored]
    private SceneObject newTagContainer = null!;

    [Authored]
    private SceneObject gachaContentAmountContainer = null!;

    [Authored]
    private Label gachaContentAmountLabel = null!;

    /// <summary>The sorting layer of each set, for tiles that lie together on a screen.</summary>
    [Authored]
    private string[] cardLayers = [];

    private ScreenServices services = null!;
    private CardViewData? cardViewData;

    public event CardPressHandler? onPress;

    /// <summary>A locked tile or a placeholder was clicked.</summary>
    public event CardTooltipHandler? onTooltip;

    /// <summary>Raised again when a locked tile turns into an owned one.</summary>
    public event Action? onInit;

    [Authored]
    public LayerableComponentSet layerableEntity { get; private set; } = new();

    [Authored]
    public LayerableComponentSet layerableEntityIcon { get; private set; } = new();

    [Authored]
    public LayerableComponentSet layerableOverlayElements { get; private set; } = new();

    [Authored]
    public LayerableComponentSet layerableOverlayText { get; private set; } = new();

    [Authored]
    public LayerableComponentSet layerableOverlayTextSprite { get; private set; } = new();

    [Authored]
    public LayerableComponentSet layerableOverlayElementsOverlay { get; private set; } = new();

    /// <summary>All eight sets, lowest first.</summary>
    public LayerableGroup layerables => new(Sets);

    /// <summary>The whole tile, for the tutorial to lift.</summary>
    public LayerableComponentSet ftueLayerables { get; } = new("Card");

    /// <summary>Null on a tile without a card behind it.</summary>
    public VantorCurrency? currency { get; private set; }

    public string cardId => cardViewData?.id ?? "";

    public bool isComingSoon { get; private set; }

    private bool IsUnlocked => currency is { isUnlocked: true };

    private LayerableComponentSet[] Sets =>
        [
            _layerableElements,
            layerableEntity,
            layerableEntityIcon,
            _layerableText,
            layerableOverlayElements,
            layerableOverlayText,
            layerableOverlayTextSprite,
            layerableOverlayElementsOverlay,
        ];

    /// <summary>A tile of the collection: owned or locked, and tappable.</summary>
    public void Init(VantorCurrency card, ScreenServices services)
    {
        Keep(card, services);
        cardButton.onClick += HandlePress;
        if (card.isUnlocked)
            ShowInCollection(card);
        else
            ShowUntilUnlocked(card);
    }

    /// <summary>An empty place in a group.</summary>
    public void InitAsComingSoon()
    {
        isComingSoon = true;
        cardButton.onClick += HandlePress;
        ShowFace(lockedComingSoonContainer);
    }

    public void InitAsPurchasableCard(VantorCurrency card, ScreenServices services)
    {
        Keep(card, services);
        cardButton.onClick += HandlePress;
        ShowOwnedFace(card);
        ShowProgress(card);
        lifetime.FollowCard(services.currencyManager, card, UpdatePurchasableCardView);
        UpdatePurchasableCardView();
        onInit?.Invoke();
    }

    public void InitAsCardReward(VantorCurrency card, ScreenServices services, bool includeUpgradeProgress = true)
    {
        Keep(card, services);
        ShowOwnedFace(card);
        DisableRayCastReceive();
        if (includeUpgradeProgress)
            ShowProgress(card);
        onInit?.Invoke();
    }

    public void InitForCardUnlock(VantorCurrency card, ScreenServices services)
    {
        InitAsCardReward(card, services);
        newTagContainer.IsActiveSelf = true;
    }

    /// <summary>A face without a card behind it, and so without tags.</summary>
    public void InitAsSimpleCardReward(
        CardViewData cardViewData,
        CardViewData? associatedSchemeViewData,
        string rarityId,
        ScreenServices services
    )
    {
        (this.cardViewData, this.services) = (cardViewData, services);
        ShowOwnedFace(cardViewData, associatedSchemeViewData, services.viewDataManager.OfRarity(rarityId));
        DisableRayCastReceive();
        onInit?.Invoke();
    }

    /// <summary>Cash, beer, eggs or crystals as a card. The owner shows the amount.</summary>
    public void InitAsCurrencyReward(CurrencyViewData currencyViewData)
    {
        ShowCurrencyFace(currencyViewData);
        DisableRayCastReceive();
    }

    public void InitForFtueNewCurrrency(CurrencyViewData currencyViewData, double amount)
    {
        InitAsCurrencyReward(currencyViewData);
        newTagContainer.IsActiveSelf = true;
        currencyRewardAmountLabel.Text = $"x{amount}";
        onInit?.Invoke();
    }

    /// <summary>A card that a crate may hold, with the most copies that it can bring.</summary>
    public void InitAsHighlightedGachaContent(double maxAmount, string currencyId, ScreenServices services)
    {
        var card = services.currencyManager.GetVantorCurrency(currencyId);
        Keep(card, services);
        ShowOwnedFace(card);
        ShowNameOnly();
        DisableRayCastReceive();
        gachaContentAmountContainer.IsActiveSelf = true;
        gachaContentAmountLabel.Text = $"{services.shared.localizedUpTo} {maxAmount}";
    }

    /// <summary>Stacks the tile above all that the set holds, and makes it a part of the set.</summary>
    public void FlattenOntoLayerable(LayerableComponentSet set)
    {
        foreach (var own in Sets)
            set.Stack(own);
    }

    /// <summary>For a tile on a screen. It leaves the layers when it is removed.</summary>
    public void PutOnCardLayers(ILayerManager layerManager)
    {
        foreach (var (set, layer) in Sets.Zip(cardLayers))
            lifetime.Layer(layerManager, set, LayerNames.Find(layer));
    }

    public void DisableRayCastReceive() => cardButton.TakesTaps = false;

    public void UpdateNewTag() =>
        newTagContainer.IsActiveSelf = IsUnlocked && VantorPlayerPrefs.GetCardViewedState(currency!) is CardViewedState.NotViewed;

    public void UpdateUpgradeAttract()
    {
        if (upgradeProgressMarker.IsActiveSelf)
            upgradeProgress.ShowLevelOr(upgradeAttract);
    }

    public void UpdatePurchasableCardView()
    {
        UpdateUpgradeAttract();
        upgradeAttract.ShowAnimation(false);
    }

    /// <summary>Bar and arrow are always part of the tile, so a card that unlocks keeps its place in its owner's layers.</summary>
    protected override void OnCreated()
    {
        layerableOverlayElements.Add(upgradeProgress.layerableElements);
        layerableOverlayElements.Add(upgradeAttract.layerableOverlayElements);
        layerableOverlayText.Add(upgradeProgress.layerableText);
        layerableOverlayTextSprite.Add(upgradeAttract.layerableOverlayText);
        foreach (var set in Sets)
            ftueLayerables.Add(set);
    }

    private void Keep(VantorCurrency card, ScreenServices services) =>
        (currency, cardViewData, this.services) = (card, services.viewDataManager.OfCard(card.upgradeableId), services);

    private void ShowInCollection(VantorCurrency card)
    {
        ShowOwnedFace(card);
        ShowProgress(card);
        lifetime.FollowCard(services.currencyManager, card, UpdateUpgradeAttract);
        lifetime.Follow(typeof(VantorPlayerPrefs), nameof(VantorPlayerPrefs.onCardViewedStateChanged), UpdateNewTag);
        UpdateUpgradeAttract();
        UpdateNewTag();
        onInit?.Invoke();
    }

    private void ShowUntilUnlocked(VantorCurrency card)
    {
        lifetime.WhenUnlocked(services.currencyManager, card, () => ShowInCollection(card));
        ShowLockedFace(card);
        onInit?.Invoke();
    }

    private void ShowProgress(VantorCurrency card)
    {
        upgradeProgressMarker.IsActiveSelf = true;
        upgradeProgress.Init(card, services);
    }

    private void HandlePress()
    {
        if (IsUnlocked)
            onPress?.Invoke(currency!, cardViewData!);
        else
            onTooltip?.Invoke(this, cardViewData);
    }
}

/// <summary>The tags of the card tile, also while it is locked.</summary>
[Authored]
public sealed class CardViewParameters : CardTagParameters
{
    [Authored]
    public Colour rarityLabelBackgroundLockedColor { get; private set; }

    [Authored]
    public Colour rarityLabelLockedColor { get; private set; }

    [Authored]
    public Colour typeLabelBackgroundLockedColor { get; private set; }

    [Authored]
    public Colour typeLabelLockedColor { get; private set; }
}
