using Tessaro.Core;
using Tessaro.Services.Localization;

namespace Vantor;

/// <summary>What more customers bring to a scheme, and how soon that has paid for them. The player compares schemes by this.</summary>
internal sealed class CustomerValue(ISeason season, IBusiness scheme, ScreenServices services)
{
    /// <summary>In seconds. Nobody waits that long.</summary>
    public const double LongestTime = 100 * 24 * 3600;

    /// <summary>In seconds. Whoever buys customers for this is still there when they have paid for themselves.</summary>
    private const double Soon = 2 * 60;

    private static readonly LocalizableString One = new("Scheme.customer.one");
    private static readonly LocalizableString Many = new("Scheme.customer.many");
    private static readonly LocalizableString Pays = new("Scheme.customer.pays");
    private static readonly LocalizableString EarnedAgain = new("Scheme.customer.earnedAgain");
    private static readonly LocalizableString PaysAtOnce = new("Scheme.customer.paysAtOnce");
    private static readonly LocalizableString NeverPays = new("Scheme.customer.neverPays");

    private readonly NextBonus nextBonus = new(season, scheme, services);

    /// <summary>Speaks of all customers up to the next bonus.</summary>
    public string Describe() => Describe(nextBonus.MissingCustomers);

    /// <summary>Speaks of so many. If they reach the next bonus, it counts.</summary>
    public string Describe(int customers)
    {
        if (customers <= 0)
            return NextBonus.Full;

        var gain = SchemeEarnings.FormatCashPayouts(nextBonus.GetGain(customers));
        return $"{(customers == 1 ? One : Many).FormatLocalized(customers, gain)} {DescribePayback(customers)}";
    }

    /// <summary>How soon so many have paid for themselves.</summary>
    public string DescribePayback(int customers)
    {
        var seconds = GetPayback(customers);
        var pays = ReachesBonus(customers) && nextBonus.PaysTickets ? EarnedAgain : Pays;
        return seconds < 1 ? PaysAtOnce
            : seconds < LongestTime ? pays.FormatLocalized(TimeFormatter.InSentence(seconds))
            : NeverPays;
    }

    /// <summary>
    /// Whether so many pay off soon, or in no more than twice the time that the best customer on the street takes: then there is
    /// nothing much better to spend the money on.
    /// </summary>
    public bool AreWorthIt(int customers) =>
        GetPayback(customers) is var seconds && (seconds <= Soon || seconds <= 2 * GetShortestPayback());

    /// <summary>After how many seconds so many have paid for themselves. Less than 0 if their bonus pays more than they cost.</summary>
    /// <remarks>Cash buys tickets at the fair, so what wins some has paid off when all schemes have earned its price again.</remarks>
    private double GetPayback(int customers)
    {
        var cost = services.economy.GetIncrementProgressionCost(customers, scheme, true);
        var gain = nextBonus.GetGain(customers);
        return !ReachesBonus(customers) ? cost / gain
            : nextBonus.PaysTickets ? cost / (gain + AutomatedIncome.PerSecond(season.businesses))
            : (cost - nextBonus.Cash) / gain;
    }

    /// <summary>In seconds, of one more customer at any scheme. Bonuses don't count, or each would change the colours of all buttons.</summary>
    private double GetShortestPayback() =>
        season
            .businesses.Where(other =>
                other.businessSavedData.isPurchased
                && other.businessSavedData.breakpointLevel < other.breakpointSequence.breakpoints.Length
            )
            .Min(other =>
                services.economy.GetIncrementProgressionCost(1, other, true)
                * other.businessSavedData.progression
                / other.payoutCurrencyPerSecond
            );

    private bool ReachesBonus(int customers) => customers == nextBonus.MissingCustomers;
}
