/*
 * Checks what the window shows beside the game's area and which clicks count there, in a window of
 * 2000 by 333 that leaves wide margins. The constructor captures two plain pictures, red for the
 * left side and green for the right, before it resizes. Tests then put covers on the canvas, later
 * ones above earlier ones, and read colours from CaptureWindow or ask Input.Hit about the point
 * Beside.
 */
using System.Numerics;

namespace Tessaro.Engine.Tests;

/// <summary>What a window shows beside the game, and what a click there does.</summary>
public sealed class SidesTests : IDisposable
{
    private static readonly Colour Red = Colour.Parse("#FF0000");
    private static readonly Colour Green = Colour.Parse("#00FF00");

    private readonly Stage stage = new();
    private readonly Screen screen;

    public SidesTests()
    {
        screen = stage.Get<Screen>();
        screen.Sides = new Sides(Plain(Red), Plain(Green));
        screen.Resize(2000, 333);
    }

    /// <summary>
    /// Counted in pixels from the corner of the game's area, so the negative x lies 100 pixels to
    /// its left. In a captured window the same column is Margin.X - 100.
    /// </summary>
    private Vector2 Beside => new(-100, screen.Size.Y / 2);

    public void Dispose() => stage.Dispose();

    [Fact]
    public void The_pictures_touch_the_game_and_follow_each_other_without_a_gap()
    {
        using var picture = screen.CaptureWindow();
        var (left, right) = ((int)screen.Margin.X, (int)(screen.Margin.X + screen.Size.X));
        // Gathers the columns of the window on both sides of the game, so that the last assertion
        // finds a gap anywhere between the pictures.
        int[] besideGame = [.. Enumerable.Range(0, left), .. Enumerable.Range(right, picture.Width - right)];

        Assert.Equal([Red, Green], [picture.GetPixel(left - 1, 0), picture.GetPixel(right, 332)]);
        Assert.Equal([Green, Red], [picture.GetPixel(left - 250, 0), picture.GetPixel(right + 250, 0)]);
        Assert.All(besideGame, x => Assert.True(picture.GetPixel(x, 100) is var seen && (seen == Red || seen == Green)));
    }

    [Fact]
    public void A_shade_over_the_whole_game_darkens_the_sides_as_much()
    {
        var shade = Cover<Sprite>();
        (shade.CoversSides, shade.Colour) = (true, Colour.Parse("#00000080"));
        // The game and the picture at its left are now both red, so equal shading gives equal
        // pixels: black at 80 of FF leaves about half of the red.
        screen.Camera.Background = Red;

        using var picture = screen.CaptureWindow();
        Assert.Equal(picture.GetPixel(picture.Width / 2, 100), picture.GetPixel((int)screen.Margin.X - 1, 100));
        Assert.Equal(0.5f, picture.GetPixel(picture.Width / 2, 100).R, 0.01f);

        Cover<Sprite>().Colour = Green; // hides the shade, as the title does over a dialog
        using var covered = screen.CaptureWindow();
        Assert.Equal(Red, covered.GetPixel((int)screen.Margin.X - 1, 100));
    }

