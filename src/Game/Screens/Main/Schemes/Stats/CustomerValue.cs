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
    private static readonly LocalizableString PaysLate = new("Scheme.customer.late");

    public static string Describe(IBusiness scheme, VantorEconomy economy)
    {
        // Each customer brings as much as the others.
        var gain = economy.GetPayout(scheme, true) / economy.GetSpeed(scheme, true) / scheme.businessSavedData.progression;
        var seconds = economy.GetIncrementProgressionCost(1, scheme, true) / gain;
        var text =
            seconds >= LongestTime ? PaysLate
            : scheme.businessSavedData.isAutomated ? Value
            : ByHand;
        return text.FormatLocalized(
            SchemeEarnings.FormatCashPayouts(gain),
            TimeFormatter.TimeFormat(seconds, toMinExpression: true)
        );
    }
}
