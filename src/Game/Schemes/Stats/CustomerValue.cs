using Tessaro.Core;
using Tessaro.Services.Localization;

namespace Vantor;

/// <summary>What more customers bring to a scheme, and how soon that has paid for them. The player compares schemes by this.</summary>
internal sealed class CustomerValue(ISeason season, IBusiness scheme, ScreenServices services)
{
    /// <summary>In seconds. Nobody waits that long.</summary>
    public const double LongestTime = 100 * 24 * 3600;

    /// <summary>Of the player's cash. Nobody regrets so little, and the next customers soon cost more.</summary>
    private const double SmallPart = 0.03;
    private const double LargePart = 0.5;

    private const double HalfMinute = 30;
    private const double Soon = 5 * 60;
    private const double Day = 24 * 3600;

    private static readonly LocalizableString First = new("Scheme.customer.first");
    private static readonly LocalizableString One = new("Scheme.customer.one");
    private static readonly LocalizableString Many = new("Scheme.customer.many");
    private static readonly LocalizableString Pays = new("Scheme.customer.pays");
    private static readonly LocalizableString EarnedAgain = new("Scheme.customer.earnedAgain");
    private static readonly LocalizableString PaysAtOnce = new("Scheme.customer.paysAtOnce");
    private static readonly LocalizableString PaysNext = new("Scheme.customer.paysNext");
    private static readonly LocalizableString NeverPays = new("Scheme.customer.neverPays");
    private static readonly LocalizableString Slower = new("Scheme.customer.slower");

    private readonly NextBonus nextBonus = new(season, scheme, services);

    /// <summary>Of all schemes of the season.</summary>
    private readonly Lazy<CustomerValue[]> street = new(() =>
        [.. season.businesses.Select(other => new CustomerValue(season, other, services))]
    );

    /// <summary>Speaks of a scheme that isn't bought yet.</summary>
    public static string DescribeFirst(IBusiness scheme, ScreenServices services) =>
        First.FormatLocalized(
            SchemeEarnings.FormatCashPayouts(
                services.economy.GetInitialPayout(scheme, true) / services.economy.GetSpeed(scheme, true)
            )
        );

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
        var paysTickets = ReachesBonus(customers) && nextBonus.PaysTickets;
        return seconds > 0 && seconds < scheme.speed && !paysTickets ? PaysNext
            : seconds < 1 ? PaysAtOnce
            : seconds < LongestTime ? (paysTickets ? EarnedAgain : Pays).FormatLocalized(TimeFormatter.InSentence(seconds))
            : NeverPays;
    }

    /// <summary>
    /// Whether so many are worth their price: cheap ones always are, and others if they pay off soon. Risky
    /// ones have to be quicker. If they leave most of the cash, a day will do, unless others pay off much sooner.
    /// </summary>
    /// <param name="isMax">The other buttons offer as many as the player can pay, too.</param>
    public bool IsGood(int customers, bool isMax)
    {
        var (part, seconds) = (GetPartOfCash(customers), GetPayback(customers));
        var verySoon = Math.Max(HalfMinute, scheme.speed); // nothing pays before the next payout
        return part <= SmallPart
            || seconds <= (IsRisky(customers) ? verySoon : Soon)
            || (part <= LargePart && seconds <= Day && !IsSlow(customers, isMax));
    }

    /// <summary>Whether they take most of the cash and reach no bonus.</summary>
    public bool IsRisky(int customers) => GetPartOfCash(customers) > LargePart && !ReachesBonus(customers);

    /// <summary>Tells why they aren't good, unless the time that they take says enough.</summary>
    public string DescribeRivals(int customers, bool isMax) =>
        !IsGood(customers, isMax) && IsSlow(customers, isMax) ? $"<br>{Slower}" : "";

    private double GetPartOfCash(int customers) =>
        services.economy.GetIncrementProgressionCost(customers, scheme, true)
        / services.currencyManager.GetCurrencyConnector(scheme.businessBalanceData.progressionCurrencyId).Amount;

    private bool IsSlow(int customers, bool isMax) =>
        GetPayback(customers) > 2 * street.Value.Min(other => other.GetPaybackOfOffer(isMax));

    /// <summary>Infinity for a scheme that sells none. Its button speaks of one customer while the money is missing.</summary>
    private double GetPaybackOfOffer(bool isMax) =>
        !scheme.businessSavedData.isPurchased || nextBonus.MissingCustomers <= 0 ? double.PositiveInfinity
        : isMax ? GetPayback(Math.Max(1, services.economy.GetMaxProgression(season, scheme, true)))
        : GetPayback(1);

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

    private bool ReachesBonus(int customers) => customers == nextBonus.MissingCustomers;
}
