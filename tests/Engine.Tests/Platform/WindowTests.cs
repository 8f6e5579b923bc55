/*
 * Runs a real Window on SDL's dummy video driver, so events, sizes and drawn pixels can be checked
 * without a screen. Most tests push SDL events or resize the native window, call RunFrame to let
 * the window handle them, and then look at the Stage's Input, Screen or clock. Others compare the
 * window's surface with a capture of the game, or watch which textures keep their pixels in
 * memory. The constructor runs a first frame, so the native window exists before a test begins.
 * SDL's state is shared by the process, which is why the class belongs to a collection that runs
 * one class at a time.
 */
using System.Diagnostics;
using System.Numerics;
using System.Runtime.CompilerServices;
using System.Threading;
using SDL;
using static SDL.SDL3;

namespace Tessaro.Engine.Tests;

/// <summary>A window without a screen, which hears what a real one would.</summary>
[Collection(nameof(UsesSdl))]
public sealed unsafe class WindowTests : IDisposable
{
    private readonly Stage stage = new();
    private readonly Window window = new("Test");

    public WindowTests()
    {
        // SDL reads the hint when it starts its video, so it has to be set before the first frame.
        SDL_SetHint(SDL_HINT_VIDEO_DRIVER, "dummy"u8);
        Assert.True(window.RunFrame(stage));
    }

    private Input Input => stage.Get<Input>();

    public void Dispose()
    {
        window.Dispose();
        stage.Dispose();
    }

    /// <summary>
    /// In the first case the area is 600 * 9 / 16, or 338 wide, and the left bar (1000 - 338) / 2 =
    /// 331, so x = 331 is the game's first column. Half a pixel is added to reach its centre, and y
    /// is counted from the bottom: 600 - 0 - 0.5 = 599.5. In the third the bars are 175 high, and y
    /// becomes 650 - (500 - 175) - 0.5 = 324.5.
    /// </summary>
    [Theory]
    [InlineData(1000, 600, 331, 0, 0.5f, 599.5f)] // the area is 338 wide: bars left and right
    [InlineData(1000, 600, 668, 599, 337.5f, 0.5f)]
    [InlineData(300, 1000, 150, 500, 150.5f, 324.5f)] // 650 high: bars above and below
    public void A_click_lands_where_the_game_shows_it(int width, int height, float x, float y, float gameX, float gameY)
    {
        SDL_SetWindowAspectRatio(Native, 0, 0); // some desktops don't keep to it
        SDL_SetWindowSize(Native, width, height);
        // Lets the new size take effect before a click is measured against it.
        window.RunFrame(stage);
        Push(
            new SDL_Event
            {
                button =
                {
                    type = SDL_EventType.SDL_EVENT_MOUSE_BUTTON_DOWN,
                    button = 1,
                    x = x,
                    y = y,
                },
            }
        );
        window.RunFrame(stage);

        Assert.True(Input.PointerWentDown);
        Assert.Equal(new Vector2(gameX, gameY), Input.PointerPosition);
    }

    [Fact]
    public void A_window_that_is_made_wider_stays_as_high_and_shows_all_of_the_game()
    {
        SDL_SetWindowSize(Native, 1500, 600);
        window.RunFrame(stage);
        Assert.Equal(new Vector2(1500, 600), stage.Get<Screen>().WindowSize);
        Assert.Equal(600, stage.Get<Screen>().Size.Y);
    }

    [Fact]
    public void A_window_that_comes_to_a_smaller_screen_shrinks_to_fit()
    {
        SDL_Rect free;
        SDL_GetDisplayUsableBounds(SDL_GetPrimaryDisplay(), &free);
        // Twice as high as the screen allows, so the window is halved both ways and ends at half
        // the width.
        SDL_SetWindowSize(Native, free.w, 2 * free.h);
        Push(new SDL_Event { window = { type = SDL_EventType.SDL_EVENT_WINDOW_DISPLAY_CHANGED } });
        window.RunFrame(stage);
        window.RunFrame(stage);

        Assert.Equal(new Vector2(free.w / 2, free.h), stage.Get<Screen>().WindowSize);
        Assert.Equal(free.y, window.Place!.Y);
    }

