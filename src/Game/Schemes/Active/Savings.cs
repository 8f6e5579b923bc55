using Tessaro.Services.Localization;

namespace Vantor;

/// <summary>What the player is probably saving for: to open a scheme, or to put one on autopilot. No customers are better than that.</summary>
internal sealed class Savings(ISeason season, ScreenServices services)
{
    /// <summary>In seconds. Nobody saves for what takes longer while customers are for sale.</summary>
    private const double Soon = 30;

    private static readonly LocalizableString Opens = new("Scheme.savings.open");
    private static readonly LocalizableString Automates = new("Scheme.savings.automate");

    /// <summary>Names what can be paid now or soon, but no longer after a purchase at this price. Null if there is nothing.</summary>
    public string? DescribeLoss(double price) =>
        season
            .businesses.OfType<VantorScheme>()
            .Select(scheme => DescribeLoss(scheme, price))
            .FirstOrDefault(text => text is not null);

    private string? DescribeLoss(VantorScheme scheme, double price)
    {
        var (saved, balance) = (scheme.businessSavedData, scheme.businessBalanceData);
        var (text, isOnOffer, currencyId, cost) = saved.isPurchased
            ? (Automates, scheme.MeetsAutomationUnlockRequirements(), balance.automateCurrencyId, scheme.costToAutomate)
            : (Opens, scheme.MeetsBothBuyUnlockRequirements(), balance.buyCurrencyId, scheme.costToBuy);
        return !saved.isAutomated && isOnOffer && IsEarnedSoon(currencyId, cost) && !IsEarnedSoon(currencyId, cost + price)
            ? text.FormatLocalized(services.viewDataManager.OfScheme(scheme.businessData.id).localizedName)
            : null;
    }

    private bool IsEarnedSoon(string currencyId, double cost) =>
        MissingCash.Of(currencyId, cost, services) is { Amount: <= 0 } or { Seconds: <= Soon };
}
