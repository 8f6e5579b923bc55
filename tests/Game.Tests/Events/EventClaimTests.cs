/*
 * Checks what an event claim pays for reached milestones and for a final place. Claim builds the
 * action from the shared game, Do pays it out, and an exposer connected beforehand receives the
 * drawn amounts. Beer makes a prize with a range, and Draw returns the amounts of one claim for
 * two equal ranges.
 */
namespace Vantor.Tests;

public sealed class EventClaimTests
{
    private readonly TestSeason game = new();

    /// <summary>
    /// Prizes are paid up to the milestone reached: 2 gives 1 + 10 = 11, and 9 stops at the three
    /// prizes there are. The last prize has a maximum below its minimum and still pays 100.
    /// </summary>
    [Theory]
    [InlineData(0, 0)]
    [InlineData(2, 11)]
    [InlineData(9, 111)] // more milestones than prizes
    [InlineData(-1, 0)]
    public void The_reached_milestones_are_paid(int milestone, double beer)
    {
        Claim(new() { milestone = milestone, rewards = [Beer(1, 1), Beer(10, 10), Beer(100, 3)] }, null).Do();

        Assert.Equal(beer, game.Amount(TestSeason.Beer));
    }

    [Fact]
    public void The_time_of_the_claim_decides_the_amounts_and_each_milestone_has_its_own_draw()
    {
        // The clock stands still between the two claims, so they draw alike. The range up to a
        // million makes equal amounts by chance very unlikely.
        var first = Draw();
        Assert.Equal(first, Draw());
        Assert.NotEqual(first[0], first[1]);

        game.Wait(1);
        Assert.NotEqual(first, Draw());
    }

    [Fact]
    public void A_places_prize_is_told_before_it_is_paid_at_its_lowest_amount()
    {
        var claim = Claim(null, [Beer(20, 90)]);
        (double Told, double Owned) atTelling = default;
        // The exposer has to be connected before Do. It notes the owned amount while the payload
        // is told, which is still 0.
        claim.ConnectExposer(payload => atTelling = (payload.rewards.Single().amount, game.Amount(TestSeason.Beer)));

        claim.Do();

        Assert.Equal((20, 0), atTelling);
        Assert.Equal(20, game.Amount(TestSeason.Beer));
        Assert.True(claim.byPassEventReward);
    }

    [Fact]
    public void An_unknown_card_does_not_hold_back_the_other_prizes()
    {
        // The unknown card comes first in both lists, so a claim that stopped at it would miss the
        // 10 and the 100 behind it.
        CachedEventReward unknown = new() { currencyId = "Currency9999", max = 1 };

        Claim(new() { milestone = 2, rewards = [unknown, Beer(10, 10)] }, [unknown, Beer(100, 100)]).Do();

        Assert.Equal(110, game.Amount(TestSeason.Beer));
    }

    private static CachedEventReward Beer(double min, double max) =>
        new()
        {
            currencyId = TestSeason.Beer,
            min = min,
            max = max,
        };

    private double[] Draw()
    {
        double[] drawn = [];
        var claim = Claim(new() { milestone = 2, rewards = [Beer(1, 1e6), Beer(1, 1e6)] }, null);
        claim.ConnectExposer(payload => drawn = [.. payload.rewards.Select(reward => reward.amount)]);
        claim.Do();
        return drawn;
    }

    private VantorEventClaimRewardAction Claim(CachedMilestoneRewards? won, List<CachedEventReward>? ofPlace) =>
        new(won, ofPlace, game.Currencies, game.Timer, game.Player);
}
