namespace Vantor;

public struct CurrencyBonusGroup(double currencyBonusPowerRequired, double amount)
{
    /// <summary>The power that reaches this level.</summary>
    public double currencyBonusPowerRequired { get; set; } = currencyBonusPowerRequired;

    /// <summary>The bonus of this level.</summary>
    public double amount { get; set; } = amount;
}
