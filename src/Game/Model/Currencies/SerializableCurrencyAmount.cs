namespace Vantor;

/// <summary>An amount as actions report it to the game server.</summary>
public struct SerializableCurrencyAmount(string currencyId, double amount, double currencyFinalAmount)
{
    public string currencyId = currencyId;
    public double amount = amount;
    public double currencyFinalAmount = currencyFinalAmount;

    public static SerializableCurrencyAmount none => new("", 0, 0);
}
