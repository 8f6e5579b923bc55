/*
 * Packs a repeatable mix of sizes and compares the resulting places pair by pair, naming both
 * places when two of them meet.
 */
namespace Vantor.ContentTools.Tests;

public sealed class AtlasPackerTests
{
    private const int LargestSide = 256;

    [Fact]
    public void No_piece_touches_another_one_or_lies_outside_its_page()
    {
        var random = new Random(7);
        // Each of these is 306 long, over the limit of 256, so it fits only if its page grows past
        // that limit.
        List<(int Width, int Height)> sizes = [(LargestSide + 50, 20), (20, LargestSide + 50)];
        sizes.AddRange(Enumerable.Range(0, 200).Select(_ => (random.Next(1, 60), random.Next(1, 60))));

        var packer = new AtlasPacker(LargestSide);
        var places = packer.Pack(sizes);

        Assert.True(packer.Pages.Count > 1);
        foreach (var (number, place) in places.Index())
        {
            var (right, bottom) = (place.X + sizes[number].Width, place.Y + sizes[number].Height);
            Assert.True(right <= packer.Pages[place.Page].Width && bottom <= packer.Pages[place.Page].Height);
            for (var other = 0; other < number; other++)
            {
                // One free pixel must part neighbours on at least one axis: after a piece at X 0
                // that is 10 wide, right is 10 and the next one starts at 11 or later.
                Assert.True(
                    places[other].Page != place.Page
                        || places[other].X >= right + 1
                        || places[other].Y >= bottom + 1
                        || places[other].X + sizes[other].Width + 1 <= place.X
                        || places[other].Y + sizes[other].Height + 1 <= place.Y,
                    $"{place} and {places[other]} meet"
                );
            }
        }
    }
}