    [Fact]
    public void F11_and_alt_with_enter_fill_the_screen_and_give_it_back()
    {
        SDL_SetWindowSize(Native, 500, 700);
        window.RunFrame(stage);
        PressKey(SDL_Keycode.SDLK_F11, default);
        window.RunFrame(stage);
        // While the window fills the screen, its place keeps the size it will go back to.
        Assert.Equal((WindowMode.FullScreen, 500, 700), (window.Place!.Mode, window.Place.Width, window.Place.Height));

        // The other shortcut ends what F11 began: both switch the same state.
        PressKey(SDL_Keycode.SDLK_RETURN, SDL_Keymod.SDL_KMOD_LALT);
        window.RunFrame(stage);
        Assert.Equal(WindowMode.Normal, window.Place!.Mode);
    }

    [Fact]
    public void A_click_does_not_wait_until_the_next_frame_is_due()
    {
        const double Frame = 1000 / 60.0;
        // Without input a frame waits until about 16.7 ms are over. The shortest of 20 is taken,
        // since a busy machine can only make frames longer.
        Assert.InRange(ShortestFrame(), Frame * 0.85, double.PositiveInfinity);
        // The key is pushed while the frame is drawn, so it is already in the queue when the wait
        // for the next frame would start, and has to cut it short.
        stage.Draw += () => PressKey(SDL_Keycode.SDLK_SPACE, default);
        Assert.InRange(ShortestFrame(), 0, Frame / 2);

        double ShortestFrame() =>
            Enumerable
                .Range(0, 20)
                .Min(_ =>
                {
                    var start = Stopwatch.GetTimestamp();
                    window.RunFrame(stage);
                    return Stopwatch.GetElapsedTime(start).TotalMilliseconds;
                });
    }

    [Fact]
    public void Fingers_are_pointers_of_their_own()
    {
        // Both fingers touch the same spot, so only their ids tell them apart.
        Touch(SDL_EventType.SDL_EVENT_FINGER_DOWN, 71);
        Touch(SDL_EventType.SDL_EVENT_FINGER_DOWN, 72);
        window.RunFrame(stage);
        Assert.Equal(2, Input.PointerCount);

        Touch(SDL_EventType.SDL_EVENT_FINGER_UP, 71);
        window.RunFrame(stage);
        Assert.Equal(1, Input.PointerCount);
        Assert.True(Input.PointerWentUp);
    }

    [Fact]
    public void A_touchpads_click_that_is_reported_twice_counts_once_and_a_double_click_twice()
    {
        var presses = 0;
        // Counts the press and returns true in any case, as the event wants an answer.
        Input.Pressing += _ => ++presses > 0;

        Click(second: 1);
        // 17 ms after the first click, by the events' own timestamps: too soon for a hand. The
        // click at 1.1 follows 83 ms later and counts as the second of a double click. Nothing
        // here depends on how fast the test runs.
        Click(second: 1.017);
        window.RunFrame(stage);
        Assert.Equal(1, presses);

        Click(second: 1.1);
        window.RunFrame(stage);
        Assert.Equal(2, presses);
    }

    [Fact]
    public void Keys_with_and_without_ctrl_arrive()
    {
        // The back key arrives as Escape. C is pressed with Ctrl and means copy, while V without
        // it isn't a paste.
        PressKey(SDL_Keycode.SDLK_AC_BACK, default);
        PressKey(SDL_Keycode.SDLK_C, SDL_Keymod.SDL_KMOD_LCTRL);
        PressKey(SDL_Keycode.SDLK_V, default);
        window.RunFrame(stage);
        Assert.Equal([true, true, false], [Input.WentDown(Key.Escape), Input.WentDown(Key.Copy), Input.WentDown(Key.Paste)]);
    }

