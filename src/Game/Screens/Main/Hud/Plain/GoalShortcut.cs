namespace Vantor;

/// <summary>
/// Goals ask for autopilots and better cards, which have no screen yet, and pay with the card of the next scheme. So a tap on
/// such a goal gets what it asks for, at the usual price.
/// </summary>
internal sealed class GoalShortcut(IGoalData goal, Episode season, VantorCurrencyManager currencies)
{
    public bool IsReady => Scheme?.CanAutomate() ?? Card is not null;

    /// <summary>From 0 to 1: how much of the autopilot's price the player has; null for other goals.</summary>
    public double? Savings =>
        Scheme is not { } scheme ? null
        : scheme.businessSavedData.isPurchased
            ? Math.Min(1, currencies.GetCurrencyAmount(scheme.businessBalanceData.automateCurrencyId) / scheme.costToAutomate)
        : 0;

    private IBusiness? Scheme =>
        goal switch
        {
            AutomateSpecificBusinessGoalData one => season.GetBusiness(one.businessId),
            AutomateBusinessesGoalData => season
                .businesses.Where(scheme => !scheme.businessSavedData.isAutomated)
                .MinBy(scheme => scheme.costToAutomate),
            _ => null,
        };

    private VantorCurrency? Card =>
        currencies.GetAllVantorCurrencies().FirstOrDefault(card => IsAskedFor(card) && card.isUnlocked && card.CanUpgrade());

    public void Take()
    {
        if (Scheme is { } scheme)
            scheme.Automate();
        else
            Card?.Upgrade();
    }

    private bool IsAskedFor(VantorCurrency card) =>
        goal switch
        {
            GetUpgradesForSpecificCurrencyGoalData asked => asked.currencyId == card.upgradeableId,
            VantorUpgradeCurrencyOfTypeGoalData asked => asked.currencyType == VantorCurrencyType.All
                || asked.currencyType == card.currencyType,
            UpgradeAnyCurrencyGoalData => true,
            _ => false,
        };
}
