using Tessaro.Core;
using Tessaro.Services.Localization;

namespace Vantor;

/// <summary>
/// What one more customer brings to a scheme, and how soon that has paid for it. The player compares schemes by this.
/// </summary>
internal static class CustomerValue
{
    private const double LongestTime = 100 * 24 * 3600;

    /// <summary>In seconds. Customers who take longer to pay for themselves are no bargain.</summary>
    private const double Bargain = 300;

    private static readonly LocalizableString Value = new("Scheme.customer.value");
    private static readonly LocalizableString ByHand = new("Scheme.customer.byHand");
    private static readonly LocalizableString WithBonus = new("Scheme.customer.withBonus");
    private static readonly LocalizableString WithBonusByHand = new("Scheme.customer.withBonus.byHand");
    private static readonly LocalizableString PaysLate = new("Scheme.customer.late");

    public static string Describe(ISeason season, IBusiness scheme, VantorEconomy economy)
    {
        var gain = GetGain(scheme, economy);
        var seconds = economy.GetIncrementProgressionCost(1, scheme, true) / gain;
        if (PraiseBonus(season, scheme, economy, gain, seconds) is { } praise)
            return praise;

        var text =
            seconds >= LongestTime ? PaysLate
            : scheme.businessSavedData.isAutomated ? Value
            : ByHand;
        return text.FormatLocalized(SchemeEarnings.FormatCashPayouts(gain), Write(seconds));
    }

    public static bool IsBargain(IBusiness scheme, VantorEconomy economy, int customers) =>
        economy.GetIncrementProgressionCost(customers, scheme, true) <= Bargain * customers * GetGain(scheme, economy);

    /// <summary>What one customer brings in a second. Each brings as much as the others.</summary>
    private static double GetGain(IBusiness scheme, VantorEconomy economy) =>
        economy.GetPayout(scheme, true) / economy.GetSpeed(scheme, true) / scheme.businessSavedData.progression;

    /// <summary>
    /// Null unless all the customers up to the next bonus pay for themselves sooner than a single one. Then they are what the
    /// player has to compare.
    /// </summary>
    private static string? PraiseBonus(ISeason season, IBusiness scheme, VantorEconomy economy, double gain, double secondsOfOne)
    {
        var customers = scheme.businessSavedData.progression;
        var missing =
            scheme.businessSavedData.GetBreakpointProgression(scheme.breakpointSequence).nextLevelProgression - customers;
        if (missing <= 1)
            return null;

        var gainOfAll = gain * ((customers + missing) * NextBonus.GetGrowth(season, scheme) - customers);
        var seconds = economy.GetIncrementProgressionCost(missing, scheme, true) / gainOfAll;
        return seconds >= Math.Min(secondsOfOne, LongestTime)
            ? null
            : (scheme.businessSavedData.isAutomated ? WithBonus : WithBonusByHand).FormatLocalized(
                missing,
                SchemeEarnings.FormatCashPayouts(gainOfAll),
                Write(seconds)
            );
    }

    /// <summary>Without the zeros of a countdown: "5s" and not "05s".</summary>
    private static string Write(double seconds) => TimeFormatter.TimeFormat(seconds, toMinExpression: true).TrimStart('0');
}
