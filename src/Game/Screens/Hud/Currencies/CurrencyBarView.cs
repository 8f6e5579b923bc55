using Tessaro.Engine;
using Tessaro.Services.Localization;

namespace Vantor;

/// <summary>The bar at the top: cash, beer and eggs, the television and the gear.</summary>
public sealed partial class CurrencyBarView : ViewTemplate, ICorrallable
{
    /// <summary>From here on, amounts end with "aa", "ab" and so on.</summary>
    private const double LeastWithTwoLetters = 1e15;

    private static readonly LocalizableString TwoLetters = new("CurrencyBar.letters");

    [Authored]
    private SceneObject corral = null!;

    [Authored]
    private CurrencyDataInfo cashDataInfo = null!;

    [Authored]
    private CurrencyDataInfo beerDataInfo = null!;

    [Authored]
    private CurrencyDataInfo eggsDataInfo = null!;

    [Authored]
    private AddCurrencyButton cashAddButton = null!;

    [Authored]
    private AddCurrencyButton beerAddButton = null!;

    [Authored]
    private AddCurrencyButton eggsAddButton = null!;

    [Authored]
    private CorrallableElement adMultiplierContainer = null!;

    [Authored]
    private CorrallableElement settingsButtonContainer = null!;

    [Authored]
    private TzoButton settingsButton = null!;

    /// <summary>The shadow that the bar throws on the schemes.</summary>
    [Authored]
    private SceneObject gradient = null!;

    [Authored]
    private Sprite gradientSprite = null!;

    [Authored]
    private Sprite gradientTopSprite = null!;

    [Authored]
    private Sprite panelSprite = null!;

    [Authored]
    private Sprite panelLightSprite = null!;

    private ScreenServices services = null!;
    private bool isGoalBeingClaimed;

    /// <summary>The player wants more of a currency. Gives the store's category for it, if there is one.</summary>
    public event Action<StoreCategoryViewData?>? onCurrencyAddButtonPress;

    public event Action? onSettingsButtonPress;

    public VantorContent content { get; private set; } = null!;

    public string corralId => CorralManager.ID_CURRENCYBAR;

    public CorralType corralType => CorralType.Darkens;

    public bool isCorralled => corral.IsActiveSelf;

    private (CorrallableElement Element, string Id)[] Corrallables =>
        [
            (cashDataInfo, CorralManager.ID_CURRENCYBAR_CASH),
            (cashAddButton, CorralManager.ID_CURRENCYBAR_CASH_BUTTON),
            (beerDataInfo, CorralManager.ID_CURRENCYBAR_BEER),
            (beerAddButton, CorralManager.ID_CURRENCYBAR_BEER_BUTTON),
            (eggsDataInfo, CorralManager.ID_CURRENCYBAR_EGGS),
            (eggsAddButton, CorralManager.ID_CURRENCYBAR_EGGS_BUTTON),
            (adMultiplierContainer, CorralManager.ID_CURRENCYBAR_ADS),
            (settingsButtonContainer, CorralManager.ID_CURRENCYBAR_SETTINGS),
        ];

    public void Init(ScreenServices services, VantorContent content)
    {
        (this.services, this.content) = (services, content);
        foreach (var (element, id) in Corrallables)
            element.Init(id);

        var viewData = services.viewDataManager.Get<CurrencyBarViewData>();
        ShowCurrency(viewData.cashCurrencyId, cashDataInfo, cashAddButton);
        ShowCurrency(viewData.softCurrencyId, beerDataInfo, beerAddButton);
        ShowCurrency(viewData.hardCurrencyId, eggsDataInfo, eggsAddButton);
        settingsButton.onClick += () => onSettingsButtonPress?.Invoke();
        UpdateTint();
        InitTelevision();
        ToggleCorral(false);
    }

    /// <summary>Hands the bar's pieces to the corral, which lets go of them at the season's end.</summary>
    public void RegisterCorralables()
    {
        foreach (var (element, _) in Corrallables)
            services.corralManager.Register(element);
    }

    public void UpdateForScreen(ScreenId screen)
    {
        Object.IsActiveSelf = screen is ScreenId.Scheme or ScreenId.SchemeCards or ScreenId.GangCards or ScreenId.Store;
        gradient.IsActiveSelf = screen is ScreenId.Scheme;
        UpdateTelevision();
    }

