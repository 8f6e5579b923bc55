namespace Tessaro.Engine;

/// <summary>
/// Chooses between an atlas and its copy at half the size. Mostly the copy will do, which takes a quarter of the memory.
/// </summary>
internal static class Sharpness
{
    /// <summary>The copy may be enlarged this much. It only gets a little soft.</summary>
    private const float MostZoomOfHalf = 1.35f;

    /// <summary>The scenes of schemes have large atlases, several are on the screen at once, and a part of each may swell.</summary>
    private const float MostZoomOfLargeHalf = 1.45f;

    private const long LargeAtlas = 8 << 20;

    /// <summary>What is stretched this far is a shade or a glow. It has no sharp edges that the whole atlas would keep.</summary>
    private const float ZoomOfShades = 3.9f;

    /// <param name="zoom">Pixels of the canvas for each of the whole atlas.</param>
    /// <param name="decoder">Null where every picture is waited for.</param>
    /// <returns>Null if the frame goes without the picture.</returns>
    public static Texture? Choose(Texture atlas, float zoom, PictureDecoder? decoder)
    {
        var needsWhole = NeedsWhole(atlas, zoomOfHalf: 2 * zoom);
        if (decoder is not null)
            return decoder.Choose(atlas, needsWhole);

        return needsWhole ? atlas : atlas.Half ?? atlas;
    }

    private static bool NeedsWhole(Texture atlas, float zoomOfHalf) =>
        zoomOfHalf > (atlas.Bytes > LargeAtlas ? MostZoomOfLargeHalf : MostZoomOfHalf) && zoomOfHalf < ZoomOfShades;
}
