/*
 * Checks drawing by building small scenes on a Stage, capturing the screen and comparing pixels.
 * xUnit makes a new instance for each test, so the constructor gives each one its own stage with a
 * blue background, and Dispose ends it. Place and Box put objects on the canvas, where a later one
 * covers an earlier one unless layer, order or canvas decides otherwise. PixelAt captures afresh
 * at each call, so a test can change one property between two assertions and see its effect.
 */
using System.Numerics;

namespace Tessaro.Engine.Tests;

/// <summary>Draws small scenes of plain rectangles and looks at the pixels.</summary>
public sealed class DrawingTests : IDisposable
{
    private static readonly Colour Red = Colour.Parse("#FF0000");
    private static readonly Colour Green = Colour.Parse("#00FF00");
    private static readonly Colour Blue = Colour.Parse("#0000FF");

    private readonly Stage stage = new();
    private readonly Screen screen;

    public DrawingTests()
    {
        screen = stage.Get<Screen>();
        screen.Camera.Background = Blue;
    }

    public void Dispose() => stage.Dispose();

    [Fact]
    public void Sorting_layer_comes_before_order_and_order_before_the_place_in_the_tree()
    {
        var first = Box(Red);
        var second = Box(Green);
        Assert.Equal(Green, PixelAt(0, 0));

        first.Order = 1;
        Assert.Equal(Red, PixelAt(0, 0));

        second.Layer = 1;
        Assert.Equal(Green, PixelAt(0, 0));

        // Layer and order are now equal for both boxes, 0 and 1, so the later place in the tree
        // alone brings the first box to the front.
        second.Layer = 0;
        second.Order = 1;
        first.Object.Place = 5;
        Assert.Equal(Red, PixelAt(0, 0));
    }

    /// <summary>
    /// In the first row the backdrop is opaque, larger than the screen and not cut by its crop, so
    /// the witness is left out. The other rows change one of these each: a backdrop of 100, a crop
    /// of 100 or half opacity no longer hides everything, and the witness is drawn.
    /// </summary>
    [Theory]
    [InlineData(5000, 5000, 1, false)]
    [InlineData(100, 5000, 1, true)]
    [InlineData(5000, 100, 1, true)]
    [InlineData(5000, 5000, 0.5f, true)]
    public void What_lies_behind_a_full_screen_is_drawn_only_where_it_could_be_seen(
        float size,
        float cropSize,
        float alpha,
        bool isDrawn
    )
    {
        var behind = Place().Add<Witness>();
        var crop = Place();
        crop.Add<Crop>();
        crop.Transform.Size = new Vector2(cropSize);
        var backdrop = Box(Green, crop);
        (backdrop.Transform.Size, backdrop.Alpha) = (new Vector2(size), alpha);

        // The colour is of no interest here; the call makes the screen draw, which is when the
        // witness may be asked.
        PixelAt(0, 0);

        Assert.Equal(isDrawn, behind.WasDrawn);
    }

    [Fact]
    public void A_canvas_keeps_its_graphics_together()
    {
        var group = Place();
        var canvas = group.Add<Canvas>();
        // The order of 100 counts inside the canvas alone. Against the outside box the group has
        // the canvas's own order, which is level with the box's, so the later green box wins.
        Box(Red, group).Order = 100;
        var outside = Box(Green);
        Assert.Equal(Green, PixelAt(0, 0));

        canvas.Order = 1;
        Assert.Equal(Red, PixelAt(0, 0));

        outside.Order = 2;
        Assert.Equal(Green, PixelAt(0, 0));
    }

    [Fact]
    public void What_is_inactive_culled_or_behind_the_camera_is_not_drawn()
    {
        var box = Box(Red);
        box.Object.IsActiveSelf = false;
        Assert.Equal(Blue, PixelAt(0, 0));

        box.Object.IsActiveSelf = true;
        Assert.Equal(Red, PixelAt(0, 0));

        box.IsCulled = true;
        Assert.Equal(Blue, PixelAt(0, 0));

        box.IsCulled = false;
        box.Transform.LocalPosition = new Vector3(0, 0, -10000);
        Assert.Equal(Blue, PixelAt(0, 0));
    }