    /// <summary>The shadow below the goals comes and goes with them.</summary>
    public void ShowGoalShadow(bool visible) => gradientSprite.Object.IsActiveSelf = visible;

    /// <summary>While a goal is being claimed, the add buttons don't lead away.</summary>
    public void SetGoalClaimState(bool state) => isGoalBeingClaimed = state;

    public void ToggleCorral(bool activateCorral) => corral.IsActiveSelf = activateCorral;

    private void ShowCurrency(string currencyId, CurrencyDataInfo amount, AddCurrencyButton addButton)
    {
        var (views, flights) = (services.viewDataManager, services.rewardAnimationManager);
        var connector = services.currencyManager.GetCurrencyConnector(currencyId);
        lifetime.Follow(connector, nameof(connector.onViewCurrencyChanged), ShowAmount);
        lifetime.Update(services.globalUpdateManager, amount);
        ShowAmount();
        var look = views.OfCurrency(currencyId);
        amount.SetCurrencySprite(look.topHudIconSprite);
        services.ExplainOn(amount.hintButton!, amount.Object, Describe);

        flights.SubscribeElementTarget(currencyId, amount.Object.GetBelow<CurrencyDataAnimationTarget>().First());
        lifetime.OnEnd(() => flights.UnsubscribeElementTarget(currencyId));

        addButton.onPress += () => HandleAddButtonPress(connector.Currency.currencyData);
        if (views.GetAll<CurrencyAddButtonViewData>(button => button.currencyId == currencyId).FirstOrDefault() is { } button)
            addButton.SetAnimationController(button.buttonController);

        void ShowAmount() => amount.UpdateCurrencyAmount(Math.Max(0, connector.Amount));

        string Describe()
        {
            var use = look.localizedDescription;
            return connector.Amount < LeastWithTwoLetters ? use : $"{use}<br>{TwoLetters}";
        }
    }

    private void HandleAddButtonPress(ICurrencyData currency)
    {
        var plainCurrency = currency as VantorSimpleCurrencyData;
        if (plainCurrency is null)
            Log.Error($"{currency.id} was not able to be cast as an VantorSimpleCurrencyData");
        if (onCurrencyAddButtonPress is null || isGoalBeingClaimed)
            return;

        onCurrencyAddButtonPress(
            services.viewDataManager.Get<StoreCategoryViewData>(category => category.assetName == plainCurrency?.assetName)
        );
        services.audioController.PlaySFXSound(VantorAudioDataBase.CLICK_BOTTOMBAR);
    }

    private void UpdateTint()
    {
        if (services.viewDataManager.TryGet<SharedTintViewData>() is not { } tint)
            return;

        (panelSprite.Colour, panelLightSprite.Colour) = (tint.tintDominant, tint.tintHudHightlight);
        (gradientSprite.Colour, gradientTopSprite.Colour) = (tint.tintSchemeStackGradient, tint.tintSchemeStackGradientTop);
        foreach (var amount in new[] { cashDataInfo, beerDataInfo, eggsDataInfo })
            amount.background?.Colour = tint.tintHudCurrencyBackground;
    }
}

/// <summary>The bar at the top, and which currencies it shows. An event replaces them with its own.</summary>
[Authored]
public sealed class CurrencyBarViewData : ViewDataTemplate
{
    [Authored]
    public string cashCurrencyId { get; private set; } = CurrencyIds.Cash;

    [Authored]
    public string softCurrencyId { get; private set; } = CurrencyIds.Beer;

    [Authored]
    public string hardCurrencyId { get; private set; } = CurrencyIds.Eggs;

    /// <summary>Not in the bar, but on the screen for burning cards. <see cref="SharedViewData"/> names the same one.</summary>
    [Authored]
    public string burnCurrencyId { get; private set; } = CurrencyIds.Crystals;
}

/// <summary>Another look for the add button of one currency.</summary>
[Authored, ListedViewData]
public sealed class CurrencyAddButtonViewData : DataAsset, IViewData, IViewDataOverrider
{
    [Authored]
    public AnimatorController buttonController { get; private set; } = null!;

    [Authored]
    public string currencyId { get; private set; } = null!;

    public bool WillOverrideSelector(IViewData viewData) =>
        viewData is CurrencyAddButtonViewData other && other.currencyId == currencyId;

    public AssetReferencePrefab GetAssetReference() => throw new NotImplementedException("A button's look has no view.");
}
