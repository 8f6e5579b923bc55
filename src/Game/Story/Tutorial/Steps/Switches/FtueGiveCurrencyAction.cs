using Tessaro.Engine;

namespace Vantor;

/// <summary>Always fails: only the server can give something away.</summary>
[Authored]
public sealed class FtueGiveCurrencyAction : FtueInstantActionBase
{
    [Authored]
    public string currencyId { get; private set; } = "";

    [Authored]
    public double amount { get; private set; }

    protected override void Do() =>
        throw new NotImplementedException("This action needs to be implemented in a way that doesn't allow cheating.");
}
