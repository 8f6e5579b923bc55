using Tessaro.Engine;

namespace Vantor;

/// <summary>A scheme's slot on the screen. Its view changes from locked to available to running, and never back.</summary>
public sealed class SchemeContainerView : HideableView, ICorrallable
{
    [Authored]
    private LayerableComponentSet _layerableFrame = new();

    [Authored, Layer]
    private int schemeBGLayer;

    [Authored, Layer]
    private int schemeElementsLayer;

    [Authored, Layer]
    private int schemeIconsLayer;

    [Authored, Layer]
    private int schemeTextLayer;

    [Authored]
    private SceneObject corral = null!;

    [Authored]
    private float gap;

    private ISeason season = null!;
    private NavBarView navBar = null!;
    private SchemeViewData schemeViewData = null!;
    private ScreenServices services = null!;
    private CardUnlockPresentationBase? cardUnlockPresentation;

    /// <summary>Ends when the next view takes the slot.</summary>
    private Lifetime? state;

    /// <summary>Raised when the slot has switched to a new view.</summary>
    public event Action<ISchemeStateView>? onStateViewInitialized;

    public event Action? onSchemeHidden;

    public VantorScheme Scheme { get; private set; } = null!;

    public string schemeId => Scheme.businessData.id;

    public string corralId => schemeId;

    public CorralType corralType => CorralType.Darkens;

    public bool isCorralled { get; private set; }

    public ILayerable layerableFrame => _layerableFrame;

    /// <summary>The parent of this scheme's effects.</summary>
    [Authored]
    public Transform modifierEffectContainer { get; private set; } = null!;

    [Authored, Layer]
    public int effectLayer { get; private set; }

    private bool IsUnlocked => Scheme.businessSavedData.isUnlocked || Scheme.hasSchemeCard;

    public void Init(ISeason season, NavBarView navBar, VantorScheme scheme, ScreenServices services)
    {
        (this.season, this.navBar, Scheme, this.services) = (season, navBar, scheme, services);
        schemeViewData = services.viewDataManager.GetOrCreate<SchemeViewData, VantorSchemeData>(schemeId, overrideInEvent: false);
        if (services.viewDataManager.TryGet<SharedTintViewData>() is { } tint)
        {
            foreach (var part in _layerableFrame.GetRenderers())
                part.Colour = tint.tintSchemeBackground;
        }

        if (scheme.businessStateType is not BusinessStateType.WaitToBuy)
            InitActiveView(isUnlock: false);
        else if (IsUnlocked)
            InitAvailableView();
        else
            InitLockedView();
        corral.IsActiveSelf = false;
    }

    public override void Hide()
    {
        onSchemeHidden?.Invoke();
        base.Hide();
    }

    public void ToggleCorral(bool activateCorral)
    {
        isCorralled = activateCorral;
        UpdateCorral();
    }

    /// <summary>The dark wall of the list hides a scheme that is darkened, too. A house would show it as a dark box.</summary>
    public void UpdateCorral() => corral.IsActiveSelf = isCorralled && Object.GetAbove<SchemeSidesView>() is null;

    public void CleanUpLockAndInitAvailableView() => InitAvailableView();

    private void InitLockedView()
    {
        AddStateView<SchemeLockedView>(view =>
        {
            view.Init(Scheme, schemeViewData, services);
            view.onBuyBusiness += HandleAvailableSchemePress;
        });
        WaitForCards(state!);
    }

    private void InitAvailableView() =>
        AddStateView<SchemeAvailableView>(view =>
        {
            view.Init(season, Scheme, schemeViewData, services);
            view.onUpgradeCard += services.screenController.HandleUpgradeCardByType;
            state!.Follow(view, nameof(view.onBuyBusiness), HandleAvailableSchemePress);
            state!.OnEnd(() => StopLayering(view.layerablePurchaseButton));
        });

    private void InitActiveView(bool isUnlock) =>
        AddStateView<SchemeActiveView>(view =>
        {
            view.Init(isUnlock, season, navBar, Scheme, schemeViewData, services);
            services.layerManager.Add(view.layerableSchemeIcon, schemeIconsLayer);
            state!.OnEnd(() =>
                StopLayering(view.layerableSchemeIcon, view.layerableCashCollectButton, view.layerableBuyCustomerButton)
            );
        });

    private void AddStateView<TView>(Action<TView> init)
        where TView : SchemeStateView
    {
        state?.End();
        state = lifetime.Nested();
        var view = state.AddView<TView>(services, Transform);
        state.Layer(services.layerManager, view.layerableBG, schemeBGLayer);
        state.Layer(services.layerManager, view, schemeElementsLayer, schemeTextLayer);
        init(view);
        TakeHeightOf(view);
        onStateViewInitialized?.Invoke(view);
    }

