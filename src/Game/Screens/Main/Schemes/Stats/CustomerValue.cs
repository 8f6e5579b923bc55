using Tessaro.Core;
using Tessaro.Services.Localization;

namespace Vantor;

/// <summary>
/// What one more customer brings to a scheme, and how soon that has paid for it. The player compares schemes by this.
/// </summary>
internal static class CustomerValue
{
    private const double LongestTime = 100 * 24 * 3600;

    private static readonly LocalizableString Value = new("Scheme.customer.value");
    private static readonly LocalizableString ByHand = new("Scheme.customer.byHand");
    private static readonly LocalizableString WithBonus = new("Scheme.customer.withBonus");
    private static readonly LocalizableString WithBonusByHand = new("Scheme.customer.withBonus.byHand");
    private static readonly LocalizableString PaysLate = new("Scheme.customer.late");

    public static string Describe(ISeason season, IBusiness scheme, VantorEconomy economy)
    {
        // Each customer brings as much as the others.
        var gain = economy.GetPayout(scheme, true) / economy.GetSpeed(scheme, true) / scheme.businessSavedData.progression;
        var seconds = economy.GetIncrementProgressionCost(1, scheme, true) / gain;
        if (PraiseBonus(season, scheme, economy, gain, seconds) is { } praise)
            return praise;

        var text =
            seconds >= LongestTime ? PaysLate
            : scheme.businessSavedData.isAutomated ? Value
            : ByHand;
        return text.FormatLocalized(
            SchemeEarnings.FormatCashPayouts(gain),
            TimeFormatter.TimeFormat(seconds, toMinExpression: true)
        );
    }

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
                TimeFormatter.TimeFormat(seconds, toMinExpression: true)
            );
    }
}