    [Fact]
    public void A_key_that_is_still_held_when_a_cover_goes_does_nothing_beneath_it()
    {
        var cover = stage.OpenCover();
        PressKey(SDL_Keycode.SDLK_ESCAPE, default);
        window.RunFrame(stage);
        Assert.True(cover.Get<Input>().WentDown(Key.Escape));

        cover.Dispose();
        // No release was ever pushed, so for the player the key is still down. The game beneath
        // gets only the repetition, which mustn't count as a new press.
        PressKey(SDL_Keycode.SDLK_ESCAPE, default, isRepeated: true);
        window.RunFrame(stage);
        Assert.False(Input.WentDown(Key.Escape));
    }

    /// <summary>
    /// The press is first noticed at the given point and then seen at (100, 100), inside the
    /// window. One that began on the title bar or beyond the edge must not turn into a click by
    /// moving in.
    /// </summary>
    [Theory]
    [InlineData(100, 100, true)]
    [InlineData(100, -10, false)] // the title bar
    [InlineData(-1, 100, false)] // the left edge
    public void A_press_after_a_missed_release_counts_if_it_began_inside_the_window(int x, int y, bool counts)
    {
        // A separate WindowInput on the same Input, so the state of the mouse can be given
        // directly instead of through SDL events.
        var mouse = new WindowInput(Input, stage.Get<Screen>());
        mouse.FindSwallowedPress(isDown: false, default, hasFocus: true);
        mouse.FindSwallowedPress(isDown: true, new Vector2(x, y), hasFocus: true);
        mouse.FindSwallowedPress(isDown: true, new Vector2(100), hasFocus: true);
        stage.Step(0.02);
        Assert.Equal(counts, Input.PointerIsDown);
    }

    [Fact]
    public void A_minimised_window_pauses_the_game_until_it_is_back()
    {
        var app = stage.Get<AppState>();
        Push(new SDL_Event { window = { type = SDL_EventType.SDL_EVENT_WINDOW_MINIMIZED } });
        var frame = stage.Clock.Frame;
        window.RunFrame(stage);
        Assert.True(app.IsPaused);
        // The frame ran for the window only; the game's clock stood still.
        Assert.Equal(frame, stage.Clock.Frame);

        Push(new SDL_Event { window = { type = SDL_EventType.SDL_EVENT_WINDOW_RESTORED } });
        // Waking may take a few frames. The clock must then have moved by exactly one, so the
        // frames spent on waking don't count for the game.
        for (var attempt = 0; attempt < 5 && app.IsPaused; attempt++)
            window.RunFrame(stage); // it wakes up first
        Assert.False(app.IsPaused);
        Assert.Equal(frame + 1, stage.Clock.Frame);
    }

    [Fact]
    public void A_minimised_window_gives_back_what_a_closed_screen_has_left()
    {
        var left = LeaveGarbage();
        Push(new SDL_Event { window = { type = SDL_EventType.SDL_EVENT_WINDOW_MINIMIZED } });
        window.RunFrame(stage);
        // Only a garbage collection clears a weak reference, so minimising must have caused one.
        Assert.False(left.IsAlive);
    }

    /// <summary>Not inlined, or the caller would still hold it.</summary>
    [MethodImpl(MethodImplOptions.NoInlining)]
    private static System.WeakReference LeaveGarbage() => new(new byte[100]);

    [Fact]
    public void A_cover_gets_the_clicks_and_frames_and_pauses_the_game()
    {
        var cover = stage.OpenCover();
        var frame = stage.Clock.Frame;
        Push(
            new SDL_Event
            {
                button =
                {
                    type = SDL_EventType.SDL_EVENT_MOUSE_BUTTON_DOWN,
                    button = 1,
                    x = 9,
                    y = 9,
                },
            }
        );
        window.RunFrame(stage);
        Assert.Equal(
            (true, true, false),
            (stage.Get<AppState>().IsPaused, cover.Get<Input>().PointerWentDown, Input.PointerIsDown)
        );
        // The cover has a pointer position of its own, at the pixel's centre and with y counted
        // from the bottom.
        Assert.Equal(new Vector2(9.5f, cover.Get<Screen>().Size.Y - 9.5f), cover.Get<Input>().PointerPosition);

        cover.Dispose();
        window.RunFrame(stage);
        // One frame more than before the cover opened: the frame under the cover didn't move the
        // game's clock.
        Assert.Equal((false, frame + 1), (stage.Get<AppState>().IsPaused, stage.Clock.Frame));
    }

