using Tessaro.Engine;

namespace Vantor;

/// <summary>The player must hold at least this much of a currency.</summary>
[Authored]
public sealed class CorralCurrencyCondition
{
    [Authored]
    public string currencyId = "";

    [Authored]
    public double amount;
}
