namespace Tessaro.Engine;

/// <summary>How a picture fills a rectangle of another size.</summary>
public enum SpriteMode
{
    Simple,
    Sliced,
    Tiled,
}
