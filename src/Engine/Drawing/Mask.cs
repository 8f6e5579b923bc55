namespace Tessaro.Engine;

/// <summary>
/// The shape of a picture, laid over the object's rectangle: graphics choose with <see cref="Graphic.MaskUse"/>
/// to be seen only inside of it or only outside.
/// </summary>
public sealed class Mask : Component
{
    /// <summary>Null masks the whole rectangle.</summary>
    public Picture? Picture { get; set; }

    public Rect Bounds => throw new NotImplementedException();
}