    [Fact]
    public void Nested_crops_leave_only_what_lies_in_all_of_them()
    {
        // The outer crop spans -50 to 50 and the inner one, moved by 50, spans 0 to 100. What lies
        // in both is 0 to 50, so the red box shows at 25, while -25 fails the inner crop and 75
        // the outer one.
        var outer = Place(size: 100);
        outer.Add<Crop>();
        var inner = Place(outer, size: 100);
        inner.Transform.Offset = new Vector2(50, 0);
        inner.Add<Crop>();
        Box(Red, inner, 400);
        Box(Green, size: 20).Transform.Offset = new Vector2(-200, 0);

        Assert.Equal([Blue, Red, Blue], [PixelAt(-25, 0), PixelAt(25, 0), PixelAt(75, 0)]);
        Assert.Equal(Green, PixelAt(-200, 0)); // the crop ends with its objects
    }

    [Fact]
    public void Masks_are_holes_for_some_and_windows_for_others()
    {
        var window = Place();
        var mask = Place(window, size: 100).Add<Mask>();
        Box(Red, window, 200).MaskUse = MaskUse.Inside;
        Assert.Equal([Red, Blue], [PixelAt(0, 0), PixelAt(75, 0)]);

        var cover = Box(Green, size: 200);
        cover.MaskUse = MaskUse.Outside;
        Assert.Equal(Green, PixelAt(0, 0));

        // Until now the mask cut nothing out of the cover. With the hole, the red box shows
        // through at 0, still opened by the same mask, and the cover stays whole at 75.
        mask.CutsHoles = true;
        Assert.Equal([Red, Green], [PixelAt(0, 0), PixelAt(75, 0)]);
    }

    [Fact]
    public void Only_the_nearest_mask_opens_a_graphic()
    {
        // The boxes span -300 to 100 and -100 to 300, so both lie over the middle, but each is
        // opened by the mask of 50 in its own window. Neither mask reaches 0, and the background
        // shows there.
        foreach (var x in new[] { -100, 100 })
        {
            var window = Place();
            window.Transform.Offset = new Vector2(x, 0);
            Place(window, size: 50).Add<Mask>();
            Box(x < 0 ? Red : Green, window, 400).MaskUse = MaskUse.Inside;
        }

        Assert.Equal([Red, Blue, Green], [PixelAt(-100, 0), PixelAt(0, 0), PixelAt(100, 0)]);
    }

    [Fact]
    public void A_mask_has_the_shape_of_its_picture()
    {
        var mask = Place(size: 100).Add<Mask>();
        // The picture fills the left half of the mask's 100, from -50 to 0. So 25 is closed
        // although it lies within the mask's rectangle.
        mask.Picture = LeftHalf();
        Box(Red, size: 200).MaskUse = MaskUse.Inside;
        Assert.Equal([Red, Blue, Blue], [PixelAt(-25, 0), PixelAt(25, 0), PixelAt(75, 0)]);
    }

    [Fact]
    public void Fill_limits_cut_at_world_places_and_tints_reach_everything_below()
    {
        var group = Place();
        var tint = group.Add<Tint>();
        var box = Box(Colour.White, group);
        // The limit is in world units, each a hundred canvas units: 0.2 ends the box at 20, though
        // it would reach to 50.
        box.FillLimitMax = 0.2f;
        tint.Colour = Red;
        Assert.Equal([Red, Blue], [PixelAt(10, 0), PixelAt(30, 0)]);

        box.Grey = 1;
        box.Colour = Green;
        tint.Colour = Colour.White;
        var grey = PixelAt(10, 0);
        Assert.Equal((grey.R, grey.R), (grey.G, grey.B));
    }

    [Fact]
    public void An_animation_that_overshoots_full_opacity_or_grey_shows_no_more_than_these()
    {
        var sprite = Place().Add<Sprite>();
        sprite.Picture = LeftHalf();
        (sprite.Alpha, sprite.Grey) = (1.1f, 1.2f);
        Assert.Equal(Colour.White, PixelAt(-25, 0));
    }

    [Fact]
    public void Two_halves_of_which_one_is_mirrored_leave_no_gap()
    {
        // The mirrored sprite fills the half that the other leaves empty. The offset of 0.3 puts
        // their joint between two pixels, where two softened edges would let the blue through.
        var (left, right) = (Place().Add<Sprite>(), Place().Add<Sprite>());
        left.Picture = right.Picture = LeftHalf();
        right.FlipX = true;
        left.Transform.Offset = right.Transform.Offset = new Vector2(0.3f, 0);
        Assert.Equal([Colour.White, Colour.White, Colour.White], [PixelAt(-1, 0), PixelAt(0, 0), PixelAt(1, 0)]);
    }

