using Tessaro.Engine;

namespace Vantor;

/// <summary>What a scheme needs before it can be bought: its own card, and the card of the character who runs it.</summary>
public sealed class SchemeRequirementsDialog : RequiredCardDialog
{
    [Authored]
    private Sprite entityBGPanel = null!;

    [Authored]
    private Sprite entityPanel = null!;

    [Authored]
    private Sprite schemeEntitySprite = null!;

    [Authored]
    private Sprite gangEntitySprite = null!;

    [Authored]
    private Label explanation = null!;

    private int requiredLevel;

    /// <summary>The player buys the scheme.</summary>
    public event Action? onSchemeActivate;

    /// <summary>The player wants to upgrade the scheme card with this id. The subscriber leads to it.</summary>
    public event Action<string>? onUpgradeCard;

    protected override Step NextStep =>
        !scheme.hasSchemeCard || card is { isUnlocked: false } ? Step.Unlock
        : card?.currentLevel < requiredLevel ? Step.Upgrade
        : Step.Pay;

    protected override bool CanPay => scheme.CanBuy();

    private string MissingCardId => scheme.hasSchemeCard ? card!.upgradeableId : scheme.GetSchemeUnlockRequirement();

    /// <summary>Opens the dialog, which then removes itself.</summary>
    public static SchemeRequirementsDialog Show(VantorScheme scheme, ScreenServices services) =>
        services.OpenWindow<SchemeRequirementsDialog>(made => made.Init(scheme, services));

    public void Init(VantorScheme scheme, ScreenServices services)
    {
        VantorCurrency? required = null;
        if (scheme.GetSchemeBuyRequirement() is { } requirement)
        {
            required = services.currencyManager.GetVantorCurrency(requirement.upgradeableCurrencyId);
            requiredLevel = scheme.GetUpgradeableCurrencyRequirementLevelForPurchase(requirement);
        }

        Init(scheme, required, scheme.businessBalanceData.buyCurrencyId, scheme.costToBuy, services);
        if (!scheme.hasSchemeCard)
            lifetime.WhenUnlocked(
                services.currencyManager,
                services.currencyManager.GetVantorCurrency(scheme.GetSchemeUnlockRequirement()),
                Refresh
            );
    }

    protected override void ShowRequirements(Step step)
    {
        var views = services.viewDataManager;
        explanation.Text =
            step is Step.Unlock && GoalDescription.OfGoalThatPays(MissingCardId, services) is { } goal
                ? goal
                : services.shared.localizedSchemeReqDescription;
        var cardName = card is null ? "" : views.OfCard(card.upgradeableId).localizedName;
        ShowRequirements(
            (views.OfScheme(scheme.businessData.id).localizedName, scheme.hasSchemeCard),
            (
                requiredLevel > 0 ? $"{cardName} <nobr>{LevelText(requiredLevel)}</nobr>" : cardName,
                card is null || (card.isUnlocked && card.currentLevel >= requiredLevel)
            )
        );

        var gangCard = scheme.hasSchemeCard ? card : null;
        ShowPicture(
            gangCard ?? services.currencyManager.GetVantorCurrency(scheme.GetSchemeUnlockRequirement()),
            gangCard is null
        );
        ShowLevel(isCardPictured: gangCard is not null);
    }

    /// <summary>The scheme's slot buys it, and plays the sounds of its opening.</summary>
    protected override void Pay()
    {
        services.audioController.PlaySFXSound(VantorAudioDataBase.SUBCLICK);
        onSchemeActivate?.Invoke();
    }

    /// <summary>A scheme's card is upgraded on the screen of scheme cards, so the dialog closes and leads there.</summary>
    protected override bool LeadsToCard(VantorCurrency card)
    {
        if (card.currencyType is not VantorCurrencyType.Scheme)
            return false;

        HandleClosePress();
        onUpgradeCard?.Invoke(card.upgradeableId);
        return true;
    }

    /// <summary>The player is back at the scheme, and can buy it there.</summary>
    protected override bool ClosesAfterUpgrade(VantorCurrency card) => true;

    private void ShowPicture(VantorCurrency pictured, bool isSchemeCard)
    {
        var (pictures, rarity) = (
            services.viewDataManager.OfCard(pictured.upgradeableId),
            services.viewDataManager.OfRarity(pictured)
        );
        (entityBGPanel.Picture, entityPanel.Picture) = (rarity.panelBGSprite, rarity.smallEntityPanelSprite);
        (schemeEntitySprite.Enabled, gangEntitySprite.Enabled) = (isSchemeCard, !isSchemeCard);
        if (isSchemeCard)
            schemeEntitySprite.Picture = pictures.spriteLarge;
        else
            gangEntitySprite.Picture = pictures.spriteSmall;
    }
}

[Authored]
public sealed class SchemeRequirementsDialogData : ViewDataTemplate, IDialogViewData;
