using System.Runtime.InteropServices;
using System.Threading;
using System.Threading.Tasks;
using SDL;
using SkiaSharp;
using static SDL.SDL3;

namespace Tessaro.Engine;

/// <summary>The processor draws, straight into the window's own pixels, on several cores where there is much to do.</summary>
internal sealed unsafe class ProcessorCanvas : WindowCanvas
{
    /// <summary>To wake up another core for fewer tiles saves hardly any time, and costs more of the processor in all.</summary>
    private const int LeastTilesPerCore = 50;

    /// <summary>A new screen, or a window that is dragged larger: a tile without a background counts as so many others.</summary>
    private const int TilesForNewOne = 4;

    private const SDL_PixelFormat Format = SDL_PixelFormat.SDL_PIXELFORMAT_XRGB8888;

    private readonly Hand[] hands = [.. Enumerable.Range(0, Math.Min(8, Environment.ProcessorCount)).Select(_ => new Hand())];
    private readonly Action<int> work;
    private readonly List<SDL_Rect> areas = [];
    private DrawList? frame;
    private List<Tile> tiles = [];
    private int taken;
    private SDL_Surface* native;

    /// <summary>For a screen of fewer colours; null where the hands can draw straight into the window's pixels.</summary>
    private SDL_Surface* converted;
    private nint pixels;
    private SKSizeI size;

    private ProcessorCanvas(SDL_Window* window)
        : base(window)
    {
        work = Work;
        SDL_SetWindowSurfaceVSync(window, 1);
    }

    public static ProcessorCanvas Open(string title, int width, int height)
    {
        SDL_SetHint(SDL_HINT_FRAMEBUFFER_ACCELERATION, "0"u8); // else it takes the way through OpenGL after all
        var window = SDL_CreateWindow(title, width, height, Flags);
        return window != null
            ? new ProcessorCanvas(window)
            : throw new InvalidOperationException($"No window can be opened: {SDL_GetError()}");
    }

    public override DrawList Begin(int width, int height)
    {
        var surface = SDL_GetWindowSurface(Window);
        if (surface == null)
            throw new InvalidOperationException($"The window can't be drawn on: {SDL_GetError()}");
        if (native != surface || pixels != surface->pixels || size != new SKSizeI(surface->w, surface->h))
            Attach(surface);

        return base.Begin(size.Width, size.Height); // not what the window was a moment ago: the hands would write beyond its end
    }

    public override void Dispose()
    {
        foreach (var hand in hands)
            hand.Dispose();
        SDL_DestroySurface(converted);
        base.Dispose();
    }

    protected override void Draw(DrawList frame, List<Tile> changed)
    {
        (this.frame, tiles, taken) = (frame, changed, 0);
        var cores = Math.Min(hands.Length, Plan(frame, changed) / LeastTilesPerCore);
        if (cores < 2)
            work(0);
        else
            Parallel.For(0, cores, work);
        if (converted != null)
            SDL_BlitSurface(converted, null, native, null);
        ShowChanged(changed);
    }

    /// <returns>How much there is to do, in tiles that have a background.</returns>
    private static int Plan(DrawList frame, List<Tile> changed)
    {
        var work = 0;
        foreach (var tile in changed)
        {
            tile.Plan(frame.Commands);
            work += tile.Start > 0 ? 1 : TilesForNewOne;
        }

        return work;
    }

    private void ShowChanged(List<Tile> changed)
    {
        areas.Clear();
        foreach (var tile in changed)
        {
            var box = tile.Area;
            var area = new SDL_Rect
            {
                x = box.Left,
                y = box.Top,
                w = box.Width,
                h = box.Height,
            };
            if (areas.Count > 0 && areas[^1] is var last && last.y == area.y && last.x + last.w == area.x)
                areas[^1] = last with { w = last.w + area.w };
            else
                areas.Add(area);
        }

        fixed (SDL_Rect* first = CollectionsMarshal.AsSpan(areas))
            SDL_UpdateWindowSurfaceRects(Window, first, areas.Count);
    }

    /// <summary>For a new surface. It may have its pixels where the last one had them.</summary>
    private void Attach(SDL_Surface* surface)
    {
        Forget();
        native = surface;
        (pixels, size) = (native->pixels, new SKSizeI(native->w, native->h));
        SDL_DestroySurface(converted);
        converted = native->format is Format ? null : SDL_CreateSurface(native->w, native->h, Format);
        var target = converted == null ? native : converted;
        foreach (var hand in hands)
            hand.Attach(target);
    }

    /// <summary>Draws tiles until all are taken.</summary>
    private void Work(int hand)
    {
        for (int tile; (tile = Interlocked.Increment(ref taken) - 1) < tiles.Count; )
            hands[hand].Draw(frame!, tiles[tile]);
    }

    /// <summary>What one core draws with.</summary>
    private sealed class Hand : IDisposable
    {
        private readonly CommandPlayer player = new();
        private SKSurface? surface;
        private SDL_Surface* target;

        public void Attach(SDL_Surface* target)
        {
            surface?.Dispose();
            var info = new SKImageInfo(target->w, target->h, SKColorType.Bgra8888, SKAlphaType.Premul);
            surface = SKSurface.Create(info, target->pixels, target->pitch);
            this.target = target;
        }

        public void Draw(DrawList frame, Tile tile)
        {
            var (start, moving) = (tile.Start, tile.Moving);
            if (start > 0)
                CopyBackground(tile, toWindow: true);
            if (start < moving)
            {
                Play(frame, tile, start, moving);
                CopyBackground(tile, toWindow: false);
            }

            Play(frame, tile, moving, tile.Commands.Count);
        }

        private void Play(DrawList frame, Tile tile, int from, int to) =>
            player.Play(frame, tile.Commands, from, to, surface!.Canvas, tile.Area);

        private void CopyBackground(Tile tile, bool toWindow)
        {
            var area = tile.Area;
            var background = (tile.Background ??= new uint[area.Width * area.Height]).AsSpan();
            for (var y = area.Top; y < area.Bottom; y++)
            {
                var shown = new Span<uint>((void*)(target->pixels + y * target->pitch + 4 * area.Left), area.Width);
                var row = background.Slice((y - area.Top) * area.Width, area.Width);
                if (toWindow)
                    row.CopyTo(shown);
                else
                    shown.CopyTo(row);
            }
        }

        public void Dispose()
        {
            surface?.Dispose();
            player.Dispose();
        }
    }
}
