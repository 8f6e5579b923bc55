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

    /// <summary>In seconds. Customers who take longer to pay for themselves are no bargain.</summary>
    private const double Bargain = 300;

    /// <summary>A deal is far better if it pays for itself in such a part of the time.</summary>
    private const double FarSooner = 1 / 3.0;

    /// <summary>In seconds. Customers who take longer to pay for themselves aren't worth most of the cash.</summary>
    private const double Hour = 3600;

    /// <summary>In seconds. Cash that the autopilots earn again sooner is soon forgotten.</summary>
    private const double SmallLoss = 600;

    /// <summary>In seconds. A bonus is near if the money for it is there by then.</summary>
    private const double Soon = 120;

    private static readonly Wording One = new("Scheme.customer.one");
    private static readonly Wording Many = new("Scheme.customer.many");
    private static readonly Wording WithBonus = new("Scheme.customer.withBonus");
    private static readonly LocalizableString PaidByBonus = new("Scheme.customer.paidByBonus");

    private readonly NextBonus nextBonus = new(season, scheme, services);

    private double Cash => services.currencyManager.GetCurrencyAmount(scheme.businessBalanceData.progressionCurrencyId);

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

    public bool IsBargain(int customers) => GetPaybackSeconds(WithNearBonus(customers)) <= Bargain;

    /// <summary>
    /// A scheme on autopilot whose customers bring more and pay for themselves far sooner, though the player can't pay for both. Null
    /// if there is none, or if these customers are a bargain, too.
    /// </summary>
    public IBusiness? FindBetter(int customers) =>
        IsBargain(customers) ? null : Array.Find(season.businesses, other => other != scheme && IsBetter(other, customers));

    /// <summary>
    /// For customers who take most of the cash, and then hours to pay for themselves: the scheme on autopilot where the same money
    /// brings far more. Null if there is none, or if these customers are worth it.
    /// </summary>
    public IBusiness? FindBetterUse(int customers)
    {
        var price = GetCost(customers);
        var isMuch = price > Cash / 2 && price > SmallLoss * AutomatedIncome.PerSecond(season.businesses);
        if (!isMuch || GetPaybackSeconds(customers) <= Hour)
            return null;

        var (best, gain) = season
            .businesses.Where(other => other != scheme && other.businessSavedData.isAutomated)
            .Select(other => (other, new CustomerValue(season, other, services).GetGainFor(price)))
            .DefaultIfEmpty()
            .MaxBy(use => use.Item2);
        return GetGain(customers) <= FarSooner * gain ? best : null;
    }

    private bool IsBetter(IBusiness other, int customers)
    {
        var offered = other.businessSavedData.isAutomated ? services.economy.GetMaxProgression(season, other, true) : 0;
        if (offered < 1)
            return false;

        var value = new CustomerValue(season, other, services);
        var (own, its) = (WithNearBonus(customers), value.WithNearBonus(offered));
        return value.GetGain(its) >= GetGain(own)
            && value.GetPaybackSeconds(its) <= FarSooner * GetPaybackSeconds(own)
            && GetCost(customers) + value.GetCost(offered) > Cash;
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

    /// <summary>What the scheme brings in a second if so much is spent on its customers.</summary>
    private double GetGainFor(double cash)
    {
        var room = scheme.breakpointSequence.GetBreakpointProgression(int.MaxValue) - scheme.businessSavedData.progression;
        return GetGain(services.economy.GetMaxProgression(cash, room + 1, scheme, true));
    }

    /// <summary>{0} is how many customers, {1} what they bring in a second, and {2} the time.</summary>
    private sealed class Wording(string id)
    {
        public LocalizableString Pay { get; } = new(id);

        /// <summary>Without an autopilot.</summary>
        public LocalizableString PayByHand { get; } = new($"{id}.byHand");

        public LocalizableString PayLate { get; } = new($"{id}.late");
    }
}