    [Fact]
    public void The_game_goes_on_while_its_window_is_being_resized()
    {
        var frame = stage.Clock.Frame;
        SDL_SetWindowSize(Native, 400, 600);
        // There is no RunFrame here. The frame has to run from within the push, because on some
        // systems dragging the border holds up the normal loop until the mouse is released.
        Push(new SDL_Event { window = { type = SDL_EventType.SDL_EVENT_WINDOW_EXPOSED, data1 = 1 } });

        Assert.Equal(frame + 1, stage.Clock.Frame);
        Assert.Equal(new Vector2(400, 600), stage.Get<Screen>().Size);
    }

    [Fact]
    public void Closing_the_window_quits_the_game()
    {
        var hasSaved = false;
        stage.Get<AppState>().Quitting += () => hasSaved = true;
        Push(new SDL_Event { window = { type = SDL_EventType.SDL_EVENT_WINDOW_CLOSE_REQUESTED } });

        // False tells the caller to stop its loop; Quitting has been raised by then, so the game
        // could save.
        Assert.False(window.RunFrame(stage));
        Assert.True(hasSaved);
    }

    [Fact]
    public void A_screen_that_stands_still_leaves_nothing_to_clean_up()
    {
        const int Frames = 20;
        // Bytes that a frame may allocate for sharing out its work; the limit below adds 500 for
        // the rest.
        const int SharedOutToCores = 2048;
        var canvas = stage.Get<Screen>().Canvas;
        new SceneObject("mask", canvas).Add<Mask>().Transform.Size = new Vector2(100);
        // Mixes the mask uses, outlines and half-transparent labels, so that the measured frames
        // go through many ways of drawing.
        for (var i = 0; i < 30; i++)
        {
            var sprite = new SceneObject("sprite", canvas).Add<Sprite>();
            sprite.Colour = new Colour(1, i / 30f, 0);
            sprite.MaskUse = (MaskUse)(i % 3);
            var label = new SceneObject("label", canvas).Add<Label>();
            label.Text = $"Level {i}";
            label.Outline = Colour.White;
            label.Alpha = i % 2 == 0 ? 1 : 0.5f;
        }

        // These frames fill whatever is made once and kept; only the same number after them is
        // measured.
        for (var i = 0; i < Frames; i++)
            window.RunFrame(stage);
        var before = GC.GetAllocatedBytesForCurrentThread();
        for (var i = 0; i < Frames; i++)
            window.RunFrame(stage);

        Assert.InRange((GC.GetAllocatedBytesForCurrentThread() - before) / Frames, 0, SharedOutToCores + 500);
    }

    [Fact]
    public void The_window_shows_what_a_capture_does()
    {
        var canvas = stage.Get<Screen>().Canvas;
        for (var i = 0; i < 9; i++)
        {
            var label = new SceneObject("label", canvas).Add<Label>();
            label.Text = $"Level {i}";
            label.Transform.LocalPosition = new Vector3(0, 140 * (i - 4), 0);
            // Each label is turned further than the last, so letters are compared at nine angles.
            label.Transform.Turn = 20 * i;
        }

        window.RunFrame(stage);
        using var expected = stage.Get<Screen>().Capture();
        var (written, wrong) = (0, 0);
        for (var y = 0; y < expected.Height; y++)
        {
            // Every 23rd column is enough of a sample and keeps the test quick.
            for (var x = 0; x < expected.Width; x += 23)
            {
                var colour = expected.GetPixel(x, y);
                if (colour.R > 0.5f)
                    written++;
                if (!IsShown(colour, x, y))
                    wrong++;
            }
        }

        // Two empty pictures would match as well, so at least 50 of the pixels must be bright.
        Assert.InRange(written, 50, int.MaxValue);
        Assert.Equal(0, wrong);
    }

