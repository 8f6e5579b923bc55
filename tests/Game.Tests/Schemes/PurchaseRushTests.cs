/*
 * Checks when a purchase is held up by a warning and when the next click is believed. The stage's
 * clock supplies the time, so pauses between clicks are exact steps. Tests note purchases and
 * warnings on the rush and then ask it again, because its answer depends on when those happened.
 */
using Tessaro.Engine;

namespace Vantor.Tests;

public sealed class PurchaseRushTests : IDisposable
{
    private readonly Stage stage = new(DateTime.UnixEpoch);

    [Theory]
    [InlineData(10, false)]
    [InlineData(400, true)]
    public void Warns_again_only_a_while_after_the_player_has_insisted(double secondsLater, bool warns)
    {
        var rush = new PurchaseRush(stage.Clock);
        stage.Step(1000);
        Assert.True(GoesTooFar(rush));
        rush.NoteWarning(isAboutWaste: false);
        stage.Step(1);
        // One second after the warning the same purchase passes: the player has insisted.
        Assert.False(GoesTooFar(rush));
        rush.NotePurchase(1e6, hasEarnedBonus: false);
        stage.Step(secondsLater);
        // Ten seconds later that still holds; after 400 the warning is back.
        Assert.Equal(warns, GoesTooFar(rush));
    }

    [Theory]
    [InlineData(10, 0.2, false)] // a double click
    [InlineData(10, 0.35, true)]
    [InlineData(0.35, 0.35, false)] // a row that was on before, and goes on
    [InlineData(0.35, 0.6, true)]
    public void Believes_the_next_click_unless_it_was_on_its_way_already(double pauseBefore, double pause, bool buys)
    {
        var rush = new PurchaseRush(stage.Clock);
        stage.Step(1000);
        // This purchase and the pause after it set the rhythm against which the later clicks are
        // judged.
        rush.NotePurchase(1e6, hasEarnedBonus: true);
        stage.Step(pauseBefore);
        var clicks = 0;
        // Counts the warned clicks. One means the second click was believed; ten means the loop
        // ran to its cap without any being believed.
        for (; clicks < 10 && GoesTooFar(rush); clicks++)
        {
            rush.NoteWarning(isAboutWaste: false);
            stage.Step(pause);
        }

        Assert.Equal(buys ? 1 : 10, clicks);
    }

    [Theory]
    [InlineData(2.5, false)]
    [InlineData(3.5, true)]
    public void Takes_no_click_of_a_steady_row_for_an_answer_where_most_of_the_money_would_be_wasted(double pause, bool buys)
    {
        var rush = new PurchaseRush(stage.Clock);
        stage.Step(1000);
        var clicks = 0;
        // The same count with a cap of 5. Where money would be wasted the pause has to be longer:
        // 2.5 seconds are not enough, 3.5 are.
        for (; clicks < 5 && rush.Wastes(() => true); clicks++)
        {
            rush.NoteWarning(isAboutWaste: true);
            stage.Step(pause);
        }

        Assert.Equal(buys ? 1 : 5, clicks);
    }

    [Theory]
    [InlineData(0.4, true)]
    [InlineData(0.6, false)]
    public void Asks_after_a_bonus_only_whether_a_row_of_clicks_is_to_go_on(double pause, bool asks)
    {
        var rush = new PurchaseRush(stage.Clock);
        rush.NotePurchase(1e6, hasEarnedBonus: true);
        stage.Step(pause);
        // With no mistake to warn of, the row of clicks is what remains to ask about: at 0.4
        // seconds it still goes on, at 0.6 it has ended.
        Assert.Equal(asks, GoesTooFar(rush, isMistake: false));
    }

    public void Dispose() => stage.Dispose();

    /// <summary>
    /// Denies every excuse and use of savings, so the outcome hangs on timing and isMistake.
    /// </summary>
    private static bool GoesTooFar(PurchaseRush rush, bool isMistake = true) =>
        rush.GoesTooFar(1e6, isBargain: () => false, isAskedFor: () => false, () => isMistake, takesSavings: () => false);
}
