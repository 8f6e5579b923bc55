namespace Tessaro.Engine;

/// <summary>Decodes the atlases of a hidden screen on another thread. Otherwise its first frame takes a tenth of a second.</summary>
public sealed class PictureDecoder
{
    /// <summary>The window switches it on: a stage that nobody draws needs no pixels.</summary>
    public bool IsOn { get; set; }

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
        System.Threading.ThreadPool.QueueUserWorkItem(_ => textures.ForEach(Decode));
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
