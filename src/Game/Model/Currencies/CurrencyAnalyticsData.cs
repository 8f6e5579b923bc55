namespace Vantor;

/// <summary>What an action changed in one currency, as it is reported to the game server.</summary>
public struct CurrencyAnalyticsData(double delta, double currencyInitialAmount, bool isNew)
{
    public double delta = delta;
    public double currencyFinalAmount = delta + currencyInitialAmount;

    /// <summary>The currency is a card that the player gets for the first time.</summary>
    public bool isNew = isNew;
}
