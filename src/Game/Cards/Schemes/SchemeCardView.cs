using System.Collections;
using Tessaro.Engine;

namespace Vantor;

public delegate void ViewStatsButtonPressHandler(VantorCurrency currency, CardViewData cardViewData);

public enum SchemeCardState
{
    Automated = 0,
    CanAutomate = 1,
    NotInEpisode = 2,
    Locked = 3,
}

/// <summary>The wide tile of a scheme card: the card, what its scheme earns, and the button that upgrades it.</summary>
public sealed class SchemeCardView : HideableView, IPageable
{
    [Authored]
    private Sprite panelBG = null!;

    [Authored]
    private Transform cardContainer = null!;

    [Authored]
    private Label payoutAmountText = null!;

    [Authored]
    private Label timeToGenerateText = null!;

    [Authored]
    private Sprite[] amountIcons = [];

    /// <summary>One for each <see cref="SchemeCardState"/>, in its order.</summary>
    [Authored]
    private SceneObject[] stateContainers = [];

    [Authored]
    private ValueStep automatedValues = null!;

    [Authored]
    private ValueStep multiplierValues = null!;

    [Authored]
    private Label canAutomateCurrentValueLabel = null!;

    [Authored]
    private SceneObject multiplierContainer = null!;

    [Authored]
    private TzoButton viewStatsButton = null!;

    [Authored]
    private UpgradePriceButton upgradePrice = null!;

    [Authored, Layer]
    private int effectLayer;

    [Authored, Layer]
    private int ftueLayer;

    private ScreenServices services = null!;
    private VantorCurrency card = null!;
    private SchemeEarnings? earnings;
    private CardView? cardView;
    private SchemeCardUpgradeDialog? upgradeDialog;

    /// <summary>The effect of the last upgrade, and the way to the alley after it. The next one cuts both short.</summary>
    private Lifetime? upgrading;

    public event ViewStatsButtonPressHandler? onViewStatsPress;

    public event Action<string>? onGotoStore;

    /// <summary>What the scheme earns may have changed.</summary>
    public event Action? onSchemeCardUpdated;

    [Authored]
    public LayerableComponentSet layerableUpgradeButton { get; private set; } = new();

    /// <summary>The whole tile, for the tutorial to lift.</summary>
    public LayerableComponentSet ftueLayerables { get; } = new(nameof(SchemeCardView));

    public string cardId => card.upgradeableId;

    public bool isInFtue => panelBG.Layer == ftueLayer;

    public bool upgradeAnimationComplete { get; private set; }

    public SchemeCardState state =>
        !card.isUnlocked ? SchemeCardState.Locked
        : earnings!.scheme is not { } scheme ? SchemeCardState.NotInEpisode
        : scheme.businessSavedData.isAutomated ? SchemeCardState.Automated
        : SchemeCardState.CanAutomate;

    private IEnumerable<IView> OpenViews => services.viewManager.TryGetAll<IView, IViewData>();

    public void Init(VantorCurrency card, ScreenServices services)
    {
        (this.card, this.services) = (card, services);
        earnings = new SchemeEarnings(card, services, SchemeEarnings.FormatCashPayouts);
        earnings.Follow(lifetime, HandleChange);
        viewStatsButton.onClick += HandleStatsButtonPress;
        upgradePrice.button.onClick += HandleUpgradePress;
        ftueLayerables.Add(layerableElements);
        ftueLayerables.Add(layerableText);
        HandleChange();
    }

    /// <summary>Comes after the tile's own sets have been layered, since the card lies above them.</summary>
    public CardView SetupSchemeCard()
    {
        cardView = lifetime.AddCard(services, cardId, cardContainer);
        cardView.Init(card, services);
        cardView.PutOnCardLayers(services.layerManager);
        cardView.onPress += (_, _) => HandleStatsButtonPress();
        ftueLayerables.Add(cardView.ftueLayerables);
        return cardView;
    }

    public void UpdateNewTag() => cardView?.UpdateNewTag();

    public void EnableFtueUpgradeButton() => UpdateButtons();

    /// <summary>A tile that is out of sight ignores all changes, and catches up here.</summary>
    protected override void OnEnabled()
    {
        if (earnings is not null)
            Refresh();
    }

    /// <summary>The season's books above the tiles count each scheme, also one whose tile is scrolled out of sight.</summary>
    private void HandleChange()
    {
        if (Object.IsActive)
            Refresh();
        if (Object.Parent is { IsActive: true } && state is SchemeCardState.Automated or SchemeCardState.CanAutomate)
            onSchemeCardUpdated?.Invoke();
    }

