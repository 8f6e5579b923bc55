namespace Tessaro.Engine.Tests;

[Authored]
internal sealed class StrictCashRule : CashRule
{
    public int limit;
}
