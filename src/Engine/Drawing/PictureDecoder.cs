using SkiaSharp;

namespace Tessaro.Engine;

/// <summary>
/// Decides which atlases a window has in memory, for all of them would take a gigabyte. It decodes them on other threads
/// where it can, so that no frame waits for them.
/// </summary>
public sealed class PictureDecoder
{
    /// <summary>Holds the small copies of the main screens and of the dialogs that are opened most.</summary>
    private const long RoomForSmall = 56 << 20;

    /// <summary>A larger window draws more from whole atlases, so their room grows with it.</summary>
    private const long RoomForWholePerPixel = 12;

    /// <summary>Up to this width in pixels, most pictures come from the small copies.</summary>
    private const float UsualWidth = 1.35f * Screen.CanvasWidth;

    /// <summary>In a usual window, a few enlarged parts of figures aren't worth more. They are drawn a little soft instead.</summary>
    private const long MostWholeInUsualFrame = 24 << 20;

    private readonly TextureShelf small = new();
    private readonly TextureShelf whole = new();

    /// <summary>Large pictures that are shown nowhere else: they leave the memory with the first frame without them.</summary>
    private readonly TextureShelf besideGame = new();

    private SKRect area;
    private GRRecordingContext? context;
    private bool hasUploaded;
    private bool isSecondTry;
    private bool isFrameSpared;

    /// <summary>The window switches it on: a stage that nobody draws needs no pixels, and a screenshot waits for its own.</summary>
    public bool IsOn { get; set; }

    /// <summary>
    /// For the time when many new pictures appear behind a cover: the window leaves out those that aren't decoded yet, and
    /// hands one in each frame to the graphics card.
    /// </summary>
    public bool IsInBackground { get; set; }

    /// <summary>Whether the last frame left a picture out, or drew it less sharp than it could be.</summary>
    public bool IsBusy { get; private set; }

    /// <summary>
    /// Whether the frame must be drawn once more before it is shown. The first try only sets off the decoding of what is
    /// missing, so that a new screen waits for its slowest atlas and not for one after the other.
    /// </summary>
    internal bool WantsSecondTry { get; private set; }

    /// <summary>Whether what is drawn now stands beside the game's area, in a wide window.</summary>
    internal bool IsBesideGame { get; set; }

    /// <summary>For a frame that is long anyway: pictures that can wait are handed to the graphics card in a later one.</summary>
    public void SpareThisFrame() => isFrameSpared = true;

    /// <summary>For a screen that is hidden or covered now.</summary>
    public void DecodeAhead(SceneObject view)
    {
        if (!IsOn)
            return;

        var textures = view.GetBelow<Sprite>(includeInactive: true)
            .Select(sprite => sprite.Picture)
            .Concat(view.GetBelow<Skeleton>(includeInactive: true).SelectMany(figure => figure.GetPictures()))
            .Select(picture => picture?.Texture.Half ?? picture?.Texture)
            .OfType<Texture>()
            .Distinct();
        foreach (var texture in textures)
        {
            small.Use(texture);
            texture.Prepare(context);
        }
    }

    /// <param name="context">Null where the processor draws.</param>
    internal void BeginFrame(SKRect area, GRRecordingContext? context)
    {
        (this.area, this.context) = (area, context);
        (isSecondTry, WantsSecondTry, IsBusy) = (WantsSecondTry, false, false);
        hasUploaded = isSecondTry || isFrameSpared; // such a frame has enough to do
        isFrameSpared = false;
    }

    internal void EndFrame()
    {
        if (WantsSecondTry)
            return;

        besideGame.Tidy(0);
        small.Tidy(RoomForSmall);
        whole.Tidy(RoomForWholePerPixel * (long)(area.Width * area.Height));
    }

    /// <summary>What this frame draws: the texture or its small copy, which also stands in until the whole one is decoded.</summary>
    /// <returns>Null if the frame goes without it.</returns>
    internal Texture? Choose(Texture texture, bool needsWhole)
    {
        var (small, whole) = IsBesideGame ? (besideGame, besideGame) : (this.small, this.whole);
        if (texture.Half is { } half)
        {
            var most = area.Width > UsualWidth || IsBesideGame ? long.MaxValue : MostWholeInUsualFrame;
            if (needsWhole && whole.TryUse(texture, most) && Fetch(texture))
                return texture;

            texture = half;
        }

        small.Use(texture);
        if (IsInBackground)
            return Fetch(texture) ? texture : null;
        if (texture.HasPixels || isSecondTry || texture.IsReadyFor(context))
            return texture;

        texture.Prepare(context);
        WantsSecondTry = true;
        return null;
    }

    /// <summary>Has it decoded on another thread.</summary>
    /// <returns>Whether it can be drawn now.</returns>
    private bool Fetch(Texture texture)
    {
        if (texture.IsReadyFor(context))
            return true;

        if (texture.HasPixels && !hasUploaded)
            return hasUploaded = true;

        texture.Prepare(context);
        IsBusy = true;
        return false;
    }
}

/// <summary>
/// Keeps the pixels of the textures that were drawn last. The others give their memory back after a while, or at once when it is
/// too full.
/// </summary>
internal sealed class TextureShelf
{
    /// <summary>In seconds. Then a player who comes back to a screen can wait some milliseconds until it is decoded again.</summary>
    private const double LongestUnused = 120;

    private readonly Clock clock = Stage.Current.Clock;
    private readonly Dictionary<Texture, (long Frame, double Time)> lastUses = [];
    private long frame;
    private long bytesOfFrame;

    public void Use(Texture texture) => lastUses[texture] = (frame, clock.UnscaledNow);

    /// <returns>False if this frame would use more bytes than that.</returns>
    public bool TryUse(Texture texture, long most)
    {
        if (lastUses.TryGetValue(texture, out var lastUse) && lastUse.Frame == frame)
            return true;
        if (bytesOfFrame + texture.Bytes > most)
            return false;

        bytesOfFrame += texture.Bytes;
        Use(texture);
        return true;
    }

    /// <summary>Ends a frame. What it has used stays, even if that is more than there is room for.</summary>
    public void Tidy(long room)
    {
        while (lastUses.Count > 0)
        {
            var (oldest, lastUse) = lastUses.MinBy(entry => entry.Value.Frame);
            var isKept = clock.UnscaledNow - lastUse.Time < LongestUnused && CountBytes() <= room;
            if (isKept || lastUse.Frame == frame || !oldest.TryRelease())
                break;

            lastUses.Remove(oldest);
        }

        frame++;
        bytesOfFrame = 0;
    }

    private long CountBytes()
    {
        var bytes = 0L;
        foreach (var texture in lastUses.Keys)
            bytes += texture.Bytes;
        return bytes;
    }
}
