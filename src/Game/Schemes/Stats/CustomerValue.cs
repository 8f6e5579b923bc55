using Tessaro.Core;
using Tessaro.Engine;
using Tessaro.Services.Localization;

namespace Vantor;

/// <summary>What more customers bring to a scheme, with the bonus that they reach. The player compares schemes by this.</summary>
internal sealed class CustomerValue(ISeason season, IBusiness scheme, ScreenServices services)
{
    /// <summary>For a scheme with every bonus, which takes no more customers.</summary>
    public static readonly LocalizableString Full = new("Scheme.customer.full");

    /// <summary>In seconds. Nobody waits that long.</summary>
    public const double LongestTime = 100 * 24 * 3600;

    /// <summary>Of the cash.</summary>
    private const double SmallChange = 0.05;

    /// <summary>In seconds. What pays off within them is good, whatever else there is. Nor is it worth saving for longer.</summary>
    private const double Soon = 120;

    /// <summary>So many times sooner.</summary>
    private const double MuchSooner = 3;

    private static readonly LocalizableString First = new("Scheme.customer.first");
    private static readonly LocalizableString One = new("Scheme.customer.one");
    private static readonly LocalizableString Many = new("Scheme.customer.many");
    private static readonly LocalizableString Better = new("Scheme.customer.better");
    private static readonly LocalizableString Pays = new("Scheme.customer.pays");
    private static readonly LocalizableString PaysAtOnce = new("Scheme.customer.paysAtOnce");
    private static readonly LocalizableString PaysNext = new("Scheme.customer.paysNext");
    private static readonly LocalizableString NeverPays = new("Scheme.customer.neverPays");
    private static readonly LocalizableString Bonus = new("Scheme.customer.bonus");
    private static readonly LocalizableString PaysSooner = new("Scheme.customer.paysSooner");
    private static readonly LocalizableString SoonerAfterWait = new("Scheme.customer.soonerAfterWait");
    private static readonly LocalizableString AutopilotWaits = new("Scheme.customer.autopilotWaits");

    private readonly ModifierData modifier = ModifierOf(season, scheme);

    /// <summary>How many more customers the next bonus takes. 0 for a scheme with every bonus.</summary>
    public int MissingToBonus =>
        scheme.businessSavedData.GetBreakpointProgression(scheme.breakpointSequence).nextLevelProgression - Customers;

    /// <summary>How much the next bonus pays, for its picture.</summary>
    public string RewardCount => GoalReward.Count(Reward, services, IncomeGrowth);

    private int Customers => scheme.businessSavedData.progression;

    /// <summary>In seconds. Nothing pays off before the next one.</summary>
    private double Payout => Math.Max(1, scheme.speed);

    /// <summary>With what is still on its way to the bar: it can be spent, too.</summary>
    private double Cash => services.currencyManager.GetCurrencyAmount(scheme.businessBalanceData.progressionCurrencyId);

    private IRewardData? Reward =>
        scheme.breakpointSequence.breakpoints.ElementAtOrDefault(scheme.businessSavedData.breakpointLevel)
            is { breakpointData.rewardId: { Length: > 0 } id }
            ? services.dataManager.GetData<IRewardData>(id)
            : null;

    /// <summary>What all schemes will earn with the next bonus, as a multiple of what they earn now.</summary>
    private double IncomeGrowth =>
        scheme.businessSavedData.isAutomated && AutomatedIncome.PerSecond(season.businesses) is > 0 and var income
            ? 1 + GetGain(MissingToBonus) / income
            : 1;

    /// <summary>What each bonus of the scheme makes stronger.</summary>
    public static ModifierData ModifierOf(ISeason season, IBusiness scheme) =>
        season.seasonData.businessSeasonDatas.First(entry => entry.businessId == scheme.businessData.id).modifierDatas[0];

    /// <summary>Speaks of a scheme that isn't bought yet.</summary>
    public static string DescribeFirst(IBusiness scheme, ScreenServices services) =>
        First.FormatLocalized(SchemeEarnings.FormatCashPayouts(GetFirstGain(scheme, services)));

    /// <summary>What so many more customers bring, and whether the player had better wait for those who reach the next bonus.</summary>
    public string Describe(int customers)
    {
        if (MissingToBonus <= 0)
            return Full;

        var gain = SchemeEarnings.FormatCashPayouts(GetGain(customers));
        var value = $"{(customers == 1 ? One : Many).FormatLocalized(customers, gain)}<br>{DescribePayback(customers)}";
        if (customers == MissingToBonus)
            return $"{value}<br>{DescribeBonus()}";

        var withBonus = Math.Max(GetPayback(MissingToBonus), Payout);
        return GetPayback(customers) > 2 * withBonus && withBonus < LongestTime
            ? $"{value}<br>{Better.FormatLocalized(MissingToBonus, TimeFormatter.InSentence(withBonus))}"
            : value;
    }

    public string DescribePayback(int customers) =>
        GetPayback(customers) switch
        {
            <= 0 => PaysAtOnce,
            var seconds when seconds < Payout => PaysNext,
            var seconds when seconds < LongestTime => Pays.FormatLocalized(TimeFormatter.InSentence(seconds)),
            _ => NeverPays,
        };

