using System.Numerics;
using Tessaro.Core;
using Tessaro.Engine;
using Tessaro.Services.Localization;

namespace Vantor;

/// <summary>A scheme's books: what it earns, who runs it, and which gang cards help it.</summary>
public sealed class SchemeCardDetailsDialog : CardDialog
{
    private const float HeightWithoutFavourites = 544;

    [Authored]
    private Sprite associatedSchemeRenderer = null!;

    [Authored]
    private Label levelLabel = null!;

    [Authored]
    private Label cashPayoutValue = null!;

    [Authored]
    private Label timePayoutValue = null!;

    [Authored]
    private TzoButton entityButton = null!;

    [Authored]
    private MiniCardWithLevel mainCharacterCard = null!;

    /// <summary>Where the character stands beside its speech bubble.</summary>
    [Authored]
    private Transform manualPlace = null!;

    [Authored]
    private SceneObject automatedCashPerSecondContainer = null!;

    [Authored]
    private SceneObject canAutomateCashPerSecondContainer = null!;

    [Authored]
    private SceneObject notAvailableContainer = null!;

    [Authored]
    private ValueStep automatedValues = null!;

    /// <summary>Says that the scheme's own card brings the next value, and not the character's above it.</summary>
    [Authored]
    private Label automatedRate = null!;

    [Authored]
    private Label notAvailableLabel = null!;

    [Authored]
    private TzoButton automateButton = null!;

    [Authored]
    private Sprite autoCircle = null!;

    [Authored]
    private Animator autoCircleAnimator = null!;

    /// <summary>What the autopilot costs, or which level its card lacks.</summary>
    [Authored]
    private Label automationTerms = null!;

    [Authored]
    private SceneObject favourites = null!;

    [Authored]
    private Transform characterColumnContainer = null!;

    /// <summary>They move together where the scheme is nobody's favourite.</summary>
    [Authored]
    private Transform[] panels = [];

    /// <summary>Where they stand then.</summary>
    [Authored]
    private Transform[] placesWithoutFavourites = [];

    private static readonly LocalizableString Level = new("Scheme.level");
    private static readonly LocalizableString AutomationPrice = new("Cards.scheme.automationPrice");
    private static readonly LocalizableString AutomationLevel = new("Cards.scheme.automationLevel");
    private static readonly LocalizableString PerSecond = new("Cards.scheme.perSecond");
    private static readonly LocalizableString PerSecondNext = new("Cards.scheme.perSecondNext");

    private SchemeEarnings earnings = null!;
    private Vector2 automatedPlace;

    /// <summary>The card that the autopilot needs; null until the scheme has been opened.</summary>
    private VantorCurrency? MainCharacter =>
        earnings.scheme is { businessStateType: not BusinessStateType.WaitToBuy } scheme
        && scheme.businessBalanceData.upgradeableCurrencyAutomationRequirements is [var first, ..]
            ? services.currencyManager.GetVantorCurrency(first.upgradeableCurrencyId)
            : null;

    private bool IsAutomated => earnings.scheme?.businessStateType is BusinessStateType.AutoCollect;

    public void Init(VantorCurrency card, ScreenServices services)
    {
        InitCard(card, services);
        earnings = new SchemeEarnings(card, services, NumberFormatter.FormatDouble);
        automatedPlace = entityButton.Transform.Offset;
        associatedSchemeRenderer.Picture = services.viewDataManager.OfCard(card.upgradeableId).spriteSmall;
        var helpers = AddAssociatedCards();
        if (helpers.IsEmpty)
            CloseUp();
        layerables = new([layerableElements, helpers.layerableElements, layerableText, helpers.layerableText]);

        entityButton.onClick += HandleCharacterPress;
        automateButton.onClick += HandleAutomatePress;
        earnings.Follow(lifetime, Refresh);
        if (MainCharacter is { } character)
            lifetime.FollowCard(services.currencyManager, character, Refresh);
        Refresh();
    }

    private SchemeDetailsAssociatedCardsView AddAssociatedCards()
    {
        var schemeId = card.cardData.GetAssociatedSchemeId(services.dataManager)!;
        var helpers = lifetime.AddView<SchemeDetailsAssociatedCardsView>(services, characterColumnContainer);
        helpers.Init(services.dataManager.GetData<IBusinessData>(schemeId), services.viewDataManager.OfRarity(card), services);
        helpers.onCardPress += HandleCardPress;
        return helpers;
    }

