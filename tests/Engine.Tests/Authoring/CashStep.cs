namespace Tessaro.Engine.Tests;

[Authored]
internal sealed class CashStep : DataAsset
{
    public int count;
}