    /// <summary>
    /// What the player had better buy first: an autopilot whose price these customers would take, or others who pay off much sooner. Null
    /// if there is nothing, or if these cost next to nothing or soon pay off; then a click may buy them at once.
    /// </summary>
    public string? DescribeBetter(int customers)
    {
        var (price, time) = (GetPrice(customers), GetTime(customers));
        if (price <= SmallChange * Cash || time <= Math.Max(Soon, Payout))
            return null;

        var hasAutopilots = services.screenController.content.vantorContentSavedData.automationEnabled;
        if (hasAutopilots && season.businesses.FirstOrDefault(HasToWait) is { } manual)
            return AutopilotWaits.FormatLocalized(NameOf(manual));

        var (best, shortest) = season
            .businesses.Select(other => (other, new CustomerValue(season, other, services).GetShortestTime()))
            .MinBy(pair => pair.Item2);
        if (shortest >= time / MuchSooner)
            return null;

        var isPayable = best.CanBuy() || best.CanIncrementProgression(1);
        return (isPayable ? PaysSooner : SoonerAfterWait).FormatLocalized(NameOf(best));

        bool HasToWait(IBusiness other) =>
            other.CanAutomate()
            && other.costToAutomate > Cash - price
            && other.costToAutomate / other.payoutCurrencyPerSecond < time;
        string NameOf(IBusiness other) => services.viewDataManager.OfScheme(other.businessData.id).localizedName;
    }

    /// <summary>The small picture of what the next bonus pays, if it pays anything.</summary>
    /// <param name="cards">For any card: a face would be too small for the bar.</param>
    public Picture? GetRewardIcon(Picture cards) => Reward is { } reward ? GoalReward.GetIcon(reward, services) ?? cards : null;

    private string DescribeBonus()
    {
        var (now, then) = GetBonus(MissingToBonus);
        var power = services.shared.GetLocalizedPowerLoc(modifier.modifierCategory);
        var growth = SchemeBreakpointEffectView.GetMultiplierText(modifier.modifierType, then, now);
        var reward = $"{GoalReward.Describe(Reward, services, IncomeGrowth)}.";
        return now == then ? reward : $"{Bonus.FormatLocalized(power, growth)}<br>{reward}";
    }

    private static double GetFirstGain(IBusiness scheme, ScreenServices services) =>
        services.economy.GetInitialPayout(scheme, true) / services.economy.GetSpeed(scheme, true);

    private double GetPrice(int customers) => services.economy.GetIncrementProgressionCost(customers, scheme, true);

    /// <summary>After how many seconds the best that the player can have here will have paid off: a closed scheme is opened.</summary>
    private double GetShortestTime()
    {
        if (scheme.businessSavedData.isPurchased)
            return MissingToBonus > 0
                ? GetTime(Math.Max(1, services.economy.GetMaxProgression(season, scheme, true)))
                : double.PositiveInfinity;
        return ((VantorScheme)scheme).MeetsBothBuyUnlockRequirements()
            ? GetWait(scheme.costToBuy) + scheme.costToBuy / GetFirstGain(scheme, services)
            : double.PositiveInfinity;
    }

    /// <summary>The same for so many customers, alone or with those who reach the next bonus.</summary>
    private double GetTime(int customers)
    {
        return Math.Min(TimeOf(customers), TimeOf(MissingToBonus));

        double TimeOf(int count) => GetWait(GetPrice(count)) + Math.Max(0, GetPayback(count));
    }

    /// <summary>In how many seconds the autopilots will have earned what is missing. Infinity if that isn't soon.</summary>
    private double GetWait(double price)
    {
        var wait = price > Cash ? (price - Cash) / AutomatedIncome.PerSecond(season.businesses) : 0;
        return wait <= Soon ? wait : double.PositiveInfinity;
    }

    /// <summary>After how many seconds so many have paid for themselves. Less than 0 if their bonus pays more than they cost.</summary>
    private double GetPayback(int customers)
    {
        var paysCash = GoalReward.GetCurrencyId(Reward) == scheme.businessBalanceData.progressionCurrencyId;
        var reward = customers == MissingToBonus && paysCash ? GoalReward.GetAmount(Reward, services, IncomeGrowth) : 0;
        return (GetPrice(customers) - reward) / GetGain(customers);
    }

    /// <summary>What so many more customers bring in a second, with every bonus that they reach.</summary>
    private double GetGain(int customers)
    {
        var (now, then) = GetBonus(customers);
        var growth = now > 0 ? then / now : 1;
        return scheme.payoutCurrencyPerSecond * ((double)(Customers + customers) / Customers * growth - 1);
    }

    /// <summary>How strong the scheme's bonuses are, now and with so many more customers.</summary>
    private (double Now, double Then) GetBonus(int customers)
    {
        var saved = scheme.businessSavedData;
        return (
            modifier.GetAmount(saved.breakpointLevel),
            modifier.GetAmount(saved.GetBreakpointLevelWith(customers, scheme.breakpointSequence))
        );
    }
}
