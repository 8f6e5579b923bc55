using Tessaro.Core;
using Tessaro.Services.Localization;

namespace Vantor;

/// <summary>
/// What more customers bring to a scheme, and how soon that has paid for them. The player compares schemes by this.
/// </summary>
internal sealed class CustomerValue(ISeason season, IBusiness scheme, ScreenServices services)
{
    /// <summary>In seconds. Nobody waits that long.</summary>
    public const double LongestTime = 100 * 24 * 3600;

    /// <summary>In seconds. A bonus is near if the money for it is there by then.</summary>
    private const double Soon = 120;

    private static readonly Wording One = new("Scheme.customer.one");
    private static readonly Wording Many = new("Scheme.customer.many");
    private static readonly Wording WithBonus = new("Scheme.customer.withBonus");
    private static readonly LocalizableString PaidByBonus = new("Scheme.customer.paidByBonus");

    private readonly NextBonus nextBonus = new(season, scheme, services);

    /// <summary>Until the money for it is earned.</summary>
    private double SecondsToBonus =>
        MissingCash.Of(scheme.businessBalanceData.progressionCurrencyId, GetCost(nextBonus.MissingCustomers), services).Seconds;

    /// <summary>
    /// Speaks of a single customer, or of all up to the next bonus if together they pay for themselves sooner. Then they are what
    /// the player has to compare.
    /// </summary>
    public string Describe()
    {
        var missing = nextBonus.MissingCustomers;
        if (missing <= 0)
            return NextBonus.Full;

        var areBetterTogether = missing > 1 && GetPaybackSeconds(missing) < Math.Min(GetPaybackSeconds(1), LongestTime);
        return Describe(areBetterTogether ? missing : 1);
    }

    /// <summary>For an offer of so many. One that leads to a bonus is compared by it, as above.</summary>
    public string DescribeOffer(int customers) => Describe(WithNearBonus(customers));

    public string Describe(int customers)
    {
        var seconds = GetPaybackSeconds(customers);
        var wording =
            customers == 1 ? One
            : ReachesBonus(customers) ? WithBonus
            : Many;
        var text =
            seconds <= 0 ? PaidByBonus
            : seconds >= LongestTime ? wording.PayLate
            : scheme.businessSavedData.isAutomated ? wording.Pay
            : wording.PayByHand;
        var gain = SchemeEarnings.FormatCashPayouts(GetGain(customers));
        return text.FormatLocalized(customers, gain, TimeFormatter.InSentence(seconds));
    }

    private int WithNearBonus(int customers)
    {
        var missing = nextBonus.MissingCustomers;
        var isOnTheWay = customers < missing && SecondsToBonus <= Soon;
        return isOnTheWay && GetPaybackSeconds(missing) < GetPaybackSeconds(customers) ? missing : customers;
    }

    private bool ReachesBonus(int customers) => customers == nextBonus.MissingCustomers;

    /// <summary>After how long they have paid for themselves. A bonus may pay for them at once.</summary>
    private double GetPaybackSeconds(int customers) =>
        Math.Max(0, GetCost(customers) - (ReachesBonus(customers) ? nextBonus.Cash : 0)) / GetGain(customers);

    private double GetCost(int customers) => services.economy.GetIncrementProgressionCost(customers, scheme, true);

    /// <summary>What they bring in a second.</summary>
    private double GetGain(int customers) => nextBonus.GetGain(customers);

    /// <summary>{0} is how many customers, {1} what they bring in a second, and {2} the time.</summary>
    private sealed class Wording(string id)
    {
        public LocalizableString Pay { get; } = new(id);

        /// <summary>Without an autopilot.</summary>
        public LocalizableString PayByHand { get; } = new($"{id}.byHand");

        public LocalizableString PayLate { get; } = new($"{id}.late");
    }
}
