using Tessaro.Core;
using Tessaro.Services.Localization;

namespace Vantor;

/// <summary>
/// What one more customer brings to a scheme, and how soon that has paid for it. The player compares schemes by this.
/// </summary>
internal static class CustomerValue
{
    /// <summary>In seconds. Nobody waits that long.</summary>
    public const double LongestTime = 100 * 24 * 3600;

    /// <summary>In seconds. Customers who take longer to pay for themselves are no bargain.</summary>
    private const double Bargain = 300;

    private const double Hours = 3600;

    private static readonly Wording One = new("Scheme.customer.one");
    private static readonly Wording Many = new("Scheme.customer.many");
    private static readonly Wording WithBonus = new("Scheme.customer.withBonus");
    private static readonly LocalizableString PaidByBonus = new("Scheme.customer.paidByBonus");

    /// <summary>
    /// Speaks of a single customer, or of all up to the next bonus if together they pay for themselves sooner. Then they are what
    /// the player has to compare.
    /// </summary>
    public static string Describe(ISeason season, IBusiness scheme, ScreenServices services)
    {
        var (missing, alone) = (CountMissing(scheme), Assess(season, scheme, services, 1).Seconds);
        if (missing <= 0)
            return NextBonus.Full;

        var areBetterTogether = missing > 1 && Assess(season, scheme, services, missing).Seconds < Math.Min(alone, LongestTime);
        return Describe(season, scheme, services, areBetterTogether ? missing : 1);
    }

    /// <summary>For an offer of so many.</summary>
    public static string Describe(ISeason season, IBusiness scheme, ScreenServices services, int customers)
    {
        var (gain, seconds) = Assess(season, scheme, services, customers);
        var wording =
            customers == 1 ? One
            : customers == CountMissing(scheme) ? WithBonus
            : Many;
        var text =
            seconds <= 0 ? PaidByBonus
            : seconds >= LongestTime ? wording.PayLate
            : scheme.businessSavedData.isAutomated ? wording.Pay
            : wording.PayByHand;
        return text.FormatLocalized(customers, SchemeEarnings.FormatCashPayouts(gain), TimeFormatter.InSentence(seconds));
    }

    public static bool IsBargain(IBusiness scheme, VantorEconomy economy, int customers) =>
        economy.GetIncrementProgressionCost(customers, scheme, true) <= Bargain * customers * GetGain(scheme, economy);

    public static bool TakesHours(ISeason season, IBusiness scheme, ScreenServices services, int customers) =>
        Assess(season, scheme, services, customers).Seconds > Hours;

    /// <summary>What the schemes will earn with the next bonus, as a multiple of what they earn now.</summary>
    public static double GetIncomeGrowth(ISeason season, IBusiness scheme, VantorEconomy economy)
    {
        var income = AutomatedIncome.PerSecond(season.businesses);
        return scheme.businessSavedData.isAutomated && income > 0
            ? 1 + GetGain(season, scheme, economy, CountMissing(scheme)) / income
            : 1;
    }

    /// <summary>How many customers the next bonus takes.</summary>
    private static int CountMissing(IBusiness scheme)
    {
        var saved = scheme.businessSavedData;
        return saved.GetBreakpointProgression(scheme.breakpointSequence).nextLevelProgression - saved.progression;
    }

    /// <summary>What so many customers bring in a second, and after how long that has paid for them. A bonus may pay at once.</summary>
    private static (double Gain, double Seconds) Assess(ISeason season, IBusiness scheme, ScreenServices services, int customers)
    {
        var gain = GetGain(season, scheme, services.economy, customers);
        var cash = customers == CountMissing(scheme) ? NextBonus.GetCash(season, scheme, services) : 0;
        return (gain, Math.Max(0, services.economy.GetIncrementProgressionCost(customers, scheme, true) - cash) / gain);
    }

    private static double GetGain(ISeason season, IBusiness scheme, VantorEconomy economy, int customers)
    {
        var growth = customers == CountMissing(scheme) ? NextBonus.GetGrowth(season, scheme) : 1;
        var present = scheme.businessSavedData.progression;
        return GetGain(scheme, economy) * ((present + customers) * growth - present);
    }

    /// <summary>What one customer brings in a second. Each brings as much as the others.</summary>
    private static double GetGain(IBusiness scheme, VantorEconomy economy) =>
        economy.GetPayout(scheme, true) / economy.GetSpeed(scheme, true) / scheme.businessSavedData.progression;

    /// <summary>{0} is how many customers, {1} what they bring in a second, and {2} the time.</summary>
    private sealed class Wording(string id)
    {
        public LocalizableString Pay { get; } = new(id);

        /// <summary>Without an autopilot.</summary>
        public LocalizableString PayByHand { get; } = new($"{id}.byHand");

        public LocalizableString PayLate { get; } = new($"{id}.late");
    }
}