    [Fact]
    public void Letters_are_whole_where_tiles_meet()
    {
        const int TileSize = 64;
        SDL_SetWindowSize(Native, 720, 1280);
        window.RunFrame(stage);
        var canvas = stage.Get<Screen>().Canvas;
        for (var i = 0; i < 70; i++)
        {
            var label = new SceneObject("label", canvas).Add<Label>();
            label.Text = "Åg";
            label.Transform.LocalScale = new Vector3(0.1f); // of a dialog that has just begun to open
            // The labels spread over the width while y creeps from -2 to just over 2, so letters
            // cross the middle of the window at many small offsets.
            label.Transform.LocalPosition = new Vector3(10 * (i - 35), -2 + 0.06f * i, 0);
        }

        window.RunFrame(stage);
        using var expected = stage.Get<Screen>().Capture();
        // Makes sure that the test still tests something: half of 1280 is 640, or ten tiles, so
        // two tiles meet at the middle row.
        Assert.Equal(0, expected.Height / 2 % TileSize);
        // Two rows of pixels on either side of the border, over the whole width.
        var border =
            from y in Enumerable.Range(expected.Height / 2 - 2, 4)
            from x in Enumerable.Range(0, expected.Width)
            select (x, y);
        Assert.DoesNotContain(border, pixel => !IsShown(expected.GetPixel(pixel.x, pixel.y), pixel.x, pixel.y));
    }

    [Fact]
    public void Pictures_that_are_no_longer_shown_make_room_and_come_back()
    {
        var textures = LargeTextures(8);
        // Eight pictures of this size are too much to keep. The first is shown again at the end
        // and so has its pixels, while the second has gone unseen for longer and has lost them.
        Show([.. textures, textures[0]]);

        Assert.Equal([true, false, true], [textures[0].HasPixels, textures[1].HasPixels, textures[^1].HasPixels]);
    }

    [Fact]
    public void Pictures_that_were_not_shown_for_minutes_give_their_memory_back()
    {
        var textures = LargeTextures(2);
        Show(textures);
        Assert.All(textures, texture => Assert.True(texture.HasPixels));

        // Five minutes pass without a picture being shown. The next frame shows the second
        // texture, which the sprite still holds, and so only the first is given up.
        stage.Step(300, isShown: false);
        window.RunFrame(stage);
        Assert.Equal([false, true], textures.Select(texture => texture.HasPixels));
    }

    [Fact]
    public void Pictures_that_only_a_cover_has_shown_make_room_after_it()
    {
        var textures = LargeTextures(8);
        // While the cover is open, Show draws on the cover's canvas. Its pictures must still be
        // counted once it is gone, or the seven that follow couldn't push this one out.
        using (stage.OpenCover())
            Show(textures[0]);
        Assert.True(textures[0].HasPixels);

        Show(textures[1..]);
        Assert.False(textures[0].HasPixels);
    }

    [Fact]
    public void What_stands_beside_the_game_is_in_memory_only_while_the_window_is_wide()
    {
        var textures = LargeTextures(2);
        stage.Get<Screen>().Sides = new Sides(new Picture(textures[0]), new Picture(textures[1]));
        // At 900 high the game is at most 900 * 9 / 16, or 506 wide, so only a width of 1500
        // leaves room beside it. The last 500 shows that the pixels are given back.
        Assert.Equal([false, true, false], new[] { 500, 1500, 500 }.Select(HasSides));

        bool HasSides(int width)
        {
            SDL_SetWindowSize(Native, width, 900);
            window.RunFrame(stage);
            Assert.Equal(textures[0].HasPixels, textures[1].HasPixels);
            return textures[0].HasPixels;
        }
    }

