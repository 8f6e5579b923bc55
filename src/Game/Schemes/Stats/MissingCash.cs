using Tessaro.Core;
using Tessaro.Services.Localization;

namespace Vantor;

/// <summary>Answers a click on a price that can't be paid yet: how much is missing, and where it will come from.</summary>
internal static class MissingCash
{
    private static readonly LocalizableString Short = new("Scheme.cash.missing");
    private static readonly LocalizableString Waits = new("Scheme.cash.waits");
    private static readonly LocalizableString EarnedIn = new("Scheme.cash.earnedIn");

    /// <summary>Empty if nothing is missing.</summary>
    public static string Describe(string currencyId, double price, ScreenServices services)
    {
        // Both amounts are rounded as the player reads them.
        var missing = Math.Ceiling(price) - Math.Floor(services.currencyManager.GetCurrencyConnector(currencyId).Amount);
        if (missing <= 0)
            return "";

        var schemes = services.screenController.content.currentSeason?.businesses ?? [];
        var waiting = schemes.Where(scheme => scheme.CanCollect()).Sum(scheme => services.economy.GetPayout(scheme, true));
        var seconds = AutomatedIncome.SecondsToEarn(missing, schemes, services.timerService.now);
        var source =
            waiting >= missing ? Waits.FormatLocalized(NumberFormatter.FormatDouble(waiting))
            : seconds < CustomerValue.LongestTime ? EarnedIn.FormatLocalized(TimeFormatter.InSentence(seconds))
            : "";
        return $"{Short.FormatLocalized(NumberFormatter.FormatDouble(missing))}{source}";
    }
}