    [Fact]
    public void A_part_of_a_picture_stands_in_its_place_on_the_whole()
    {
        var sprite = Place(size: 100).Add<Sprite>();
        sprite.Picture = LeftHalf();
        Assert.Equal([Colour.White, Blue], [PixelAt(-25, 0), PixelAt(25, 0)]);

        sprite.FlipX = true;
        Assert.Equal([Blue, Colour.White], [PixelAt(-25, 0), PixelAt(25, 0)]);
    }

    /// <summary>
    /// The edges stay 10 wide at both sizes. At 200 the right edge runs from 90 to 100, so 92 is
    /// red and 80 white; evenly stretched it would be 50 wide and 80 would be red. At 26 a middle
    /// of 6 is left, so 5 is red and 1 is white.
    /// </summary>
    [Theory]
    [InlineData(200, 92, 80)]
    [InlineData(26, 5, 1)] // the middle has no room for all of it
    public void A_sliced_picture_keeps_its_edges(int size, int inEdge, int inMiddle)
    {
        var sprite = Place(size: size).Add<Sprite>();
        sprite.Picture = Framed();

        Assert.Equal([Red, Colour.White, Red], [PixelAt(-inEdge, 0), PixelAt(0, inMiddle), PixelAt(inEdge, -inEdge)]);
    }

    [Fact]
    public void A_sliced_picture_has_no_seams_while_it_is_turned()
    {
        var sprite = Place(size: 200).Add<Sprite>();
        sprite.Picture = Framed();
        sprite.Transform.Turn = 7;

        // The picture is red and white, so any pixel with less than full red shows the blue background.
        using var picture = screen.Capture();
        var acrossTheSeams = Enumerable.Range(-96, 193).Select(x => picture.GetPixel(picture.Width / 2 + x, picture.Height / 2));
        Assert.All(acrossTheSeams, pixel => Assert.Equal(1, pixel.R, 0.01f));
    }

    [Fact]
    public void A_turned_picture_with_a_transparent_margin_has_soft_edges()
    {
        screen.Camera.Background = default;
        var square = Box(Colour.White, size: 40);
        // This capture has to come before the turn, so that the region holds an upright square. It
        // is not disposed here because the picture below is made from it.
        var drawn = screen.Capture();
        var region = new PixelArea(drawn.Width / 2 - 20, drawn.Height / 2 - 20, 40, 40);
        square.Transform.Turn = 20;
        using var smoothed = screen.Capture();
        square.Picture = new Picture("square", drawn, region, new Vector2(40)) { HasMargin = true };
        using var soft = screen.Capture();

        // The row runs from 10 pixels left of the upright square to 10 pixels right of it, and so
        // crosses two slanting sides of the turned one.
        for (var x = region.X - 10; x < region.X + 50; x++)
            Assert.Equal(smoothed.GetPixel(x, region.Y + 5).A, soft.GetPixel(x, region.Y + 5).A, 0.2f);
    }

    [Fact]
    public void A_graphic_that_throws_is_logged_once_and_the_rest_is_drawn()
    {
        var errors = new List<LogEntry>();
        stage.Logged += errors.Add;
        Place().Add<Broken>();
        Box(Red);

        Assert.Equal([Red, Red], [PixelAt(0, 0), PixelAt(0, 0)]);
        Assert.Contains("Broken on Stage/Canvas", Assert.Single(errors).About!.ToString());
    }

    /// <summary>
    /// The canvas is 720 wide in each row and its height follows the area's shape: 720 * 1250 / 875
    /// is 1028.57. For 1920 by 1080 the width is 607.5 before it is rounded to 608, and the height
    /// of 1280 comes from the unrounded value.
    /// </summary>
    [Theory]
    [InlineData(720, 1280, 720, 1280, 1280)]
    [InlineData(900, 1200, 900, 1200, 960)]
    [InlineData(1000, 1250, 875, 1250, 1028.5714f)] // wider than 3:4
    [InlineData(1920, 1080, 608, 1080, 1280)] // maximised
    [InlineData(500, 2000, 500, 1083, 1560)] // taller than 9:19.5
    public void The_games_area_keeps_its_shape(int width, int height, float areaWidth, float areaHeight, float canvasHeight)
    {
        var resized = 0;
        screen.Resized += () => resized++;
        screen.Resize(width, height);

        Assert.Equal(new Vector2(areaWidth, areaHeight), screen.Size);
        Assert.Equal(new Vector2(720, canvasHeight), screen.Canvas.Transform.Size);
        Assert.Equal(1, resized);
        // The area's top right corner lies half a canvas from the world's origin, at a hundred
        // units to one: 720 gives 3.6 and 1280 gives 6.4.
        Assert.True(Vector2.Distance(new Vector2(3.6f, canvasHeight / 200), screen.Camera.ToWorld(screen.Size)) < 0.01f);
    }

