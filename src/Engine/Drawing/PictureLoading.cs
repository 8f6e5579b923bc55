using SkiaSharp;
using Background = System.Threading.Tasks.Task;

namespace Tessaro.Engine;

/// <summary>
/// Keeps the window moving while many new pictures appear behind a cover. It leaves those out that aren't ready, decodes
/// them on other cores, and hands one at a time to the graphics card. Screenshots always wait for their pictures.
/// </summary>
public sealed class PictureLoading
{
    private readonly Dictionary<Texture, Background> decoding = [];
    private bool hasUploaded;

    /// <summary>While it is off, a frame waits for every picture that it shows.</summary>
    public bool IsInBackground
    {
        get;
        set
        {
            field = value;
            decoding.Clear();
        }
    }

    /// <summary>Whether a window draws the stage. Without one, no picture is ever left out.</summary>
    public bool HasWindow { get; private set; }

    /// <summary>Whether the last frame left a picture out.</summary>
    public bool IsBusy { get; private set; }

    internal void BeginFrame() => (HasWindow, IsBusy, hasUploaded) = (true, false, false);

    /// <summary>Whether this frame goes without the texture.</summary>
    internal bool LeavesOut(Texture texture, GRRecordingContext? context)
    {
        if (!IsInBackground || texture.IsReadyFor(context))
            return false;

        if (!decoding.TryGetValue(texture, out var task))
            decoding[texture] = task = Background.Run(texture.Prepare);
        if (task.IsCompleted && !hasUploaded) // also if it failed: the frame then meets the fault itself
        {
            hasUploaded = true;
            return false;
        }

        IsBusy = true;
        return true;
    }
}
