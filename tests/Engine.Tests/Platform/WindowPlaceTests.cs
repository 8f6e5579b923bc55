/*
 * Checks where WindowPlace puts a window: a first place made for a new player, and a saved one
 * that is read with Parse and moved or shrunk by FitInto. Free works out the area that the title
 * bar and the taskbar leave on a screen, and the tests measure against it.
 */
namespace Tessaro.Engine.Tests;

public sealed class WindowPlaceTests
{
    private const int TitleBar = 32;
    private const int Taskbar = 48;

    [Theory]
    [InlineData(1366, 768, 1)]
    [InlineData(1366, 768, 1.5f)]
    [InlineData(1366, 768, 2)]
    [InlineData(1920, 1080, 1)]
    [InlineData(1920, 1080, 1.5f)]
    [InlineData(1920, 1080, 2)]
    [InlineData(3840, 2160, 1)]
    [InlineData(3840, 2160, 1.5f)]
    [InlineData(3840, 2160, 2)]
    public void A_new_player_sees_the_whole_window_at_a_good_size(int width, int height, float scale)
    {
        var free = Free(width, height, scale);
        var place = WindowPlace.ForNewPlayer(free, scale);

        // Fitting changes nothing, so the place already lies within the free area.
        Assert.Equal(place, place.FitInto(free));
        // On 1920 by 1080 at scale 1 the free height is 1000, so 900 is the least. On 3840 by 2160
        // it is 2080, and 1280 is enough.
        Assert.InRange(place.Height, Math.Min(0.9f * free.Height, 1280 * scale), free.Height);
        Assert.Equal(9 / 16f, (float)place.Width / place.Height, 0.01f);
    }

    /// <summary>
    /// The free area starts at (0, 32) and measures 1920 by 1000. In the second case x becomes 1920
    /// - 500 = 1420 and y becomes 32. In the third the height of 2000 is halved to fit, and the
    /// width with it. In the last the width sets the factor 0.48, which makes the height 480.
    /// </summary>
    [Theory]
    [InlineData("100 200 500 700 Normal", "100 200 500 700 Normal")]
    [InlineData("1900 -50 500 700 Maximised", "1420 32 500 700 Maximised")] // it would stick out
    [InlineData("-3000 100 1000 2000 Normal", "0 32 500 1000 Normal")] // from a larger screen that is gone
    [InlineData("0 100 4000 1000 FullScreen", "0 100 1920 480 FullScreen")]
    public void A_place_from_another_time_is_kept_as_far_as_the_screen_allows(string saved, string opened) =>
        Assert.Equal(opened, WindowPlace.Parse(saved)!.FitInto(Free(1920, 1080, 1)).ToString());

    /// <summary>
    /// Nothing at all, a number too few, a width of zero and an unknown mode.
    /// </summary>
    [Theory]
    [InlineData("")]
    [InlineData("100 200 500 Normal")]
    [InlineData("100 200 0 700 Normal")]
    [InlineData("100 200 500 700 Upside-down")]
    public void What_is_no_place_is_left_out(string saved) => Assert.Null(WindowPlace.Parse(saved));

    private static WindowPlace Free(int width, int height, float scale) =>
        new(0, (int)(TitleBar * scale), width, (int)(height - (TitleBar + Taskbar) * scale));
}