    [Fact]
    public void A_shade_over_the_whole_window_shows_no_joint_at_the_games_edges()
    {
        screen.Resize(1920, 1080); // the game would be half a pixel narrower
        Cover<Sprite>().CoversSides = true;

        using var picture = screen.CaptureWindow();
        Assert.All(Enumerable.Range(0, picture.Width), x => Assert.Equal(Colour.White, picture.GetPixel(x, 100)));
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void What_sticks_out_is_cut_off_at_the_games_edge_unless_it_may_stand_over_the_sides(bool mayStandThere)
    {
        // The canvas is 720 wide, so a figure of 800 sticks out by 40 units on each side, and the
        // column 5 pixels beside the game falls into that strip.
        var figure = Cover<Sprite>();
        (figure.Colour, figure.Transform.Size) = (Colour.Parse("#0000FF"), new Vector2(800, 400));
        if (mayStandThere)
            figure.Object.Add<OverSides>();
        var behind = Cover<Sprite>(); // what comes later is cut off again
        (behind.Colour, behind.Transform.Size) = (Red, new Vector2(5000, 10));

        using var picture = screen.CaptureWindow();
        var besideGame = (int)screen.Margin.X - 5;
        Assert.Equal(mayStandThere ? "#0000FF" : "#FF0000", picture.GetPixel(besideGame, 130).ToString());
        // Row 166 runs through the thin red strip, which is later and would cover the figure. Blue
        // here shows that the strip ends at the game's edge although the figure before it does
        // not.
        Assert.Equal(mayStandThere ? "#0000FF" : "#FF0000", picture.GetPixel(besideGame, 166).ToString());
    }

    [Fact]
    public void A_click_beside_the_game_hits_only_a_shade_that_reaches_there_and_nothing_that_sticks_out()
    {
        var wide = Cover<Sprite>();
        (wide.TakesTaps, wide.Transform.Size) = (true, new Vector2(5000));
        Assert.Null(stage.Get<Input>().Hit(Beside));

        // The dialog comes later but covers just the middle, so the shade still gets the click. A
        // later area over the whole game takes that away again.
        wide.CoversSides = true;
        var dialog = Cover<TapArea>();
        dialog.Transform.Size = new Vector2(300);
        Assert.Equal(wide, stage.Get<Input>().Hit(Beside));

        Cover<TapArea>(); // the game waits for something
        Assert.Null(stage.Get<Input>().Hit(Beside));
    }

    [Fact]
    public void What_stands_beside_the_game_takes_clicks_unless_a_page_covers_the_game()
    {
        var scheme = StandBeside();
        Assert.Equal(scheme, stage.Get<Input>().Hit(Beside));

        Cover<TapArea>();
        Assert.Null(stage.Get<Input>().Hit(Beside));
    }

    [Fact]
    public void A_shade_darkens_what_stands_beside_the_game_but_for_a_hole_in_it()
    {
        StandBeside().Colour = Red;
        var shade = Cover<Sprite>();
        (shade.CoversSides, shade.Colour, shade.MaskUse) = (true, Colour.Parse("#00000080"), MaskUse.Outside);
        var place = screen.Margin.X + Beside.X;
        using var dark = screen.CaptureWindow();
        Assert.Equal(0.5f, dark.GetPixel((int)place, 166).R, 0.01f);

        // The shade is drawn outside masks, so this one opens it around Beside. The column 20
        // pixels further left is beyond the hole and stays dark.
        var hole = new SceneObject("hole", screen.Canvas).Add<Mask>();
        (hole.CutsHoles, hole.Transform.Size, hole.Transform.Position) = (true, new Vector2(20), WorldBeside);
        using var lit = screen.CaptureWindow();
        Assert.Equal(Red, lit.GetPixel((int)place, 166));
        Assert.Equal(0.5f, lit.GetPixel((int)place - 20, 166).R, 0.01f);
    }

    [Fact]
    public void The_wheel_scrolls_the_middle_from_beside_the_game_and_from_a_bar()
    {
        var list = Cover<TapArea>().Object.Add<WheelListener>();
        list.Transform.Size = new Vector2(300);
        var bar = Cover<TapArea>().Transform;
        (bar.Size, bar.LocalPosition) = (new Vector2(720, 200), new Vector3(0, -500, 0));
        // Both turns are reported before the one Step that passes them on, and both have to
        // arrive.
        stage.Get<Input>().Wheel(Beside, Vector2.One);
        stage.Get<Input>().Wheel(new Vector2(screen.Size.X / 2, 1), Vector2.One);
        stage.Step(0.1);
        Assert.Equal(2, list.Turns);
    }

    /// <summary>
    /// The point Beside in world coordinates, for placing objects where the tests look and click.
    /// </summary>
    private Vector3 WorldBeside => new(screen.Camera.ToWorld(Beside), 0);

    /// <summary>
    /// OverSides sits on the parent and holds for the sprite below it too. The sprite is centred on
    /// Beside and must take taps, or Hit would pass it by.
    /// </summary>
    private Sprite StandBeside()
    {
        var place = new SceneObject("sides", screen.Canvas);
        place.Add<OverSides>();
        var scheme = new SceneObject("scheme", place).Add<Sprite>();
        (scheme.TakesTaps, scheme.Transform.Size, scheme.Transform.Position) = (true, new Vector2(200), WorldBeside);
        return scheme;
    }

    /// <summary>
    /// Fills the canvas and comes last in it, so it lies above earlier covers; tests that need less
    /// shrink it afterwards.
    /// </summary>
    private T Cover<T>()
        where T : Graphic, new()
    {
        var cover = new SceneObject("cover", screen.Canvas).Add<T>();
        cover.Transform.Size = screen.Canvas.Transform.Size;
        return cover;
    }

    /// <summary>
    /// The background keeps the colour it is given. After the constructor the game is therefore
    /// green, from the second call, until a test sets another.
    /// </summary>
    private Picture Plain(Colour colour)
    {
        screen.Camera.Background = colour;
        return new Picture(screen.Capture(0.1f));
    }

    /// <summary>
    /// Counts calls and ignores how far the wheel was turned.
    /// </summary>
    private sealed class WheelListener : Component, IWheelHandler
    {
        public int Turns { get; private set; }

        public void OnWheel(PointerEvent pointer, Vector2 steps) => Turns++;
    }
}
