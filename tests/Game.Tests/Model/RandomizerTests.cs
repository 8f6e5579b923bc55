/*
 * Pins down how VantorRandomizer turns a timestamp into amounts: repeatable for one time, inside
 * the bounds and evenly spread. Some tests compare draws from the fixed Time with known results,
 * others sweep sizes and seeds and check ranges or frequencies.
 */
namespace Vantor.Tests;

public class RandomizerTests
{
    private const long Time = 1700000012345;

    [Theory]
    [InlineData(1, 10, 6)]
    [InlineData(0, 99999, 42310)]
    [InlineData(100, 101, 101)]
    [InlineData(5, 5, 5)]
    [InlineData(7, 2, 7)]
    [InlineData(0, 2e10, 14001230000)]
    [InlineData(0.5, 1.2, 1.2)]
    public void The_same_time_always_draws_the_same_amount(double min, double max, double expected) =>
        Assert.Equal(expected, VantorRandomizer.Randomize(min, max, Time));

    [Theory]
    [InlineData(0, 3, 1)]
    [InlineData(10, 20, 18)]
    [InlineData(int.MinValue, int.MaxValue, null)]
    public void Whole_numbers_stay_within_their_bounds(int min, int max, int? expected)
    {
        var drawn = VantorRandomizer.Randomize(min, max, Time);
        Assert.InRange(drawn, min, max);
        // The full int span has no expected amount: its width does not fit an int, and the draw
        // must still land inside.
        if (expected is not null)
            Assert.Equal(expected, drawn);
    }

    /// <summary>
    /// With 9 digits the tail 000012345 becomes 540012300: its two outermost pairs of digits trade
    /// places, mirrored. With 4 digits nothing moves.
    /// </summary>
    [Theory]
    [InlineData(4, Time)]
    [InlineData(5, 1700000054321)]
    [InlineData(6, 1700000542310)]
    [InlineData(9, 1700540012300)]
    public void The_fast_digits_move_to_where_the_range_looks(int digits, long expected) =>
        Assert.Equal(expected, VantorRandomizer.MakeUnixTimestampSignificant(Time, digits));

    [Fact]
    public void Amounts_of_any_size_stay_within_their_bounds()
    {
        for (var power = 0; power <= 300; power++)
        {
            var max = Math.Pow(10, power);
            Assert.InRange(VantorRandomizer.Randomize(max / 3, max, Time + power * 977), max / 3, max);
        }
    }

    /// <summary>A season's fire draws a card and its amount for each of its places from one time.</summary>
    [Fact]
    public void Each_choice_of_each_reward_comes_up_about_as_often_as_the_others()
    {
        const int draws = 2000;
        var times = new Random(7);
        for (var place = 0; place < 12; place++)
        for (var choices = 2; choices <= 12; choices++)
        {
            // Card and amount come from the same seed, so pairs are counted: a link between the
            // two draws would leave some cells too full or empty.
            var drawn = new int[choices, 3];
            for (var i = 0; i < draws; i++)
            {
                var seed = (Time + times.NextInt64(100_000_000_000)) * (VantorRandomizer.SEED_MODIFIER + place);
                var card = VantorRandomizer.Randomize(0, choices - 1, seed);
                drawn[card, (int)VantorRandomizer.Randomize(5.0, 7.0, seed) - 5]++;
            }

            // For 12 choices a cell expects 2000 / 36, about 55.6, and may hold roughly 18 to 93.
            var expected = draws / (choices * 3.0);
            Assert.All(drawn.Cast<int>(), count =>
                Assert.InRange(count, expected - 5 * Math.Sqrt(expected), expected + 5 * Math.Sqrt(expected))
            );
        }
    }
}
