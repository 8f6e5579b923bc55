using Tessaro.Core;
using Tessaro.Services.Localization;

namespace Vantor;

/// <summary>What more customers bring to a scheme, and how soon that has paid for them. The player compares schemes by this.</summary>
internal sealed class CustomerValue(ISeason season, IBusiness scheme, ScreenServices services)
{
    /// <summary>In seconds. Nobody waits that long.</summary>
    public const double LongestTime = 100 * 24 * 3600;

    private const double Minute = 60;

    private static readonly LocalizableString First = new("Scheme.customer.first");
    private static readonly LocalizableString One = new("Scheme.customer.one");
    private static readonly LocalizableString Many = new("Scheme.customer.many");
    private static readonly LocalizableString Pays = new("Scheme.customer.pays");
    private static readonly LocalizableString EarnedAgain = new("Scheme.customer.earnedAgain");
    private static readonly LocalizableString PaysAtOnce = new("Scheme.customer.paysAtOnce");
    private static readonly LocalizableString PaysNext = new("Scheme.customer.paysNext");
    private static readonly LocalizableString NeverPays = new("Scheme.customer.neverPays");

    private readonly NextBonus nextBonus = new(season, scheme, services);

    /// <summary>Speaks of a scheme that isn't bought yet.</summary>
    public static string DescribeFirst(IBusiness scheme, ScreenServices services) =>
        First.FormatLocalized(
            SchemeEarnings.FormatCashPayouts(
                services.economy.GetInitialPayout(scheme, true) / services.economy.GetSpeed(scheme, true)
            )
        );

    /// <summary>Speaks of all customers up to the next bonus, which counts, too.</summary>
    public string Describe()
    {
        var customers = nextBonus.MissingCustomers;
        if (customers <= 0)
            return NextBonus.Full;

        var gain = SchemeEarnings.FormatCashPayouts(nextBonus.Gain);
        return $"{(customers == 1 ? One : Many).FormatLocalized(customers, gain)} {DescribePayback(customers)}";
    }

    /// <summary>How soon so many have paid for themselves. If they reach the next bonus, it counts.</summary>
    public string DescribePayback(int customers)
    {
        var seconds = GetPayback(customers);
        var paysTickets = ReachesBonus(customers) && nextBonus.PaysTickets;
        return seconds > 0 && seconds < scheme.speed && !paysTickets ? PaysNext
            : seconds < 1 ? PaysAtOnce
            : seconds < LongestTime ? (paysTickets ? EarnedAgain : Pays).FormatLocalized(TimeFormatter.InSentence(seconds))
            : NeverPays;
    }

    /// <summary>Whether a click may buy so many at once: they cost next to nothing, or they soon pay off.</summary>
    public bool IsGood(int customers) =>
        GetPrice(customers) <= Cash / 20 || GetPayback(customers) <= Math.Max(10 * Minute, scheme.speed); // nothing pays before the next payout

    private double Cash => services.currencyManager.GetCurrencyConnector(scheme.businessBalanceData.progressionCurrencyId).Amount;

    private double GetPrice(int customers) => services.economy.GetIncrementProgressionCost(customers, scheme, true);

    /// <summary>After how many seconds so many have paid for themselves. Less than 0 if their bonus pays more than they cost.</summary>
    /// <remarks>Cash buys tickets at the fair, so what wins some has paid off when all schemes have earned its price again.</remarks>
    private double GetPayback(int customers)
    {
        var cost = GetPrice(customers);
        var gain = nextBonus.GetGain(customers);
        return !ReachesBonus(customers) ? cost / gain
            : nextBonus.PaysTickets ? cost / (gain + AutomatedIncome.PerSecond(season.businesses))
            : (cost - nextBonus.Cash) / gain;
    }

    private bool ReachesBonus(int customers) => customers == nextBonus.MissingCustomers;
}
