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
        Assert.Equal(warns, GoesTooFar(rush));
    }

    [Theory]
    [InlineData(0.2, false)] // a row, whose clicks are no answer
    [InlineData(0.7, true)]
    [InlineData(1.2, true)]
    public void Believes_a_player_who_clicks_again_and_again_without_haste(double pause, bool buys)
    {
        var rush = new PurchaseRush(stage.Clock);
        stage.Step(1000);
        var clicks = 0;
        for (; clicks < 10 && GoesTooFar(rush); clicks++)
        {
            rush.NoteWarning();
            stage.Step(pause);
        }

        Assert.Equal(buys, clicks < 3);
    }

    public void Dispose() => stage.Dispose();

    private static bool GoesTooFar(PurchaseRush rush) =>
        rush.GoesTooFar(1e6, isBargain: () => false, isAskedFor: () => false, takesHours: () => true, takesSavings: () => false);
}
