namespace Vantor.Play;

/// <summary>
/// Plays like a person with some sense: collects what is ready, claims goals, buys what pays back soonest, saves for
/// the next scheme, and keeps beer for the cards that a scheme or a goal asks for. Never spends money.
/// </summary>
internal sealed partial class SensiblePlayer(Loader game, IHands? hands = null)
{
    private const string Cash = CurrencyIds.Cash;
    private const string Beer = CurrencyIds.Beer;
    private const int MostPurchases = 60;

    /// <summary>Of the cash. What costs no more is bought at once, however little it brings.</summary>
    private const double SmallChange = 0.01;

    /// <summary>Of the cash.</summary>
    private const double MostForGoal = 0.4;

    private readonly IHands hands = hands ?? new ModelHands(game);

    /// <summary>Upgrades only the cards that a scheme or a goal asks for. A rich player would otherwise use up what later goals need.</summary>
    public bool HoardsCards { get; init; }

    /// <summary>Buys crates for eggs and single cards for beer.</summary>
    public bool Shops { get; init; }

    /// <summary>Finished goals that are left unclaimed, for a play to click.</summary>
    public Func<IGoal, bool> Leaves { get; init; } = _ => false;

    private VantorCurrencyManager Currencies => game.Services.currencyManager;

    private VantorEconomy Economy => game.Services.economy;

    private Episode Season => game.Episode!;

    private IEnumerable<VantorScheme> Schemes => Season.businesses.Cast<VantorScheme>();

    /// <summary>Does everything that is worth doing right now.</summary>
    /// <param name="isLeaving">True spends all cash, because it would lie idle until the next visit.</param>
    public void Act(bool isLeaving)
    {
        foreach (var scheme in Schemes)
            hands.Collect(scheme);

        ClaimGoals();
        if (game.Logic.IsInEvent() || game.Logic.content!.vantorContentSavedData.totalSeasonsCompleted > 0)
            OpenFreeCrate(); // the first season has no free crate
        if (Shops)
            Shop();
        UpgradeCards();
        SpendCash(isLeaving);
        ClaimGoals();
    }

    private static bool IsAutomated(IBusiness scheme) => scheme.businessSavedData.isAutomated;

    private static bool IsBought(IBusiness scheme) => scheme.businessSavedData.isPurchased;

    private static double Price(IBusiness scheme) => IsBought(scheme) ? scheme.costToAutomate : scheme.costToBuy;

    private void ClaimGoals()
    {
        for (var slot = 0; slot < Season.goals.Length; slot++)
            while (Season.goals[slot] is { canClaim: true } goal && !Leaves(goal))
            {
                hands.ClaimGoal(slot);
                if (Season.goals[slot] == goal)
                    break; // the goal waits for the server to roll its crate
            }
    }

    /// <summary>Opens the free crate if it is due. The model doesn't check the time; its caller must.</summary>
    public void OpenFreeCrate()
    {
        var content = game.Logic.content!;
        var crate = (TimerGachaReward)game.Services.rewardManager.GetReward(content.vantorContentData.timerGachaId);
        var nextOpening =
            content.vantorContentSavedData.timerGachaLastOpenedTime + crate.timerGachaRewardData.durationInMilliseconds;
        if (game.Services.timerService.GetUnixTimeStampInMilliseconds() >= nextOpening)
            hands.Open(crate);
    }

    /// <summary>Upgrades the cards that a scheme needs, then those that a goal asks for, then the cheapest.</summary>
    private void UpgradeCards()
    {
        var needed = Schemes.SelectMany(MissingLevels).ToHashSet();
        var cards = Currencies
            .GetAllVantorCurrencies()
            .Where(card => card.isUnlocked && !card.isMaxLevel && card.Has(card.GetUpgradeRequirement(card.upgradeableId)))
            .OrderBy(card => !needed.Contains(card.upgradeableId))
            .ThenBy(card => !IsAskedFor(card))
            .ThenBy(card => card.GetUpgradeRequirement(Beer))
            .ThenBy(card => card.upgradeableId, StringComparer.Ordinal)
            .ToArray();

        foreach (var card in cards)
        {
            if (HoardsCards && !needed.Contains(card.upgradeableId) && !IsAskedFor(card) && !IsBeerToBeSpent)
                return;

            if (card.CanUpgrade())
                hands.Upgrade(card);
            else if (needed.Contains(card.upgradeableId))
                return; // save the beer for this card
        }
    }