    [Fact]
    public void A_coloured_copy_leaves_its_texture_as_it_is()
    {
        screen.Camera.Background = Colour.Parse("#FF8000");
        using var source = screen.Capture();
        // Channels multiply as fractions of FF: red FF by 80 gives 80, green 80 by FF gives 80,
        // blue stays 00 and alpha FF by 80 gives 80.
        using var copy = source.MultiplyWithColor(Colour.Parse("#80FFFF80"));

        Assert.Equal("#80800080", copy.GetPixel(0, 0).ToString());
        Assert.Equal("#FF8000", source.GetPixel(0, 0).ToString());
    }

    /// <summary>
    /// A short form doubles each digit, so #F80 becomes #FF8800. A missing # or a seventh digit
    /// makes the text unreadable. Full alpha is left out when a colour is printed.
    /// </summary>
    [Theory]
    [InlineData("#FF8000", "#FF8000")]
    [InlineData("#ff800080", "#FF800080")]
    [InlineData("#F80", "#FF8800")]
    [InlineData("#F808", "#FF880088")]
    [InlineData("F800", null)]
    [InlineData("#FF80001", null)]
    [InlineData("orange", null)]
    public void Colours_are_read_in_the_notation_of_web_pages(string text, string? read) =>
        Assert.Equal(read, Colour.TryParse(text, out var colour) ? colour.ToString() : null);

    private SceneObject Place(SceneObject? parent = null, float size = 100)
    {
        var place = new SceneObject("place", parent ?? screen.Canvas);
        place.Transform.Size = new Vector2(size);
        return place;
    }

    private Sprite Box(Colour colour, SceneObject? parent = null, float size = 100)
    {
        var box = Place(parent, size).Add<Sprite>();
        box.Colour = colour;
        return box;
    }

    /// <summary>
    /// Counts from the middle of the screen with y upwards; rows of the picture run downwards,
    /// hence the minus.
    /// </summary>
    private Colour PixelAt(int x, int y)
    {
        using var picture = screen.Capture();
        return picture.GetPixel(picture.Width / 2 + x, picture.Height / 2 - y);
    }

    /// <summary>White on the left; the right half was transparent and is cut off.</summary>
    private Picture LeftHalf()
    {
        // The white is a capture of the background, whose old colour must be put back for the
        // test. Objects already on the stage are captured too, so the corner that is cut out has
        // to be clear of them.
        var background = screen.Camera.Background;
        screen.Camera.Background = Colour.White;
        var white = screen.Capture(0.1f);
        screen.Camera.Background = background;
        return new Picture("half", white, new PixelArea(0, 0, 10, 20), new Vector2(20), new Rect(0, 0, 10, 20));
    }

    /// <summary>A white square of 20 with a red edge of 10 around it.</summary>
    private Picture Framed()
    {
        // The middle is made second and so lies on the frame. 40 less 20 leaves 10 of red on each
        // side, which the insets repeat.
        var (frame, middle) = (Box(Red, size: 40), Box(Colour.White, size: 20));
        var drawn = screen.Capture();
        // Left in place, the two boxes would cover the middle of the test's own scene.
        frame.Object.Destroy();
        middle.Object.Destroy();
        var region = new PixelArea(drawn.Width / 2 - 20, drawn.Height / 2 - 20, 40, 40);
        return new Picture("framed", drawn, region, new Vector2(40), insets: new Insets(10, 10, 10, 10));
    }

    private sealed class Broken : Graphic
    {
        protected override void OnDraw(Painter painter) => throw new InvalidOperationException("No");
    }

    /// <summary>
    /// Paints nothing and notes that it was asked to. The mark is not taken back, so it tells of
    /// any drawing since the witness was made.
    /// </summary>
    private sealed class Witness : Graphic
    {
        public bool WasDrawn { get; private set; }

        protected override void OnDraw(Painter painter) => WasDrawn = true;
    }
}
