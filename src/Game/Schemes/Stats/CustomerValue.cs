using Tessaro.Core;
using Tessaro.Services.Localization;

namespace Vantor;

/// <summary>What more customers bring to a scheme, and how soon that has paid for them. The player compares schemes by this.</summary>
internal sealed class CustomerValue(ISeason season, IBusiness scheme, ScreenServices services)
{
    /// <summary>In seconds. Nobody waits that long.</summary>
    public const double LongestTime = 100 * 24 * 3600;

    private static readonly LocalizableString One = new("Scheme.customer.one");
    private static readonly LocalizableString Many = new("Scheme.customer.many");
    private static readonly LocalizableString Pays = new("Scheme.customer.pays");
    private static readonly LocalizableString PaysAtOnce = new("Scheme.customer.paysAtOnce");
    private static readonly LocalizableString NeverPays = new("Scheme.customer.neverPays");

    private readonly NextBonus nextBonus = new(season, scheme, services);

    /// <summary>Speaks of all customers up to the next bonus.</summary>
    public string Describe() => Describe(nextBonus.MissingCustomers);

    /// <summary>Speaks of so many. If they reach the next bonus, it counts.</summary>
    public string Describe(int customers)
    {
        if (customers <= 0)
            return NextBonus.Full;

        var cost = services.economy.GetIncrementProgressionCost(customers, scheme, true);
        var paidBack = customers == nextBonus.MissingCustomers ? nextBonus.Cash : 0;
        var gain = nextBonus.GetGain(customers);
        var value = (customers == 1 ? One : Many).FormatLocalized(customers, SchemeEarnings.FormatCashPayouts(gain));
        return $"{value} {DescribePayback((cost - paidBack) / gain)}";
    }

    private static string DescribePayback(double seconds) =>
        seconds < 1 ? PaysAtOnce
        : seconds < LongestTime ? Pays.FormatLocalized(TimeFormatter.InSentence(seconds))
        : NeverPays;
}
