using Tessaro.Engine;
using Tessaro.Services.Localization;

namespace Vantor;

/// <summary>Wendel explains a new card or currency. Only its button closes it.</summary>
public sealed class FtueNewCardsDialog : GenericDialog
{
    private const float RoomForHeader = 62;
    private const float Spacing = 10;

    [Authored]
    private Label messageLabel = null!;

    private bool isClosing;

    /// <summary>The subscriber removes the dialog.</summary>
    public event Action? onCloseDialog;

    private FtueNewCardsDialogData Data => services.viewDataManager.Get<FtueNewCardsDialogData>();

    public void InitAssignedCards(ScreenServices services)
    {
        Begin(services);
        AddHeading("NewCard.title.both", "NewCard.both");
        AddSection<FtueNewCardsSection, FtueNewCardsSectionData>().Init(Data.schemeCardId, Data.gangCardId, services);
        End();
    }

    public void InitCard(string cardId, ScreenServices services)
    {
        Begin(services);
        var card = services.currencyManager.IsVantorCurrency(cardId) ? services.currencyManager.GetVantorCurrency(cardId) : null;
        var kind = card?.currencyType.ToString().ToLowerInvariant()
            ?? (cardId == services.viewDataManager.Get<SharedViewData>().softCurrencyId ? "beer" : "eggs");
        AddHeading(
            $"NewCard.title.{(card is null ? "currency" : kind)}",
            $"NewCard.{(Data.explainedCardIds.Contains(cardId) ? cardId : kind)}"
        );
        AddSection<FtueNewSingleCardSection, FtueNewSingleCardSectionData>().Init(cardId, services);

        if (card is { currencyType: VantorCurrencyType.Gang })
            ExplainGangCard(card);
        else if (card is { currencyType: VantorCurrencyType.Scheme })
            ExplainSchemeCard(card);
        else
            AddText(new LocalizableString($"NewCard.info.{kind}"));
        End();
    }

    public override void HandleBackButtonPressed() { }

    public void HandleCloseDialog()
    {
        if (isClosing)
            return;

        isClosing = true;
        services.audioController.PlaySFXSound(VantorAudioDataBase.CONFIRM);
        onCloseDialog?.Invoke();
    }

    private void Begin(ScreenServices services)
    {
        Init(services, Spacing, closeOnUnderlayPress: false);
        AddSpacer(RoomForHeader);
    }

    private void AddHeading(string titleId, string messageId)
    {
        messageLabel.Text = new LocalizableString(messageId);
        AddSection<FtueNewCardsTitleSection, FtueNewCardsTitleSectionData>().Init(new LocalizableString(titleId));
    }

    /// <summary>The scheme that the character opens or runs, and the card's perk.</summary>
    private void ExplainGangCard(VantorCurrency card)
    {
        var id = card.upgradeableId;
        if (Schemes().FirstOrDefault(scheme => scheme.GetSchemeBuyRequirement()?.upgradeableCurrencyId == id) is { } opened)
        {
            var scheme = services.viewDataManager.OfScheme(opened.businessData.id);
            AddRow(
                scheme.schemeIconWithBacking,
                new LocalizableString(id == Data.gangCardId ? "Shared.automate" : "NewCard.opens"),
                scheme.localizedName
            );
        }

        var (modifier, shared) = (card.MainModifier(), services.viewDataManager.Get<SharedViewData>());
        AddRow(
            services.GetBonusSlotViewData(modifier.modifierCategory).modifierCategoryIcon,
            shared.GetLocalizedPowerLoc(modifier.modifierCategory),
            modifier.IsNeutralAt(card.currentLevel)
                ? new LocalizableString("NewCard.afterUpgrade")
                : shared.GetMultiplierText(modifier.modifierType, modifier.GetAmount(card.currentLevel))
        );
    }

    /// <summary>Who opens the scheme.</summary>
    private void ExplainSchemeCard(VantorCurrency card)
    {
        if (
            Schemes()
                .FirstOrDefault(scheme => scheme.GetSchemeUnlockRequirement() == card.upgradeableId)
                ?.GetSchemeBuyRequirement()
            is not { } needed
        )
            return;

        var character = services.GetCardViewData(needed.upgradeableCurrencyId);
        AddRow(character.spriteSmall, new LocalizableString("NewCard.openedBy"), character.localizedName);
    }

    /// <summary>None during the fire, when there is no season.</summary>
    private IEnumerable<VantorScheme> Schemes() =>
        services.screenController.currentEpisode?.businesses.OfType<VantorScheme>() ?? [];

    private void AddRow(Picture? icon, string title, string value) =>
        AddSection<FtueNewCardInfoSection, FtueNewCardInfoSectionData>().Init(icon, title, value);

    private void End()
    {
        AddButton(services.viewDataManager.Get<SharedViewData>().localizedContinue, GenericButtonColor.Green, HandleCloseDialog)
            .SetButtonName("ContinueButton");
        FinalizeSections();
    }
}
