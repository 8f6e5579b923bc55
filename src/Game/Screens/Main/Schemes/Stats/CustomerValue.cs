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

    private static readonly LocalizableString Value = new("Scheme.customer.value");
    private static readonly LocalizableString ByHand = new("Scheme.customer.byHand");
    private static readonly LocalizableString WithBonus = new("Scheme.customer.withBonus");
    private static readonly LocalizableString WithBonusByHand = new("Scheme.customer.withBonus.byHand");
    private static readonly LocalizableString PaysLate = new("Scheme.customer.late");

    /// <summary>
    /// Speaks of a single customer, or of all up to the next bonus if together they pay for themselves sooner. Then they are what
    /// the player has to compare.
    /// </summary>
    public static string Describe(ISeason season, IBusiness scheme, VantorEconomy economy)
    {
        var saved = scheme.businessSavedData;
        var missing = saved.GetBreakpointProgression(scheme.breakpointSequence).nextLevelProgression - saved.progression;
        var (gain, seconds) = Assess(1);
        if (missing > 1 && Assess(missing) is var withBonus && withBonus.Seconds < Math.Min(seconds, LongestTime))
        {
            return (saved.isAutomated ? WithBonus : WithBonusByHand).FormatLocalized(
                missing,
                SchemeEarnings.FormatCashPayouts(withBonus.Gain),
                TimeFormatter.InSentence(withBonus.Seconds)
            );
        }

        var text =
            seconds >= LongestTime ? PaysLate
            : saved.isAutomated ? Value
            : ByHand;
        return text.FormatLocalized(SchemeEarnings.FormatCashPayouts(gain), TimeFormatter.InSentence(seconds));

        (double Gain, double Seconds) Assess(int customers)
        {
            var growth = customers == missing ? NextBonus.GetGrowth(season, scheme) : 1;
            var gain = GetGain(scheme, economy) * ((saved.progression + customers) * growth - saved.progression);
            return (gain, economy.GetIncrementProgressionCost(customers, scheme, true) / gain);
        }
    }

    public static bool IsBargain(IBusiness scheme, VantorEconomy economy, int customers) =>
        economy.GetIncrementProgressionCost(customers, scheme, true) <= Bargain * customers * GetGain(scheme, economy);

    /// <summary>What one customer brings in a second. Each brings as much as the others.</summary>
    private static double GetGain(IBusiness scheme, VantorEconomy economy) =>
        economy.GetPayout(scheme, true) / economy.GetSpeed(scheme, true) / scheme.businessSavedData.progression;
}