    private void CloseUp()
    {
        favourites.IsActiveSelf = false;
        Transform.Size = new(Transform.Size.X, HeightWithoutFavourites);
        foreach (var (panel, place) in panels.Zip(placesWithoutFavourites))
            (panel.Offset, panel.Size) = (place.Offset, place.Size);
    }

    private void Refresh()
    {
        var data = services.viewDataManager.Get<SchemeCardDetailsDialogData>();
        var isOpened = earnings.scheme is { businessSavedData.isPurchased: true };
        (cashPayoutValue.Text, timePayoutValue.Text) = (earnings.payout, earnings.cycleTime);
        levelLabel.Text = Level.FormatLocalized(card.shownLevel);
        automatedRate.Text = card.isMaxLevel ? PerSecond : PerSecondNext.FormatLocalized(card.shownLevel, card.shownLevel + 1);
        automatedCashPerSecondContainer.IsActiveSelf = IsAutomated;
        canAutomateCashPerSecondContainer.IsActiveSelf = isOpened && !IsAutomated;
        notAvailableContainer.IsActiveSelf = !isOpened;
        notAvailableLabel.Text = earnings.scheme is null ? data.notInEpisodeLocId : data.notYetStartedLocId;
        ShowMainCharacter();

        if (IsAutomated)
            automatedValues.Show(
                earnings.perSecond,
                earnings.nextPerSecond ?? services.shared.localizedMaxExclamation,
                card,
                services.shared
            );
        else if (isOpened)
            ShowAutomationOffer((VantorScheme)earnings.scheme!);
    }

    private void ShowMainCharacter()
    {
        entityButton.Object.IsActiveSelf = MainCharacter is not null;
        entityButton.Transform.Offset = IsAutomated ? automatedPlace : manualPlace.Offset;
        if (MainCharacter is { } character)
            mainCharacterCard.Show(character, services);
    }

    private void ShowAutomationOffer(VantorScheme scheme)
    {
        var requirement = scheme.businessBalanceData.upgradeableCurrencyAutomationRequirements.FirstOrDefault();
        automationTerms.Text =
            requirement is null || scheme.MeetsAutomationUnlockRequirements()
                ? AutomationPrice.FormatLocalized(NumberFormatter.FormatDouble(scheme.costToAutomate))
                : AutomationLevel.FormatLocalized(scheme.GetUpgradeableCurrencyRequirementLevelForAutomation(requirement) + 1);
        var canAutomate = scheme.CanAutomate();
        autoCircle.Grey = canAutomate ? 0 : 1;
        autoCircleAnimator.SetBool("Call", canAutomate);
    }

    private void HandleCharacterPress()
    {
        if (IsAutomated)
            HandleCardPress(MainCharacter!);
        else
            HandleAutomatePress();
    }

    private void HandleAutomatePress()
    {
        var dialog = services.OpenWindow<AutomationDialog>(made =>
            made.Init((VantorScheme)earnings.scheme!, MainCharacter, services)
        );
        dialog.onUnlockPress += HandleClosePress;
        dialog.onAutomatePress += HandleAutomationAutomatePress;
        dialog.onCardDialogClose += Leave;
    }

    private void HandleAutomationAutomatePress(string schemeId)
    {
        if (earnings.scheme!.CanAutomate())
            earnings.scheme.Automate();

        Leave();
        var toScheme = AutoScrollParameters.Locking(AutoScrollAlignment.TargetVisible);
        services.screenController.ScrollToScheme(schemeId, switchToHomeScreen: true, toScheme, onComplete: null);
    }

    private void HandleCardPress(VantorCurrency helper)
    {
        services.audioController.PlaySFXSound(VantorAudioDataBase.INSPECT_CARD);
        var details = services.ShowCardDetails(helper);
        details.onBurnCardsPress += _ => Leave();
        details.onGotoStore += _ => Leave();
        details.onUpgradePress += _ =>
        {
            if (helper.LeadsAwayWhenUpgraded())
                Leave();
        };
    }

    private void Leave() => HandleClosePress(playSound: false);
}

[Authored]
public sealed class SchemeCardDetailsDialogData : ViewDataTemplate, IFtueHintDisplayViewData
{
    [Authored]
    public LocalizableString notInEpisodeLocId { get; private set; } = null!;

    [Authored]
    public LocalizableString notYetStartedLocId { get; private set; } = null!;
}
