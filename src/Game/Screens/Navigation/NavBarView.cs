using System.Numerics;
using Tessaro.Engine;
using Tessaro.Services.Localization;

namespace Vantor;

/// <summary>The bar at the bottom: a tab for each screen, and the switch between buying one customer and as many as possible.</summary>
public sealed partial class NavBarView : ViewTemplate, ICorrallable
{
    [Authored]
    private SceneObject corral = null!;

    [Authored]
    private NavButton[] navButtons = [];

    [Authored]
    private NavBarMaxButton corrallableMaxButton = null!;

    [Authored]
    private Label maxLabel = null!;

    [Authored]
    private Sprite maxIcon = null!;

    [Authored]
    private Label oneLabel = null!;

    [Authored]
    private Sprite oneIcon = null!;

    [Authored]
    private Sprite panel = null!;

    [Authored]
    private Sprite gradientHome = null!;

    [Authored]
    private Sprite gradientCards = null!;

    /// <summary>Fills the MAX button's place on the screens that don't have it.</summary>
    [Authored]
    private SceneObject mouseHole = null!;

    [Authored]
    private BaseBadgeController[] badgeControllers = [];

    [Authored]
    private bool autoFindBadgeControllers = true;

    private bool isHome = true;
    private ScreenServices services = null!;
    private IContent? content;
    private Lifetime? season;

    public event Action<ScreenId>? onScreenButtonPress;

    public event Action? onMaxButtonUpdate;

    [Authored]
    public TzoButton maxButton { get; private set; } = null!;

    public bool maxMode { get; private set; }

    /// <summary>Some schemes stand beside the game, and sell by the MAX button whatever screen is shown.</summary>
    public bool sellsOnEachScreen
    {
        get;
        set
        {
            field = value;
            ShowMaxButton();
        }
    }

    /// <summary>
    /// Keeps the player in the alley from the claim until the next goal appears. Whatever comes between the two, such as a
    /// scene or a new card, ends it, too. The currency bar has a lock of its own, which ends as soon as the goal is paid.
    /// </summary>
    public bool isGoalBeingClaimed { get; set; }

    public string corralId => CorralManager.ID_NAVBAR;

    public CorralType corralType => CorralType.Darkens;

    public bool isCorralled => corral.IsActiveSelf;

    /// <summary>Where the free crate stands when it is ready.</summary>
    [Authored]
    public Transform freeGachaTransform { get; private set; } = null!;

    public void Init(ScreenServices services)
    {
        this.services = services;
        foreach (var button in navButtons)
            Connect(button);
        ConnectLocks();
        InitBadges();
        maxButton.onClick += HandleMaxButtonPress;
        services.ExplainAtRest(maxButton, maxButton.Object, () => new LocalizableString("NavBar.aboutMax"));
        lifetime.Follow(typeof(VantorPlayerPrefs), nameof(VantorPlayerPrefs.onResetPlayerPrefs), UpdateMaxButtonDisplay);
        ToggleCorral(false);
        UpdateTint();
    }

    public void LoadSeason(IContent content)
    {
        this.content = content;
        UpdateMaxButtonDisplay();
        gradientHome.Object.IsActiveSelf = content is not VantorContent { allowEventRewardArea: true };

        season?.End();
        season = lifetime.Nested();
        foreach (var element in navButtons.Prepend<ICorrallable>(corrallableMaxButton))
            season.Corral(services.corralManager, element);
    }

    public void UpdateForScreen(ScreenId screenId)
    {
        ToggleScreenButtonOn(screenId);
        var isFullScreen = screenId is ScreenId.DumpsterFire or ScreenId.Gacha or ScreenId.BurnCards;
        var isHomeOrStore = screenId is ScreenId.Scheme or ScreenId.Store;
        gradientHome.Enabled = isHomeOrStore;
        gradientCards.Enabled = !isHomeOrStore && !isFullScreen;
        if (screenId is not ScreenId.Gacha)
        {
            isHome = screenId is ScreenId.Scheme;
            ShowMaxButton();
        }

        // This includes the card screens, because a crate that is opened from one of them leads back to it.
        if (screenId is not ScreenId.Loading)
            Object.IsActiveSelf = !isFullScreen;
    }

