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

    private static readonly LocalizableString First = new("Scheme.customer.first");
    private static readonly LocalizableString One = new("Scheme.customer.one");
    private static readonly LocalizableString Many = new("Scheme.customer.many");
    private static readonly LocalizableString Better = new("Scheme.customer.better");
    private static readonly LocalizableString Pays = new("Scheme.customer.pays");
    private static readonly LocalizableString PaysAtOnce = new("Scheme.customer.paysAtOnce");
    private static readonly LocalizableString PaysNext = new("Scheme.customer.paysNext");
    private static readonly LocalizableString NeverPays = new("Scheme.customer.neverPays");
    private static readonly LocalizableString Bonus = new("Scheme.customer.bonus");

    private readonly ModifierData modifier = ModifierOf(season, scheme);

    /// <summary>How many more customers the next bonus takes. 0 for a scheme with every bonus.</summary>
    public int MissingToBonus =>
        scheme.businessSavedData.GetBreakpointProgression(scheme.breakpointSequence).nextLevelProgression - Customers;

    /// <summary>How much the next bonus pays, for its picture.</summary>
    public string RewardCount => GoalReward.Count(Reward, services, IncomeGrowth);

    private int Customers => scheme.businessSavedData.progression;

    /// <summary>In seconds. Nothing pays off before the next one.</summary>
    private double Payout => Math.Max(1, scheme.speed);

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

    private string DescribePayback(int customers) =>
        GetPayback(customers) switch
        {
            <= 0 => PaysAtOnce,
            var seconds when seconds < Payout => PaysNext,
            var seconds when seconds < LongestTime => Pays.FormatLocalized(TimeFormatter.InSentence(seconds)),
            _ => NeverPays,
        };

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
