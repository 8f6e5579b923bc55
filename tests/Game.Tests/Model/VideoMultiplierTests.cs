/*
 * Checks how watched videos add up to a timed payout bonus. The constructor buys a scheme, whose
 * payout serves as the measure, and builds the multiplier on the season's own clock and economy.
 * Tests watch videos, move the clock and compare the time left, the payout and the reported
 * changes.
 */
using Tessaro.Core;

namespace Vantor.Tests;

public sealed class VideoMultiplierTests
{
    private const long Hour = 3_600_000;

    private readonly TestSeason game = new();
    private readonly VideoAdMultiplier multiplier;
    private readonly List<bool> heard = [];

    public VideoMultiplierTests()
    {
        game.Content.vantorContentSavedData.Init(game.Timer);
        game.Scheme.Buy();
        // The record counts in seconds, the multiplier reports milliseconds: 4 * 3600 here is 4 *
        // Hour in the tests.
        VideoAdMultiplierData record = new()
        {
            duration = 4 * 3600,
            maxDuration = 6 * 3600,
            modifierDatas = [new(true, "", Economy.CATEGORY_BUSINESS_PAYOUT, ModifierType.Multiplicative, [2])],
        };
        multiplier = new(new(game.Timer, game.Queue, game.Economy, record, game.Content));
        multiplier.onVideoAdMultiplierBecameActive += heard.Add;
    }

    [Fact]
    public void Each_video_adds_its_time_up_to_the_limit_and_doubles_the_payout_until_then()
    {
        var plain = Payout;
        Watch();
        Assert.Equal((4 * Hour, 2 * plain), (multiplier.remainingVideoAdMultiplierDuration, Payout));

        // 4 and 4 hours would make 8, but the limit cuts them to 6.
        Watch();
        Assert.Equal(6 * Hour, multiplier.remainingVideoAdMultiplierDuration);
        Assert.Equal([true, true, true], heard); // the beginning is noticed, and each video reports itself

        // Exactly at the end the bonus is already over.
        game.Clock.now = game.Clock.now.AddHours(6);
        Assert.Equal((0, plain), (multiplier.remainingVideoAdMultiplierDuration, Payout));
        Assert.False(multiplier.isActive);
        Assert.Equal([true, true, true, false], heard);
    }

    [Fact]
    public void A_lower_limit_shortens_what_was_saved_up()
    {
        // 20 hours are saved up, and one more video leaves 6, not 24.
        game.Content.SetVideoAdMultiplierTime(game.Clock.now.AddHours(20).ToUnixMilliseconds());
        Watch();
        Assert.Equal(6 * Hour, multiplier.remainingVideoAdMultiplierDuration);
    }

    private double Payout => game.Economy.GetPayout(game.Scheme, true);

    private void Watch() => multiplier.AddTime(AdMultiplierAwardReason.AdViewed);
}
