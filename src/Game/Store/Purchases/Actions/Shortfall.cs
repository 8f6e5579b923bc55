namespace Vantor;

/// <summary>What an upgrade lacks, and its price in the currency that buys the rest.</summary>
public sealed class Shortfall
{
    private readonly ICurrencyManager currencies;
    private UpgradeRequirement[] requirements;

    public Shortfall(
        IEnumerable<UpgradeRequirement> missing,
        string payingCurrencyId,
        IExchangeRateCollection rates,
        ICurrencyManager currencies
    )
    {
        this.currencies = currencies;
        requirements = [.. missing];
        var amounts = GetAmounts();
        var worth = WorthOf(amounts, payingCurrencyId, rates, currencies);
        Price = Math.Round(worth, MidpointRounding.AwayFromZero);
        if (Price == 0 && worth > 0 && amounts is [var only])
            AdjustForZeroEggsEdgeCases(only, payingCurrencyId);
    }

    /// <summary>A whole number.</summary>
    public double Price { get; private set; }

    /// <summary>The price before it is rounded.</summary>
    public static double WorthOf(
        IEnumerable<SerializableCurrencyAmount> amounts,
        string payingCurrencyId,
        IExchangeRateCollection rates,
        ICurrencyManager currencies
    ) =>
        amounts.Sum(entry =>
            rates.ConvertMissingCurrencyAmount(
                currencies.GetCurrency(entry.currencyId),
                entry.amount,
                currencies.GetCurrency(payingCurrencyId)
            )
        );

    /// <summary>What is still missing now.</summary>
    public List<SerializableCurrencyAmount> GetAmounts() =>
        [
            .. from requirement in requirements
            let missing = requirement.requiredAmount - currencies.GetCurrencyAmount(requirement.requirementId)
            where missing > 0
            select new SerializableCurrencyAmount(requirement.requirementId, missing, 0),
        ];

    /// <summary>Nothing is sold for nothing: a tiny shortfall costs one egg, and brings an egg's worth.</summary>
    private void AdjustForZeroEggsEdgeCases(SerializableCurrencyAmount missing, string payingCurrencyId)
    {
        var rate =
            currencies.GetCurrency(payingCurrencyId).GetLootValue() / currencies.GetCurrency(missing.currencyId).GetLootValue();
        Price = Math.Ceiling(missing.amount / rate);
        requirements = [new(missing.currencyId, currencies.GetCurrencyAmount(missing.currencyId) + rate * Price)];
    }
}
