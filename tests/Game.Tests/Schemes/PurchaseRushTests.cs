using Tessaro.Engine;

namespace Vantor.Tests;

public sealed class PurchaseRushTests : IDisposable
{
    private readonly Stage stage = new(DateTime.UnixEpoch);

    [Theory]
    [InlineData(false, 10, true)] // the last customers were worth their money, so the player doesn't expect these
    [InlineData(true, 10, false)]
    [InlineData(true, 400, true)]
    public void Warns_before_the_first_slow_deal_in_a_while(bool wasSlow, double secondsLater, bool warns)
    {
        var rush = new PurchaseRush(stage.Clock);
        stage.Step(1000);
        rush.NotePurchase(100, hasEarnedBonus: false, wasSlow);
        stage.Step(secondsLater);
        Assert.Equal(
            warns,
            rush.GoesTooFar(
                1e6,
                isBargain: () => false,
                isAskedFor: () => false,
                takesHours: () => true,
                takesSavings: () => false
            )
        );
    }

    public void Dispose() => stage.Dispose();
}
