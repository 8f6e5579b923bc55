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
    /// Whether the customers on the scheme's button are worth their price: cheap ones always are, and others if they pay off soon. Risky
    /// ones have to be quicker. If they leave most of the cash, a day will do, unless others pay off much sooner.
    /// </summary>
    /// <param name="isMax">Each button offers as many as the player can pay.</param>
    public bool IsOfferGood(bool isMax)
    {
        var (part, seconds) = (GetPartOfCash(isMax), GetPaybackOfOffer(isMax));
        var verySoon = Math.Max(HalfMinute, scheme.speed); // nothing pays before the next payout
        return part <= SmallPart
            || seconds <= (IsOfferRisky(isMax) ? verySoon : Soon)
            || (part <= LargePart && seconds <= Day && !IsOfferSlow(isMax));
    }

    /// <summary>Whether they take most of the cash and reach no bonus.</summary>
    public bool IsOfferRisky(bool isMax) => GetPartOfCash(isMax) > LargePart && !ReachesBonus(GetOffer(isMax));

    /// <summary>Tells why the offer isn't good, unless the time that it takes says enough.</summary>
    public string DescribeRivals(bool isMax) => !IsOfferGood(isMax) && IsOfferSlow(isMax) ? $"<br>{Slower}" : "";

    private double GetPartOfCash(bool isMax) =>
        services.economy.GetIncrementProgressionCost(GetOffer(isMax), scheme, true)
        / services.currencyManager.GetCurrencyConnector(scheme.businessBalanceData.progressionCurrencyId).Amount;

    private bool IsOfferSlow(bool isMax) =>
        GetPaybackOfOffer(isMax) > 2 * street.Value.Min(other => other.GetPaybackOfOffer(isMax));

    /// <summary>Infinity for a scheme that sells none.</summary>
    private double GetPaybackOfOffer(bool isMax) =>
        !scheme.businessSavedData.isPurchased || nextBonus.MissingCustomers <= 0
            ? double.PositiveInfinity
            : GetPayback(GetOffer(isMax));

    /// <summary>The button speaks of one customer while the money is missing.</summary>
    private int GetOffer(bool isMax) => isMax ? Math.Max(1, services.economy.GetMaxProgression(season, scheme, true)) : 1;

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