    [Fact]
    public void Behind_a_cover_the_game_waits_for_its_pictures_but_not_for_one_that_cannot_be_read()
    {
        var decoder = stage.Get<PictureDecoder>();
        var file = stage.Get<Screen>().Capture().ToPng();
        var picture = Texture.Decode(file, "a damaged picture");
        // The order matters: Decode is given a whole file, and the bytes are wiped before the
        // first frame that shows the picture.
        Array.Clear(file);
        // Set before the picture is shown, so that its frame returns while the decoder is still at
        // work.
        decoder.IsInBackground = true;
        Show(picture);
        Assert.True(decoder.IsBusy);

        // Runs frames until the decoder has finished. A picture that fails must not keep it busy,
        // or the ten seconds run out.
        Assert.True(SpinWait.SpinUntil(() => window.RunFrame(stage) && !decoder.IsBusy, TimeSpan.FromSeconds(10)));
    }

    private static bool IsShown(Colour colour, int x, int y)
    {
        byte red,
            green,
            blue,
            alpha;
        // Reads what the last frame left on the window's surface. A difference of 3 in 255 is
        // allowed for rounding.
        SDL_ReadSurfacePixel(SDL_GetWindowSurface(Native), x, y, &red, &green, &blue, &alpha);
        return Math.Abs(red - 255 * colour.R) <= 3 && Math.Abs(green - 255 * colour.G) <= 3;
    }

    /// <summary>Of over 15 MB each.</summary>
    private Texture[] LargeTextures(int count)
    {
        // The scale makes the capture 1700 pixels wide, whatever the size of the window. The
        // textures share one file but are decoded separately, so each has pixels of its own.
        using var large = stage.Get<Screen>().Capture(scale: 1700 / stage.Get<Screen>().Size.X);
        var file = large.ToPng();
        return [.. Enumerable.Range(0, count).Select(number => Texture.Decode(file, $"{number}"))];
    }

    /// <summary>Each for one frame.</summary>
    private void Show(params Texture[] textures)
    {
        // Front is the cover if one is open. A single sprite changes its picture, so a texture
        // stops being shown when the next one comes, and the last stays on.
        var sprite = new SceneObject("sprite", stage.Front.Get<Screen>().Canvas).Add<Sprite>();
        sprite.Transform.Size = new Vector2(100);
        foreach (var texture in textures)
        {
            sprite.Picture = new Picture(texture);
            window.RunFrame(stage);
        }
    }

    private static SDL_Window* Native
    {
        get
        {
            // Disposing frees the list that SDL has allocated, not the windows in it, so the
            // pointer stays valid. The test's window is the only one, as classes that use SDL
            // don't overlap.
            using var windows = SDL_GetWindows()!;
            return windows[0];
        }
    }

    /// <summary>
    /// SDL reports false if the event was dropped, and the test would then wait for something that
    /// never comes.
    /// </summary>
    private static void Push(SDL_Event what) => Assert.True(SDL_PushEvent(&what));

    /// <summary>
    /// Press and release carry the same time, which SDL counts in nanoseconds: 1.017 becomes
    /// 1017000000.
    /// </summary>
    private static void Click(double second)
    {
        foreach (var type in new[] { SDL_EventType.SDL_EVENT_MOUSE_BUTTON_DOWN, SDL_EventType.SDL_EVENT_MOUSE_BUTTON_UP })
            Push(
                new SDL_Event
                {
                    button =
                    {
                        type = type,
                        timestamp = (ulong)(second * 1e9),
                        button = 1,
                    },
                }
            );
    }

    /// <summary>
    /// SDL gives a finger's position as a share of the window, so 0.5 is the middle at any size.
    /// </summary>
    private static void Touch(SDL_EventType type, ulong finger) =>
        Push(
            new SDL_Event
            {
                tfinger =
                {
                    type = type,
                    fingerID = (SDL_FingerID)finger,
                    x = 0.5f,
                    y = 0.5f,
                },
            }
        );

    /// <summary>
    /// Pushes no release, so the key counts as held from then on.
    /// </summary>
    private static void PressKey(SDL_Keycode key, SDL_Keymod mod, bool isRepeated = false) =>
        Push(
            new SDL_Event
            {
                key =
                {
                    type = SDL_EventType.SDL_EVENT_KEY_DOWN,
                    key = key,
                    mod = mod,
                    repeat = isRepeated,
                },
            }
        );
}
