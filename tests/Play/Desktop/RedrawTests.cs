using SDL;
using Tessaro.Engine;
using static SDL.SDL3;

namespace Vantor.Play;

/// <summary>A window draws only what has changed since the last frame. Nobody may see that.</summary>
public sealed class RedrawTests
{
    private const int Frames = 100;

    [Fact]
    public void A_frame_drawn_by_its_changes_equals_the_same_frame_drawn_whole()
    {
        var window = new ComparingWindow();
        using var player = new Player(nameof(RedrawTests), window);
        player.Start(Saves.Season3);
        window.IsComparing = true;
        player.Tap("gangCardsButton");
        player.Wait(0.5f);
        player.ReturnToSchemes();
        while (window.Compared < Frames)
            player.Wait(0.1f);

        Assert.Empty(window.Differences);
    }

    /// <summary>Draws each frame twice: as a player sees it, and then all of it.</summary>
    private sealed unsafe class ComparingWindow : IPlayWindow
    {
        private readonly Window window = new("Alley") { UsesOpenGl = false };

        private Stage? compared;

        public ComparingWindow() => SDL_SetHint(SDL_HINT_VIDEO_DRIVER, "dummy"u8);

        public bool IsComparing { get; set; }

        public int Compared { get; private set; }

        public List<string> Differences { get; } = [];

        public void RunFrame(Stage stage)
        {
            window.RunFrame(stage);
            if (compared == stage)
                return;

            compared = stage;
            stage.Draw += Compare; // after the window, which has just begun to draw this stage
        }

        private void Compare()
        {
            if (!IsComparing)
                return;

            var shown = Pixels.ToArray();
            window.Redraw();
            Compared++;
            if (!Pixels.SequenceEqual(shown))
                Differences.Add($"Frame {Compared}");
        }

        public void Dispose() => window.Dispose();

        private static ReadOnlySpan<uint> Pixels
        {
            get
            {
                using var windows = SDL_GetWindows()!;
                var surface = SDL_GetWindowSurface(windows[0]);
                return new ReadOnlySpan<uint>((void*)surface->pixels, surface->pitch / 4 * surface->h);
            }
        }
    }
}
