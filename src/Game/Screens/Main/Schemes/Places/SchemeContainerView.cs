/*
 * Runs a scheme's slot by putting in the view that fits the scheme's state. Init picks the first
 * view. From then on, HandleCurrencyChanged leads from locked to available, and
 * HandleAvailableSchemePress from available to active. All views are added through AddStateView
 * and removed through RemoveStateView, so layers, height and the event are handled alike. The
 * three view fields tell which view is in place, and each clean-up method returns early if its own
 * is null.
 */
using Tessaro.Engine;

namespace Vantor;

/// <summary>A scheme's slot on the screen. Its view changes from locked to available to running, and never back.</summary>
public sealed class SchemeContainerView : Component, IView, IHideable, ICorrallable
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

    /// <summary>
    /// The cards that WaitForCards listens to, kept so that the handler is later taken off the same
    /// objects.
    /// </summary>
    private readonly List<ICurrency> unlockCurrencies = [];
    private CurrencyConnector? buyCurrency;
    private ISeason season = null!;
    private NavBarView navBar = null!;
    private SchemeViewData schemeViewData = null!;
    private ScreenServices services = null!;
    private SharedTintViewData? tintViewData;
    /// <summary>
    /// The card presentation whose closing the slot is waiting for, or null. It guards against
    /// attaching to the same one twice.
    /// </summary>
    private CardUnlockPresentationBase? cardUnlockPresentation;
    private SchemeLockedView? schemeLocked;
    private SchemeAvailableView? schemeAvailable;
    private SchemeActiveView? schemeActive;

    /// <summary>Raised when the slot has switched to a new view.</summary>
    public event Action<ISchemeStateView>? onStateViewInitialized;

    public event Action? onSchemeHidden;

    public SceneObject gameObject => Object;

    public VantorScheme Scheme { get; private set; } = null!;

    public string schemeId => Scheme.businessData.id;

    public string corralId => schemeId;

    public CorralType corralType => CorralType.Darkens;

    public bool isCorralled => corral.IsActiveSelf;

    public bool isHidden => !Object.IsActiveSelf;

    public ILayerable layerableFrame => _layerableFrame;

    /// <summary>The parent of this scheme's effects.</summary>
    [Authored]
    public Transform modifierEffectContainer { get; private set; } = null!;

    [Authored, Layer]
    public int effectLayer { get; private set; }

    public void Init(ISeason season, NavBarView navBar, VantorScheme scheme, ScreenServices services)
    {
        (this.season, this.navBar, Scheme, this.services) = (season, navBar, scheme, services);
        schemeViewData = services.viewDataManager.GetOrCreate<SchemeViewData, VantorSchemeData>(schemeId, overrideInEvent: false);
        tintViewData = services.viewDataManager.TryGet<SharedTintViewData>();
        // Without shared tint data the frame keeps its own colours.
        if (tintViewData is { } tint)
        {
            foreach (var part in _layerableFrame.GetRenderers())
                part.Colour = tint.tintSchemeBackground;
        }

        // Any state but WaitToBuy means that the scheme has been bought. Only an unbought one is
        // tested for its card.
        if (scheme.businessStateType is not BusinessStateType.WaitToBuy)
            InitActiveView(isUnlock: false);
        else if (IsUnlocked)
            InitAvailableView();
        else
            InitLockedView();
        corral.IsActiveSelf = false;
    }

    /// <summary>
    /// Calls all three without asking for the state, since those whose view isn't there have
    /// nothing to remove.
    /// </summary>
    public void Cleanup()
    {
        CleanUpLockedView();
        CleanUpAvailableView();
        CleanUpActiveView();
    }

    public void Hide()
    {
        // Raised while the slot is still active, so that a running breakpoint effect is taken down
        // before its parent goes.
        onSchemeHidden?.Invoke();
        Object.IsActiveSelf = false;
    }

    public void Show() => Object.IsActiveSelf = true;

    public void ToggleCorral(bool activateCorral) => corral.IsActiveSelf = activateCorral;

    /// <summary>
    /// Called directly or when the card dialog closes. Removing the locked view also ends the
    /// waiting, so this can't be triggered again by the same dialog.
    /// </summary>
    public void CleanUpLockAndInitAvailableView()
    {
        CleanUpLockedView();
        InitAvailableView();
    }

    /// <summary>
    /// Either is enough: the saved flag or owning the card now.
    /// </summary>
    private bool IsUnlocked => Scheme.businessSavedData.isUnlocked || Scheme.hasSchemeCard;

    private void InitLockedView() => AddStateView<SchemeLockedView>(services.viewDataManager.Get<SchemeLockedViewData>(), view =>
        {
            schemeLocked = view;
            view.Init(Scheme, schemeViewData, services);
            // Starts only once the view is stored, because HandleCurrencyChanged ignores changes
            // while schemeLocked is null.
            WaitForCards();
        });

    private void InitAvailableView() =>
        AddStateView<SchemeAvailableView>(services.viewDataManager.Get<SchemeAvailableViewData>(), view =>
        {
            schemeAvailable = view;
            view.Init(season, Scheme, schemeViewData, services);
            view.onBuyBusiness += HandleAvailableSchemePress;
            view.onUpgradeCard += services.screenController.HandleUpgradeCardByType;
        });

    /// <summary>
    /// With isUnlock the view plays its unlock effect. Init passes false, so a scheme bought
    /// earlier appears without it.
    /// </summary>
    private void InitActiveView(bool isUnlock) =>
        AddStateView<SchemeActiveView>(services.viewDataManager.Get<SchemeActiveViewData>(), view =>
        {
            schemeActive = view;
            view.Init(isUnlock, season, navBar, Scheme, schemeViewData, services);
            // The icon has a layer of its own, so CleanUpActiveView has to remove it separately.
            services.layerManager.Add(view.layerableSchemeIcon, schemeIconsLayer);
        });

    private void AddStateView<T>(ISchemeStateViewData viewData, Action<T> init)
        where T : SchemeStateView => services.viewManager.Add<T>(viewData, Transform, view =>
        {
            services.layerManager.Add(view.layerableBG, schemeBGLayer);
            services.layerManager.Add(view.layerableElements, schemeElementsLayer);
            services.layerManager.Add(view.layerableText, schemeTextLayer);
            // The view is filled before its height is taken, and listeners are told last, when the
            // slot's field and size are already set.
            init(view);
            TakeHeightOf(view);
            onStateViewInitialized?.Invoke(view);
        });

    /// <summary>A locked scheme needs less height than a running one.</summary>
    private void TakeHeightOf(SchemeStateView view)
    {
        // The width stays. A view 300 high with a gap of 20 makes the slot 320 high.
        var size = Transform.Size with { Y = view.Transform.Size.Y + gap };
        // The same size becomes the layout's minimum, so the group above can't squeeze the slot
        // below it.
        Transform.Size = Object.GetOrAdd<LayoutElement>().Minimum = size;
        // The group has to arrange its slots again, as those that follow move with the new height.
        Object.GetAbove<AdvancedLayoutGroup>()?.UpdateContents();
    }

    /// <summary>Allows for pieces that a tutorial has already taken off the layer manager.</summary>
    private void RemoveStateView(SchemeStateView view, params ReadOnlySpan<ILayerable> pieces)
    {
        foreach (var piece in pieces)
        {
            if (services.layerManager.IsManaging(piece))
                services.layerManager.Remove(piece);
        }

        // These three are removed without the test above, so they must still be with the layer
        // manager.
        services.layerManager.Remove(view.layerableBG);
        services.layerManager.Remove(view.layerableElements);
        services.layerManager.Remove(view.layerableText);
        services.viewManager.Remove(view);
    }

    private void CleanUpLockedView()
    {
        // A card that was listed twice was also attached twice, and the list holds it twice, so
        // the counts match.
        foreach (var card in unlockCurrencies)
            card.onCurrencyChanged -= HandleCurrencyChanged;
        unlockCurrencies.Clear();
        if (buyCurrency is not null)
            buyCurrency.onViewCurrencyChanged -= HandleCurrencyChanged;
        buyCurrency = null;
        StopWaitingForDialog();
        if (schemeLocked is not { } view)
            return;

        schemeLocked = null;
        RemoveStateView(view);
    }

    private void CleanUpAvailableView()
    {
        if (schemeAvailable is not { } view)
            return;

        schemeAvailable = null;
        view.onBuyBusiness -= HandleAvailableSchemePress;
        // The purchase button can be on the layer manager by itself, so it is passed as an extra
        // piece.
        RemoveStateView(view, view.layerablePurchaseButton);
    }

    private void CleanUpActiveView()
    {
        if (schemeActive is not { } view)
            return;

        schemeActive = null;
        RemoveStateView(view, view.layerableBuyCustomerButton, view.layerableCashCollectButton, view.layerableSchemeIcon);
    }

    /// <summary>
    /// Listens to the buying currency and to each card involved. Which one changed doesn't matter,
    /// as HandleCurrencyChanged tests the scheme itself.
    /// </summary>
    private void WaitForCards()
    {
        buyCurrency = services.currencyManager.GetCurrencyConnector(Scheme.businessBalanceData.buyCurrencyId);
        buyCurrency.onViewCurrencyChanged += HandleCurrencyChanged;
        var required = Scheme.businessBalanceData.upgradeableCurrencyBuyRequirements.Select(requirement =>
            requirement.upgradeableCurrencyId
        );
        foreach (var cardId in required.Prepend(Scheme.GetSchemeUnlockRequirement()))
        {
            var card = services.currencyManager.GetCurrency(cardId);
            card.onCurrencyChanged += HandleCurrencyChanged;
            unlockCurrencies.Add(card);
        }
    }

    /// <summary>The scheme becomes available once its card has been shown.</summary>
    private void HandleCurrencyChanged(ICurrency currency, double oldAmount, double newAmount, double difference)
    {
        // A C# event goes on calling the handlers it started with, even if they have been detached
        // meanwhile. The null test stops such a late call after the switch.
        if (schemeLocked is null || !IsUnlocked)
            return;

        var shown = services.presentationManager.currentCardUnlockPresentation;
        // Several currencies may change during one presentation. The slot is already waiting for
        // this one.
        if (shown is not null && shown == cardUnlockPresentation)
            return;

        StopWaitingForDialog(); // a cancelled dialog never reports that it closed
        cardUnlockPresentation = shown;
        // With no card on show there is nothing to wait for, and the slot switches at once.
        if (shown is null)
            CleanUpLockAndInitAvailableView();
        else
            shown.onCardUnlockDialogClosed += CleanUpLockAndInitAvailableView;
    }

    private void StopWaitingForDialog()
    {
        if (cardUnlockPresentation is { } shown)
            shown.onCardUnlockDialogClosed -= CleanUpLockAndInitAvailableView;
        cardUnlockPresentation = null;
    }

    private void HandleAvailableSchemePress()
    {
        // Tested again at the press, because the money may have changed since the button was
        // drawn.
        if (!Scheme.CanBuy())
            return;

        services.audioController.PlaySFXSound(VantorAudioDataBase.NEW_SCHEME_CREATED);
        if (
            services.audioController.audioDataBase is VantorAudioDataBase sounds
            && sounds.GetSchemeActivationSFXId(schemeId) is { Length: > 0 } ownSound
        )
            services.audioController.PlaySFXSound(ownSound);

        // Bought first, so that the active view's Init finds the scheme in its new state.
        Scheme.Buy();
        CleanUpAvailableView();
        InitActiveView(isUnlock: true);
    }
}