    /// <summary>For pieces that a tutorial may have put on another layer, or taken off theirs.</summary>
    private void StopLayering(params ILayerable[] pieces)
    {
        foreach (var piece in pieces.Where(services.layerManager.IsManaging))
            services.layerManager.Remove(piece);
    }

    /// <summary>A locked scheme needs less height than a running one.</summary>
    private void TakeHeightOf(SchemeStateView view)
    {
        var size = Transform.Size with { Y = view.Transform.Size.Y + gap };
        Transform.Size = Object.GetOrAdd<LayoutElement>().Minimum = size;
        Object.GetAbove<AdvancedLayoutGroup>()?.UpdateContents();
    }

    private void WaitForCards(Lifetime locked)
    {
        var currencies = services.currencyManager;
        var money = currencies.GetCurrencyConnector(Scheme.businessBalanceData.buyCurrencyId);
        locked.Follow(money, nameof(money.onViewCurrencyChanged), HandleCurrencyChanged);
        var required = Scheme.businessBalanceData.upgradeableCurrencyBuyRequirements.Select(requirement =>
            requirement.upgradeableCurrencyId
        );
        foreach (var cardId in required.Prepend(Scheme.GetSchemeUnlockRequirement()).Distinct())
            locked.Follow(currencies.GetCurrency(cardId), nameof(ICurrency.onCurrencyChanged), HandleCurrencyChanged);
    }

    /// <summary>The scheme becomes available once its card has been shown.</summary>
    private void HandleCurrencyChanged()
    {
        if (!IsUnlocked)
            return;

        var shown = services.presentationManager.currentCardUnlockPresentation;
        if (shown is null)
        {
            CleanUpLockAndInitAvailableView();
        }
        else if (shown != cardUnlockPresentation) // a cancelled dialog never reports that it closed
        {
            cardUnlockPresentation = shown;
            state!.Follow(shown, nameof(shown.onCardUnlockDialogClosed), CleanUpLockAndInitAvailableView);
        }
    }

    private void HandleAvailableSchemePress()
    {
        if (!Scheme.CanBuy())
            return;

        services.audioController.PlaySFXSound(VantorAudioDataBase.NEW_SCHEME_CREATED);
        if (
            services.audioController.audioDataBase is VantorAudioDataBase sounds
            && sounds.GetSchemeActivationSFXId(schemeId) is { Length: > 0 } ownSound
        )
            services.audioController.PlaySFXSound(ownSound);

        Scheme.Buy();
        InitActiveView(isUnlock: true);
    }
}

[Authored]
public sealed class SchemeContainerViewData : ViewDataTemplate;

/// <summary>A scheme whose card the player doesn't have yet.</summary>
public sealed class SchemeLockedView : SchemeStateView
{
    [Authored]
    private Label schemeName = null!;

    [Authored]
    private Sprite schemeIcon = null!;

    [Authored]
    private TzoButton requirementsButton = null!;

    /// <summary>All of it: who clicks on the lock wants to know what opens it, too.</summary>
    [Authored]
    private TzoButton panelButton = null!;

    /// <summary>The player buys the scheme in the dialog, which was still open when the card came.</summary>
    public event Action? onBuyBusiness;

    public void Init(VantorScheme business, SchemeViewData schemeViewData, ScreenServices services)
    {
        Keep(business, schemeViewData, services);
        schemeName.Text = schemeViewData.localizedName;
        schemeIcon.Picture = schemeViewData.schemeIcon;
        SetUnlockRequirements();
        requirementsButton.onClick += HandleRequirementsButtonPress;
        panelButton.onClick += HandleRequirementsButtonPress;
    }

    /// <summary>Looks up the pictures of the scheme's card ahead, so that the dialog opens without delay.</summary>
    public void SetUnlockRequirements()
    {
        if (business.GetSchemeUnlockRequirement() is not { Length: > 0 } cardId)
            return;

        services.viewDataManager.OfCard(cardId);
        services.viewDataManager.OfRarity(services.currencyManager.GetVantorCurrency(cardId));
    }

    private void HandleRequirementsButtonPress() =>
        SchemeRequirementsDialog.Show(business, services).onSchemeActivate += onBuyBusiness; // this view may be gone by then
}

[Authored]
public sealed class SchemeLockedViewData : ViewDataTemplate, ISchemeStateViewData;
