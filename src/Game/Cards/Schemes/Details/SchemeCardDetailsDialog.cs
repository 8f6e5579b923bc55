using System.Numerics;
using Tessaro.Core;
using Tessaro.Engine;
using Tessaro.Services.Localization;

namespace Vantor;

/// <summary>A scheme's books: what it earns, who runs it, and which gang cards help it.</summary>
public sealed class SchemeCardDetailsDialog : CardDialog
{
    [Authored]
    private Sprite associatedSchemeRenderer = null!;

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

    [Authored]
    private Label notAvailableLabel = null!;

    [Authored]
    private TzoButton automateButton = null!;

    [Authored]
    private Sprite autoCircle = null!;

    [Authored]
    private Animator autoCircleAnimator = null!;

    [Authored]
    private Transform characterColumnContainer = null!;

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

    private void Refresh()
    {
        var data = services.viewDataManager.Get<SchemeCardDetailsDialogData>();
        var isOpened = earnings.scheme is { businessSavedData.isPurchased: true };
        (cashPayoutValue.Text, timePayoutValue.Text) = (earnings.payout, earnings.cycleTime);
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
            ShowAutomationOffer(earnings.scheme!.CanAutomate());
    }

    private void ShowMainCharacter()
    {
        entityButton.Object.IsActiveSelf = MainCharacter is not null;
        entityButton.Transform.Offset = IsAutomated ? automatedPlace : manualPlace.Offset;
        if (MainCharacter is { } character)
            mainCharacterCard.Show(character, services);
    }

    /// <summary>The sign in the speech bubble turns while the autopilot can be had.</summary>
    private void ShowAutomationOffer(bool canAutomate)
    {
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
