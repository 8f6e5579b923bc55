using Tessaro.Core;
using Tessaro.Engine;

namespace Vantor;

/// <summary>A scheme that the player can buy, once they have the money and the character who runs it.</summary>
public sealed class SchemeAvailableView : SchemeStateView
{
    private const string ANIM_ATTRACT = "SchemeStartAttract";

    /// <summary>There, the game hands out all cards, so nobody has to look for them.</summary>
    private const string FIRST_EPISODE = "Episode1";

    [Authored]
    private LayerableComponentSet _layerablePurchaseButton = new();

    [Authored, Layer]
    private int miniCardSortingLayer;

    [Authored]
    private Transform backgroundContainer = null!;

    [Authored]
    private Transform cardContainer = null!;

    [Authored]
    private TzoButton requirementsButton = null!;

    [Authored]
    private TzoButton button = null!;

    [Authored]
    private Animator animation = null!;

    [Authored]
    private Label schemeName = null!;

    [Authored]
    private Label schemeCost = null!;

    [Authored]
    private Transform cashIconRectTransform = null!;

    [Authored]
    private float cashOffset = 25;

    [Authored]
    private Colour closedColour = Colour.White;

    private SchemeView? sceneView;
    private MiniCardView? miniCardView;

    public event Action? onBuyBusiness;

    /// <inheritdoc cref="SchemeRequirementsDialog.onUpgradeCard"/>
    public event Action<string>? onUpgradeCard;

    /// <summary>Raised on every check while all requirements are met.</summary>
    public event Action? onPurchaseRequirementsMet;

    public ILayerable layerablePurchaseButton => _layerablePurchaseButton;

    public bool arePurchaseRequirementsMet => business.CanAfford() && business.MeetsBothBuyUnlockRequirements();

    public void Init(ISeason season, VantorScheme business, SchemeViewData schemeViewData, ScreenServices services)
    {
        Keep(business, schemeViewData, services);
        button.onClick += HandlePressBuyBusiness;
        requirementsButton.onClick += HandleRequirementsButtonPress;
        requirementsButton.Object.IsActiveSelf = season.seasonData.id != FIRST_EPISODE;

        schemeName.Text = schemeViewData.localizedName;
        schemeName.Colour = services.shared.disabledSchemeTextColour;
        schemeCost.Text = NumberFormatter.FormatDouble(business.costToBuy);
        cashIconRectTransform.PlaceBeside(schemeCost, -cashOffset);

        sceneView = AddScene(backgroundContainer);
        UpdateSceneViewBackground(isActive: false);
        AddMiniCard();
        Watch();
        UpdateBuyState();
    }

    public void UpdateSceneViewBackground(bool isActive)
    {
        foreach (var background in sceneView?.backgroundSpriteRenderers ?? [])
            (background.Grey, background.Colour) = isActive ? (0, Colour.White) : (1, closedColour);
    }

    public void UpdateBuyState()
    {
        ShowButton(arePurchaseRequirementsMet);
        if (business.MeetsBuyUnlockRequirements())
            miniCardView?.Enable();
        else
            miniCardView?.Disable();
        if (arePurchaseRequirementsMet)
            onPurchaseRequirementsMet?.Invoke();
    }

    /// <summary>The button's clip stops while the scheme is out of sight, so start it again.</summary>
    protected override void OnEnabled()
    {
        if (business is not null)
            ShowButton(arePurchaseRequirementsMet);
    }

    private void ShowButton(bool canBuy)
    {
        button.SetEnabled(canBuy);
        if (animation.IsPlaying(ANIM_ATTRACT) == canBuy)
            return;

        if (canBuy)
        {
            animation.Play(ANIM_ATTRACT);
        }
        else
        {
            animation.Rewind();
            animation.Stop();
        }
    }

    private void AddMiniCard()
    {
        if (business.GetSchemeBuyRequirement() is not { } requirement)
            return;

        var card = services.currencyManager.GetVantorCurrency(requirement.upgradeableCurrencyId);
        miniCardView = lifetime.AddView<MiniCardView>(services, cardContainer);
        miniCardView.Init(card, services);
        lifetime.Layer(services.layerManager, miniCardView.layerableElements, miniCardSortingLayer);
    }

    private void Watch()
    {
        var currencies = services.currencyManager;
        string?[] ids =
        [
            business.businessBalanceData.buyCurrencyId,
            business.GetSchemeUnlockRequirement(),
            business.GetSchemeBuyRequirement()?.upgradeableCurrencyId,
        ];
        foreach (var id in ids.Where(id => !string.IsNullOrEmpty(id)))
            lifetime.Follow(
                currencies.GetCurrencyConnector(id!),
                nameof(CurrencyConnector.onViewCurrencyChanged),
                UpdateBuyState
            );

        // A card's level rises only after its copies are paid.
        lifetime.Follow(currencies, nameof(currencies.onCurrencyUpgraded), UpdateBuyState);
    }

    private void HandlePressBuyBusiness() => onBuyBusiness?.Invoke();

    private void HandleRequirementsButtonPress()
    {
        UpdateBuyState();
        var dialog = SchemeRequirementsDialog.Show(business, services);
        dialog.onUpgradeCard += onUpgradeCard;
        dialog.onSchemeActivate += HandlePressBuyBusiness;
    }
}

[Authored]
public sealed class SchemeAvailableViewData : ViewDataTemplate, ISchemeStateViewData;
