namespace Tessaro.Engine.Tests;

[Authored]
internal class CashRule
{
    public string id = null!;

    public double factor = 1;

    public Type? of;
}
