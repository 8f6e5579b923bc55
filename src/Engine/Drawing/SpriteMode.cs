namespace Tessaro.Engine;

/// <summary>How a picture fills a rectangle of another size.</summary>
public enum SpriteMode
{
    Simple,
    Sliced,
    Tiled,

    /// <summary>Sliced, without its middle: a frame around something else.</summary>
    Border,
}