    private IEnumerable<string> MissingLevels(VantorScheme scheme)
    {
        if (IsAutomated(scheme) || !scheme.hasSchemeCard)
            return [];

        var balance = scheme.businessBalanceData;
        return from requirement in IsBought(scheme)
                ? balance.upgradeableCurrencyAutomationRequirements
                : balance.upgradeableCurrencyBuyRequirements
            let level = IsBought(scheme)
                ? scheme.GetUpgradeableCurrencyRequirementLevelForAutomation(requirement)
                : scheme.GetUpgradeableCurrencyRequirementLevelForPurchase(requirement)
            where Currencies.GetVantorCurrency(requirement.upgradeableCurrencyId).currentLevel < level
            select requirement.upgradeableCurrencyId;
    }

    private bool IsBeerToBeSpent =>
        Season.goals.Any(goal => goal is { canClaim: false, goalData: SpendCurrencyGoalData { currencyId: Beer } });

    private bool IsAskedFor(VantorCurrency card) =>
        Season.goals.Any(goal =>
            goal is { canClaim: false }
            && goal.goalData switch
            {
                GetUpgradesForSpecificCurrencyGoalData asked => asked.currencyId == card.upgradeableId,
                VantorUpgradeCurrencyOfTypeGoalData asked => asked.currencyType == VantorCurrencyType.All
                    || asked.currencyType == card.currencyType,
                UpgradeAnyCurrencyGoalData => true,
                _ => false,
            }
        );

    private void SpendCash(bool isLeaving)
    {
        double? savingFor = null;
        foreach (var scheme in Schemes.Where(scheme => !IsAutomated(scheme) && scheme.hasSchemeCard).OrderBy(Price).ToArray())
        {
            if (scheme.CanBuy())
                hands.Buy(scheme);
            else if (scheme.CanAutomate())
                hands.Automate(scheme);
            else if (!MissingLevels(scheme).Any() && !Currencies.HasCurrencyAmount(Cash, Price(scheme)))
                savingFor ??= Price(scheme);
        }

        BuyForGoals();
        var income = Schemes.Where(IsBought).Sum(scheme => scheme.payoutCurrencyPerSecond);
        for (var i = 0; i < MostPurchases && FindBestOffer() is { } offer; i++)
        {
            var delays = (savingFor + offer.Cost) / (income + offer.Gain) >= savingFor / Math.Max(income, 1e-9);
            if (delays && !isLeaving)
                return;

            hands.BuyCustomers(offer.Scheme, offer.Customers);
            income += offer.Gain;
        }
    }

    private void BuyForGoals()
    {
        foreach (var goal in Season.goals)
        {
            if (goal?.goalData is not GetCustomersForSpecificBusinessGoalData data)
                continue;

            var scheme = (VantorScheme)Season.GetBusiness(data.businessId);
            var missing = Math.Min(scheme.CustomersToBonus(), (int)goal.targetProgression - scheme.businessSavedData.progression);
            if (IsBought(scheme) && missing > 0 && Cost(scheme, missing) <= MostForGoal * Currencies.GetCurrencyAmount(Cash))
                hands.BuyCustomers(scheme, missing);
        }
    }

    private double Cost(VantorScheme scheme, int customers) => Economy.GetIncrementProgressionCost(customers, scheme, true);

    private Offer? FindBestOffer() =>
        Schemes
            .Where(IsBought)
            .SelectMany(scheme =>
                new[] { 1, scheme.CustomersToBonus() }
                    .Distinct()
                    .Where(_ => scheme.CustomersToBonus() > 0)
                    .Select(n => Consider(scheme, n))
            )
            .Where(offer => Currencies.HasCurrencyAmount(Cash, offer.Cost))
            .OrderBy(offer => offer.Cost / offer.Gain)
            .Cast<Offer?>()
            .FirstOrDefault();

    private Offer Consider(VantorScheme scheme, int customers)
    {
        var cost = Cost(scheme, customers);
        var levels = customers == scheme.CustomersToBonus() ? 1 : 0;
        var owned = scheme.businessSavedData.progression;
        var rate =
            Economy.GetPayout(scheme, true, levels, Season)
            * (owned + customers)
            / owned
            / Economy.GetSpeed(scheme, true, levels, Season);
        var gain = rate - scheme.payoutCurrencyPerSecond;
        var isSmallChange = cost < SmallChange * Currencies.GetCurrencyAmount(Cash);
        return new(scheme, customers, cost, isSmallChange ? Math.Max(gain, cost) : gain);
    }

    private readonly record struct Offer(VantorScheme Scheme, int Customers, double Cost, double Gain);
}
