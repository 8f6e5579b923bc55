namespace Vantor;

[DataProviderGenerator]
public struct CurrencyBonusGroup(double currencyBonusPowerRequired, double amount)
{
    /// <summary>The power that reaches this level.</summary>
    [field: CSVDataProviderProperty, FlatBufferProviderProperty]
    public double currencyBonusPowerRequired { get; set; } = currencyBonusPowerRequired;

    /// <summary>The bonus of this level.</summary>
    [field: CSVDataProviderProperty, FlatBufferProviderProperty]
    public double amount { get; set; } = amount;
}
