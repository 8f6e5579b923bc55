using System.Numerics;
using Tessaro.Engine;
using Tessaro.Services.Localization;

namespace Vantor;

/// <summary>A gang or support card in full: its figure, its perks, and the buttons to upgrade and to burn it.</summary>
public sealed partial class CardDetailsDialog : CardDialog
{
    /// <summary>With the gap above them.</summary>
    private const float HeightOfButtons = 136;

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
    private SceneObject buttons = null!;

    [Authored]
    private UpgradePriceButton upgradePrice = null!;

    [Authored]
    private TzoButton burnButton = null!;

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

        if (card.CanUpgrade())
            Upgrade();
        else if (!IsUpgrading) // the row of upgrades is over, and the alley is about to show them
            CardFlows.OfferWhatIsMissing(services, card, HandleUpgradePress, LeaveForStore);
    }

    public void HandleBurnPress()
    {
        upgrading?.End();
        services.audioController.PlaySFXSound(VantorAudioDataBase.BACK);
        onBurnCardsPress?.Invoke(card.upgradeableId);
    }

    /// <summary>For a card that is only looked at, as in an offer.</summary>
    public void HideUpgradeButtons()
    {
        buttons.IsActiveSelf = false;
        Transform.Size -= new Vector2(0, HeightOfButtons);
    }

    /// <summary>The alley shows the upgrade also to a player who doesn't watch its effect to the end.</summary>
    protected override void Close()
    {
        if (IsUpgrading)
            FinishUpgrade();
        else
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
        upgrading?.End();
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

    private void FinishUpgrade()
    {
        upgrading!.End();
        upgradeAnimationComplete = true;
        Refresh();
        onUpgradePress?.Invoke(card.upgradeableId);
        services.presentationManager.InitUpgradingCardUnlockPresentation(
            services.currencyManager.GetCurrencyConnector(card.upgradeableId),
            () => HandleClosePress(playSound: false)
        );
    }
}

[Authored]
public sealed class CardDetailsDialogData : ViewDataTemplate, IFtueHintDisplayViewData;

[Authored]
public sealed class CardDetailsDialogViewParameters : CardTagParameters;