    private void Refresh()
    {
        var shared = services.shared;
        for (var i = 0; i < stateContainers.Length; i++)
            stateContainers[i].IsActiveSelf = i == (int)state;
        foreach (var icon in amountIcons)
            icon.Grey = card.isUnlocked ? 0 : 1;
        if (card.isUnlocked)
            panelBG.Picture = services.viewDataManager.OfRarity(card).panelBGSprite;

        (payoutAmountText.Text, timeToGenerateText.Text) = (earnings!.payout, earnings.cycleTime);
        if (state is SchemeCardState.Automated)
            automatedValues.Show(earnings.perSecond, earnings.nextPerSecond, card, shared);
        else if (state is SchemeCardState.CanAutomate)
            canAutomateCurrentValueLabel.Text = earnings.perSecond;

        multiplierContainer.IsActiveSelf = card.isUnlocked;
        multiplierValues.Show(card.MainModifierAt(card.isMaxLevel ? card.currentLevel : card.currentLevel + 1), card, shared);
        UpdateButtons();
    }

    private void UpdateButtons()
    {
        viewStatsButton.Object.IsActiveSelf = card.isUnlocked;
        upgradePrice.Object.IsActiveSelf = card.isUnlocked && !card.isMaxLevel;
        upgradePrice.Show(card, services);
    }

    private void HandleStatsButtonPress()
    {
        if (!isInFtue)
            onViewStatsPress?.Invoke(card, services.viewDataManager.OfCard(cardId));
    }

    private void HandleUpgradePress()
    {
        if (upgradeDialog is { IsAlive: true } || card.isMaxLevel)
            return;

        if (card.CanUpgrade())
            AskToUpgrade();
        else
            CardFlows.OfferWhatIsMissing(services, card, HandleUpgradePress, productId => onGotoStore?.Invoke(productId));
    }

    private void AskToUpgrade()
    {
        upgradeDialog = services.OpenWindow<SchemeCardUpgradeDialog>(dialog =>
            dialog.Init(card, multiplierValues.current, multiplierValues.next, services)
        );
        upgradeDialog.onUpgradePress += HandleSchemeCardUpgradeDialogUpgrade;
    }

    private void HandleSchemeCardUpgradeDialogUpgrade()
    {
        if (upgradeDialog is not { } dialog)
            return;

        upgradeDialog = null;
        services.dialogManager.Remove(dialog, DialogRemoveParameters.AtOnce, null);
        if (!card.TryUpgrade(services.screenController.content.currentSeason))
            return;

        upgradeAnimationComplete = false;
        upgrading?.End();
        upgrading = lifetime.Nested();
        var effect = services.viewDataManager.Get<SchemeCardUpgradeEffectViewData>();
        CardUpgradeEffectView.Show(
            upgrading,
            services,
            effect,
            (cardContainer, isInFtue ? ftueLayer : effectLayer),
            onWhite: null,
            FinishUpgrade
        );
    }

    private void FinishUpgrade()
    {
        upgradeAnimationComplete = true;
        upgrading!.Run(LeaveAfterLastUpgrade());
    }

    private IEnumerator LeaveAfterLastUpgrade()
    {
        while (OpenViews.FirstOrDefault(IsUpgrade) is { } open)
            yield return new Until(() => !services.viewManager.IsManaging(open));

        if (services.screenController.currentScreen is not (ScreenId.SchemeCards or ScreenId.Scheme))
            yield break; // the player has gone elsewhere

        foreach (var details in OpenViews.OfType<CardDialog>())
            details.HandleClosePress(playSound: false); // a quick hand has opened it, and it would lie over the alley
        services.presentationManager.InitUpgradingCardUnlockPresentation(
            services.currencyManager.GetCurrencyConnector(card.upgradeableId),
            null
        );
    }

    private static bool IsUpgrade(IView view) =>
        view is CardUpgradeEffectView or SchemeCardUpgradeDialog or NotEnoughCurrencyDialog;
}

[Authored]
public sealed class SchemeCardViewData : ViewDataTemplate;

[Authored]
public sealed class SchemeCardUpgradeEffectViewData : ViewDataTemplate;

/// <summary>The upgrade effect in the size of a scheme's card.</summary>
public sealed class SchemeCardUpgradeEffectView : CardUpgradeEffectView;
