using Tessaro.Engine;
using Tessaro.Services.Localization;

namespace Vantor;

/// <summary>A gang or support card in full: its figure, its perks, and the buttons to upgrade and to burn it.</summary>
public sealed partial class CardDetailsDialog : CardDialog
{
    private static readonly LocalizableString NothingToBurn = new("Burn.none");

    [Authored]
    private CardDetailsDialogViewParameters cardDetailsDialogViewParameters = null!;

    [Authored]
    private CardTags tags = null!;

    [Authored]
    private Sprite entityPanel = null!;

    [Authored]
    private Sprite associatedSchemeRenderer = null!;

    [Authored]
    private Transform entitySpriteGangSupport = null!;

    [Authored]
    private Transform cardUpgradeContainer = null!;

    [Authored]
    private UpgradeProgressView upgradeProgress = null!;

    [Authored]
    private UpgradeAttractView upgradeAttract = null!;

    [Authored]
    private UpgradePriceButton upgradePrice = null!;

    [Authored]
    private TzoButton burnButton = null!;

    [Authored]
    private SceneObject onlyLookingNote = null!;

    /// <summary>What lies above the figure.</summary>
    [Authored]
    private LayerableComponentSet layerableFront = new();

    [Authored, Layer]
    private int dialogOverlay;

    /// <summary>The effect of the last upgrade. The next one cuts it short.</summary>
    private Lifetime? upgrading;

    public event Action<string>? onBurnCardsPress;

    /// <summary>Raised with the card's id when the effect of an upgrade has ended, in a row of upgrades that of the last one.</summary>
    public event Action<string>? onUpgradePress;

    /// <summary>The upgrade is shown in the alley, so the dialogs beneath this one have to go, too.</summary>
    public event Action? onLeftForPresentation;

    [Authored]
    public LayerableComponentSet layerableUpgradeButton { get; private set; } = new();

    /// <summary>The whole dialog, for the tutorial to lift.</summary>
    public LayerableComponentSet ftueLayerables { get; } = new(nameof(CardDetailsDialog));

    public bool upgradeAnimationComplete { get; private set; }

    private bool IsUpgrading => upgrading is { HasEnded: false };

    public void Init(VantorCurrency card, ScreenServices services)
    {
        InitCard(card, services);
        layerables = new(layerableElements);
        ShowFace();
        AddFigure();
        layerables.Add(layerableFront);
        InitPerks();
        layerables.Add(layerableText);
        foreach (var layerable in layerables)
            ftueLayerables.Add(layerable);

        upgradeProgress.Init(card, services);
        upgradePrice.button.onClick += HandleUpgradePress;
        burnButton.onClick += HandleBurnPress;
        burnButton.onDisabledClick += () => services.Refuse(burnButton.Object, NothingToBurn);
        if (
            !services.screenController.content.vantorContentData.canSellCards || !services.IsFeatureEnabled(FeatureName.SellCards)
        )
            HideBurnButton();

        lifetime.FollowCard(services.currencyManager, card, Refresh);
        Refresh();
    }

    public void HandleUpgradePress()
    {
        if (card.isMaxLevel)
            return;

        if (IsUpgrading)
            EndEffect(); // the row goes on
        if (card.CanUpgrade())
            Upgrade();
        else
            CardFlows.OfferWhatIsMissing(services, card, HandleUpgradePress, LeaveForStore);
    }

    public void HandleBurnPress()
    {
        CutEffectShort();
        services.audioController.PlaySFXSound(VantorAudioDataBase.BACK);
        onBurnCardsPress?.Invoke(card.upgradeableId);
    }

    /// <summary>For a card that is only looked at, as in an offer.</summary>
    public void HideUpgradeButtons()
    {
        upgradePrice.Object.IsActiveSelf = burnButton.Object.IsActiveSelf = false;
        onlyLookingNote.IsActiveSelf = true;
    }

    protected override void Close()
    {
        CutEffectShort();
        base.Close();
    }

    private void ShowFace()
    {
        var (rarity, scheme) = (services.viewDataManager.OfRarity(card), services.GetAssociatedSchemeViewData(card));
        tags.Show(cardDetailsDialogViewParameters, rarity, card.currencyType);
        entityPanel.Picture = rarity.tallEntityPanelSprite;
        (associatedSchemeRenderer.Picture, associatedSchemeRenderer.Enabled) = (scheme?.spriteSmall, scheme is not null);
    }

    private void AddFigure()
    {
        var figure = services.MakeFigure(card, entitySpriteGangSupport.Object)
            ?? throw new InvalidOperationException($"The figure template of card {card.upgradeableId} is not assigned.");

        layerables.Add(figure.layerableElements);
    }

    private void HideBurnButton()
    {
        burnButton.Object.IsActiveSelf = false;
        upgradePrice.Transform.LocalPosition = upgradePrice.Transform.LocalPosition with { X = 0 };
    }

    private void Refresh()
    {
        if (!IsUpgrading)
            upgradeProgress.ShowLevelOr(upgradeAttract);
        upgradePrice.Show(card, services);
        if (IsUpgrading && services.presentationManager.IsTutorialPlaying)
            upgradePrice.button.Disable();
        UpdateGlobalMultiplierPerk();
        burnButton.SetEnabled(card.isOwned);
    }

    private void Upgrade()
    {
        upgrading = lifetime.Nested();
        upgradeAnimationComplete = false;
        card.TryUpgrade(services.screenController.content.currentSeason);

        // The old level stays until the card has turned white.
        upgradeAttract.Hide();
        upgradeProgress.ShowLevel();
        upgradeProgress.UpdateLabel(card.shownLevel - 1);
        var effect = services.viewDataManager.Get<CardUpgradeEffectViewData>();
        CardUpgradeEffectView.Show(
            upgrading,
            services,
            effect,
            (cardUpgradeContainer, dialogOverlay),
            ShowNewLevel,
            FinishUpgrade
        );
    }

    private void ShowNewLevel()
    {
        upgradeProgress.UpdateLabel(card.shownLevel);
        upgradeProgress.HideLevel();
        upgradeAttract.PlayEffect(card.shownLevel);
    }

    /// <summary>The upgrade has its consequences also for a player who doesn't watch to the end.</summary>
    private void CutEffectShort()
    {
        if (IsUpgrading)
            FinishUpgrade();
    }

    private void FinishUpgrade()
    {
        EndEffect();
        onUpgradePress?.Invoke(card.upgradeableId);
    }

    private void EndEffect()
    {
        upgrading!.End();
        upgradeAnimationComplete = true;
        Refresh();
        services.presentationManager.InitUpgradingCardUnlockPresentation(
            services.currencyManager.GetCurrencyConnector(card.upgradeableId),
            LeaveForPresentation
        );
    }

    private void LeaveForPresentation()
    {
        upgradePrice.button.Disable();
        HandleClosePress(playSound: false);
        onLeftForPresentation?.Invoke();
    }
}

[Authored]
public sealed class CardDetailsDialogData : ViewDataTemplate, IFtueHintDisplayViewData;

[Authored]
public sealed class CardDetailsDialogViewParameters : CardTagParameters;
