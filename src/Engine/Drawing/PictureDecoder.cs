using SkiaSharp;
using Background = System.Threading.Tasks.Task;

namespace Tessaro.Engine;

/// <summary>Decodes atlases on other threads. Otherwise the first frame of a screen takes a tenth of a second for each.</summary>
public sealed class PictureDecoder
{
    private readonly Dictionary<Texture, Background> decoding = [];
    private bool hasUploaded;

    /// <summary>The window switches it on: a stage that nobody draws needs no pixels, and a screenshot waits for its own.</summary>
    public bool IsOn { get; set; }

    /// <summary>
    /// For the time when many new pictures appear behind a cover: the window leaves out those that aren't decoded yet, and
    /// hands one in each frame to the graphics card.
    /// </summary>
    public bool IsInBackground
    {
        get;
        set
        {
            field = value;
            decoding.Clear();
        }
    }

    /// <summary>Whether the last frame left a picture out.</summary>
    public bool IsBusy { get; private set; }

    /// <summary>For a screen that is hidden now.</summary>
    public void DecodeAhead(SceneObject view)
    {
        if (!IsOn)
            return;

        var textures = view.GetBelow<Sprite>(includeInactive: true)
            .Select(sprite => sprite.Picture)
            .Concat(view.GetBelow<Skeleton>(includeInactive: true).SelectMany(figure => figure.GetPictures()))
            .Select(picture => picture?.Texture)
            .OfType<Texture>()
            .Distinct()
            .ToList();
        Background.Run(() => textures.ForEach(Decode));
    }

    internal void BeginFrame() => (IsBusy, hasUploaded) = (false, false);

    /// <summary>Whether this frame goes without the texture.</summary>
    internal bool LeavesOut(Texture texture, GRRecordingContext? context)
    {
        if (!IsInBackground || texture.IsReadyFor(context))
            return false;

        if (!decoding.TryGetValue(texture, out var task))
            decoding[texture] = task = Background.Run(() => Decode(texture));
        if (task.IsCompleted && !hasUploaded)
        {
            hasUploaded = true;
            return false;
        }

        IsBusy = true;
        return true;
    }

    private static void Decode(Texture texture)
    {
        try
        {
            texture.Prepare();
        }
        catch (ObjectDisposedException)
        {
            // Its bundle was unloaded meanwhile.
        }
    }
}
