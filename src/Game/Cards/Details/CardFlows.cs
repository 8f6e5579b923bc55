namespace Vantor;

/// <summary>Opens the dialogs about a card, and leads on to what follows them.</summary>
public static partial class CardFlows
{
    /// <summary>The dialog removes itself and leads to the stove or the store. Follow its events to do more.</summary>
    public static CardDetailsDialog ShowCardDetails(this ScreenServices services, VantorCurrency card)
    {
        var (dialog, close) = services.OpenDialog<CardDetailsDialog>(made => made.Init(card, services));
        dialog.onGotoStore += productId => services.screenController.GoToProduct(productId);
        dialog.onBurnCardsPress += cardId =>
        {
            close();
            GoToBurnCards(services, cardId);
        };
        return dialog;
    }

    /// <summary>The dialog removes itself.</summary>
    public static SchemeCardDetailsDialog ShowSchemeCardDetails(this ScreenServices services, VantorCurrency card) =>
        services.OpenDialog<SchemeCardDetailsDialog>(made => made.Init(card, services)).Dialog;

    /// <summary>The dialog removes itself, also when its button is pressed.</summary>
    public static GangPerkInfoDialog ShowGangPerkInfo(
        this ScreenServices services,
        string category,
        VantorCurrency? card,
        bool showUpgradeButton
    )
    {
        var (dialog, close) = services.OpenDialog<GangPerkInfoDialog>(made =>
            made.Init(category, card, showUpgradeButton, services)
        );
        dialog.onUpgradePress += close;
        return dialog;
    }

    /// <param name="button">Lies over the player's crystals.</param>
    internal static void ExplainCrystalsOn(this ScreenServices services, TzoButton button)
    {
        var crystals = services.viewDataManager.OfCurrency(CurrencyIds.Crystals);
        services.ExplainOn(button, button.Object, () => crystals.localizedDescription);
    }

    /// <summary>An upgrade that the player can't afford is still offered once the missing things can be bought.</summary>
    internal static bool OffersUpgrade(this ScreenServices services, VantorCurrency card) =>
        card.CanUpgrade() || (!card.isMaxLevel && services.IsFeatureEnabled(FeatureName.BuyCurrency));

    /// <summary>Its upgrade ends what the player was doing, so the dialogs from which its own was opened go, too.</summary>
    internal static bool LeadsAwayWhenUpgraded(this VantorCurrency card) =>
        card.character is VantorCharacter.Tobrin or VantorCharacter.Vesk || card.currencyType is VantorCurrencyType.Support;

    internal static void ExplainPower(ScreenServices services, VantorCurrency card)
    {
        var category = card.MainModifier().modifierCategory;
        services.audioController.PlaySFXSound(VantorAudioDataBase.WINDOW_OPEN);
        if (category == VantorEconomy.CATEGORY_CRYSTAL_POWER)
            ShowCrystalPower(services);
        else
            services.ShowGangPerkInfo(category, card, showUpgradeButton: false);
    }
}