    public void SetGoalClaimState(bool isBeingClaimed) => isGoalBeingClaimed = isBeingClaimed;

    public void SetMaxButtonState(bool setToMax)
    {
        if (content is null)
            return;

        VantorPlayerPrefs.SetMaxMode(content, setToMax ? MaxMode.Enabled : MaxMode.Disabled);
        UpdateMaxButtonDisplay();
    }

    public void UpdateMaxButtonDisplay()
    {
        maxMode = content is not null && VantorPlayerPrefs.GetMaxMode(content) == MaxMode.Enabled;
        maxLabel.Object.IsActiveSelf = maxIcon.Object.IsActiveSelf = maxMode;
        oneLabel.Object.IsActiveSelf = oneIcon.Object.IsActiveSelf = !maxMode;
        onMaxButtonUpdate?.Invoke();
    }

    public void UpdateTint()
    {
        if (services.viewDataManager.TryGet<SharedTintViewData>() is not { } tint)
            return;

        gradientHome.Colour = tint.tintSchemeStackGradient;
        panel.Colour = tint.tintDominant;
    }

    public void ToggleCorral(bool activateCorral) => corral.IsActiveSelf = activateCorral;

    private void ShowMaxButton()
    {
        maxButton.Object.IsActiveSelf = isHome || sellsOnEachScreen;
        mouseHole.IsActiveSelf = !maxButton.Object.IsActiveSelf;
    }

    private void Connect(NavButton button)
    {
        button.onPress += HandleNavButtonPress;
        if (!button.screenId.HasAssociatedCurrencyType())
            return;

        var flights = services.rewardAnimationManager;
        flights.SubscribeElementTarget(button.screenId, button.Object.GetBelow<NavBarAnimationTarget>().First());
        lifetime.OnEnd(() => flights.UnsubscribeElementTarget(button.screenId));
    }

    private void InitBadges()
    {
        if (autoFindBadgeControllers)
            badgeControllers = [.. Object.GetBelow<BaseBadgeController>(includeInactive: true)];

        foreach (var badge in badgeControllers.OfType<CurrencyBadgeController>())
            badge.Init(services.dataManager, services.currencyManager);
        foreach (var badge in badgeControllers.OfType<NewBadgeController>())
            badge.Init(services.dataManager, services.currencyManager);
    }

    private void HandleNavButtonPress(ScreenId screenId)
    {
        if (onScreenButtonPress is null || isGoalBeingClaimed)
        {
            GetButtonByScreenId(screenId).Deselect();
            return;
        }

        onScreenButtonPress(screenId);
        services.audioController.PlaySFXSound(VantorAudioDataBase.CLICK_BOTTOMBAR);
    }

    private void HandleMaxButtonPress()
    {
        SetMaxButtonState(!maxMode);
        services.audioController.PlaySFXSound(maxMode ? VantorAudioDataBase.CLICK_MAX_ON : VantorAudioDataBase.CLICK_MAX_OFF);
    }

    /// <summary>A screen without a tab, such as the one for burning cards, leaves the last tab open.</summary>
    private void ToggleScreenButtonOn(ScreenId screenId)
    {
        if (!Array.Exists(navButtons, button => button.screenId == screenId))
            return;

        foreach (var button in navButtons)
        {
            if (button.screenId == screenId)
                button.Select();
            else
                button.Deselect();
        }
    }
}

[Authored]
public sealed class NavBarViewData : ViewDataTemplate;

/// <summary>Keeps the MAX button disabled until the season reveals it.</summary>
public sealed class NavBarMaxButton : CorrallableElement
{
    [Authored]
    private TzoButton button = null!;

    public override string corralId => CorralManager.ID_NAVBAR_MAX;

    public override bool isCorralled => !button.isEnabled;

    public override void ToggleCorral(bool activateCorral) => button.SetEnabled(!activateCorral);
}

/// <summary>The icon of a card screen's tab: flying cards land on it.</summary>
public sealed class NavBarAnimationTarget : AnimatedRewardTarget
{
    private const float StepSeconds = 0.1f;

    protected override Tween Pulse(Tween tween, Vector3 restingScale) =>
        tween.Scale(0.7f * restingScale, StepSeconds).Scale(1.3f * restingScale, StepSeconds).Scale(restingScale, StepSeconds);
}
