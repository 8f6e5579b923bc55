using System.Reflection;
using SDL;
using SkiaSharp;
using Tessaro.Engine;
using static SDL.SDL3;

namespace Vantor.Play;

/// <summary>A window draws only what has changed since the last frame. Nobody may see that.</summary>
public sealed unsafe class RedrawTests : IPlayWindow
{
    private const int Comparisons = 100;

    /// <summary>
    /// A comparison draws the whole window anew. The frame after it keeps what stands still, and only those that follow use that.
    /// </summary>
    private const int FramesForEach = 3;

    private readonly List<string> differences = [];
    private Window window = new("Alley") { UsesOpenGl = false };
    private Stage? compared;
    private string? doing;
    private int frames;
    private int comparisons;

    [Fact]
    public void A_frame_drawn_by_its_changes_equals_the_same_frame_drawn_whole()
    {
        SDL_SetHint(SDL_HINT_VIDEO_DRIVER, "dummy"u8);
        using var player = new Player(nameof(RedrawTests), this);
        player.Start(Saves.Season3);

        doing = "play";
        player.Tap("gangCardsButton");
        player.Wait(0.5f);
        player.ReturnToSchemes();
        while (comparisons < Comparisons)
            player.Wait(0.1f);

        Try("resize", () => SDL_SetWindowSize(Native, 700, 1000));
        Try("widen", () => SDL_SetWindowSize(Native, 1500, 900));
        Try("minimise", () => Tell(SDL_EventType.SDL_EVENT_WINDOW_MINIMIZED), SDL_EventType.SDL_EVENT_WINDOW_RESTORED);
        Try("cover", () => Tell(SDL_EventType.SDL_EVENT_WINDOW_OCCLUDED), SDL_EventType.SDL_EVENT_WINDOW_EXPOSED);
        Try("cover a part", () => { }, SDL_EventType.SDL_EVENT_WINDOW_EXPOSED);
        Assert.Empty(differences);

        void Try(string what, Action happens, SDL_EventType? ends = null)
        {
            doing = what;
            happens();
            if (ends is { } end)
            {
                player.Wait(0.1f);
                Pixels.Clear(); // as a system does that keeps nothing of what can't be seen
                Tell(end);
            }

            var before = comparisons;
            player.WaitUntil(() => comparisons > before, $"frame that was drawn after: {what}");
        }
    }

    [Fact]
    public void A_lost_graphics_card_leaves_no_hole()
    {
        SDL_SetHint(SDL_HINT_VIDEO_DRIVER, "offscreen"u8);
        window = new Window("Alley") { UsesOpenGl = true };
        using var player = new Player(nameof(RedrawTests), this);
        player.Start(Saves.Season3);
        player.ExpectError("graphics card");
        var canvas = typeof(Window).GetField("canvas", BindingFlags.Instance | BindingFlags.NonPublic)!.GetValue(window)!;
        var card = (GRContext?)canvas.GetType().GetProperty("Context")!.GetValue(canvas);
        card?.AbandonContext(); // without OpenGL, the processor has drawn from the start

        doing = "lose the card";
        player.Wait(1);
        Assert.Empty(differences);
        Assert.True(Pixels.IndexOfAnyExcept(0u) >= 0);
    }

    /// <summary>What a player sees is compared with the same frame drawn whole.</summary>
    void IPlayWindow.RunFrame(Stage stage)
    {
        window.RunFrame(stage);
        if (compared == stage)
            return;

        compared = stage;
        stage.Draw += Compare; // after the window, which has just begun to draw this stage
    }

    void IDisposable.Dispose() => window.Dispose();

    private void Compare()
    {
        if (doing is null || ++frames % FramesForEach > 0)
            return;

        comparisons++;
        var shown = Pixels.ToArray();
        window.Redraw();
        if (!Pixels.SequenceEqual(shown))
            differences.Add($"{doing}, frame {frames}");
    }

    private static SDL_Window* Native
    {
        get
        {
            using var windows = SDL_GetWindows()!;
            return windows[0];
        }
    }

    private static Span<uint> Pixels
    {
        get
        {
            var surface = SDL_GetWindowSurface(Native);
            return new Span<uint>((void*)surface->pixels, surface->pitch / 4 * surface->h);
        }
    }

    private static void Tell(SDL_EventType what)
    {
        var told = new SDL_Event { window = { type = what } };
        Assert.True(SDL_PushEvent(&told));
    }
}
