using Tessaro.Core;
using Tessaro.Services.Localization;

namespace Vantor;

/// <summary>Answers a click on a price that can't be paid yet: how much is missing, and when the autopilots have earned it.</summary>
internal readonly record struct MissingCash(double Amount, double Seconds)
{
    private static readonly LocalizableString Short = new("Scheme.cash.missing");
    private static readonly LocalizableString EarnedIn = new("Scheme.cash.earnedIn");

    public static MissingCash Of(string currencyId, double price, ScreenServices services)
    {
        // Both amounts are rounded as the player reads them.
        var missing = Math.Ceiling(price) - Math.Floor(services.currencyManager.GetCurrencyConnector(currencyId).Amount);
        var schemes = services.screenController.content.currentSeason?.businesses ?? [];
        return new(missing, AutomatedIncome.SecondsToEarn(missing, schemes, services.timerService.now));
    }

    /// <summary>Empty if nothing is missing.</summary>
    public string Describe() =>
        Amount <= 0 ? ""
        : Seconds < CustomerValue.LongestTime
            ? EarnedIn.FormatLocalized(NumberFormatter.FormatDouble(Amount), TimeFormatter.InSentence(Seconds))
        : Short.FormatLocalized(NumberFormatter.FormatDouble(Amount));
}
