using Tessaro.Core;
using Tessaro.Services.Localization;

namespace Vantor;

/// <summary>Answers a click on a price that can't be paid yet: how much is missing, and when the autopilots have earned it.</summary>
internal static class MissingCash
{
    private static readonly LocalizableString Short = new("Scheme.cash.missing");
    private static readonly LocalizableString EarnedIn = new("Scheme.cash.earnedIn");

    /// <summary>Empty if nothing is missing.</summary>
    public static string Describe(string currencyId, double price, ScreenServices services)
    {
        var missing = Math.Ceiling(price) - services.currencyManager.GetCurrencyConnector(currencyId).Amount;
        var income = SchemeStatsView.GetIncome(services.screenController.content.currentSeason?.businesses ?? []);
        return missing <= 0 ? ""
            : missing < income * CustomerValue.LongestTime
                ? EarnedIn.FormatLocalized(NumberFormatter.FormatDouble(missing), TimeFormatter.InSentence(missing / income))
            : Short.FormatLocalized(NumberFormatter.FormatDouble(missing));
    }
}
