using System.Globalization;
using Tessaro.Core;

namespace Vantor;

/// <summary>What the scheme of a scheme card earns, as text for its tile and its details.</summary>
/// <param name="writeRate">Writes the cash per second.</param>
public sealed class SchemeEarnings(VantorCurrency card, ScreenServices services, Func<double, string> writeRate)
{
    private const string NotAvailable = "N/A";

    /// <summary>Null if the season doesn't have it.</summary>
    public IBusiness? scheme { get; } =
        services.screenController.content.currentSeason?.businesses.FirstOrDefault(scheme =>
            scheme.businessData.associatedUpgradeableCurrencyIds.Contains(card.upgradeableId)
        );

    public string payout => IsKnown ? NumberFormatter.FormatDouble(Payout) : NotAvailable;

    /// <summary>With all cards at the top, the fastest scheme takes 0.03 s, which must not read "0.0s".</summary>
    public string cycleTime =>
        IsKnown ? scheme!.speed.ToString(scheme.speed < 0.05 ? "0.00s" : "0.0s", CultureInfo.InvariantCulture) : NotAvailable;

    /// <summary>For a scheme that hasn't been bought, what its first customer would bring.</summary>
    public string perSecond => writeRate(Payout / scheme!.speed);

    /// <summary>With the card one level higher; null at the last level.</summary>
    public string? nextPerSecond =>
        card.isMaxLevel
            ? null
            : writeRate(services.economy.GetPayout(scheme!, true, 1, card) / services.economy.GetSpeed(scheme!, true, 1, card));

    private bool IsKnown => scheme is not null && card.isUnlocked;

    private double Payout =>
        Math.Max(services.economy.GetPayout(scheme!, true), services.economy.GetInitialPayout(scheme!, true));

    public static string FormatCashPayouts(double num) =>
        num < 1000 ? num.ToString("0.00", CultureInfo.InvariantCulture) : NumberFormatter.FormatDouble(num);

    /// <summary>Calls the handler whenever one of these numbers, or the scheme's state, may have changed.</summary>
    public void Follow(Lifetime lifetime, Action handler)
    {
        var currencies = services.currencyManager;
        lifetime.FollowCard(currencies, card, handler);
        if (scheme is null)
            return;

        lifetime.Follow(currencies, nameof(currencies.onVantorCurrencyChanged), handler);
        lifetime.Follow(currencies, nameof(currencies.onCurrencyUpgraded), handler);
        lifetime.Follow(scheme, nameof(scheme.onBuyBusiness), handler);
        lifetime.Follow(scheme, nameof(scheme.onAutomate), handler);
        lifetime.Follow(scheme, nameof(scheme.onIncrementProgression), handler);
        lifetime.FollowVideoMultiplier(services, handler);
    }
}
