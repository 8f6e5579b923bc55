using System.Numerics;

namespace Tessaro.Engine;

/// <summary>
/// A picture as views use it: a part of a texture with its size in the layout. A packer may have cut off the
/// transparent margin, or one part of a drawing; <see cref="Area"/> says where the rest stands on the whole.
/// </summary>
public sealed class Picture
{
    /// <param name="size">Of the whole picture, in layout units.</param>
    /// <param name="area">Where the region stands on the whole, from its lower left corner; null fills it.</param>
    public Picture(string name, Texture texture, PixelArea region, Vector2 size, Rect? area = null, Insets insets = default)
    {
        Name = name;
        Texture = texture;
        Region = region;
        Size = size;
        Area = area ?? new Rect(Vector2.Zero, size);
        Insets = insets;
    }

    /// <summary>A whole texture, for instance a downloaded one.</summary>
    public Picture(Texture texture)
        : this(
            texture.Name,
            texture,
            new PixelArea(0, 0, texture.Width, texture.Height),
            new Vector2(texture.Width, texture.Height)
        ) { }

    public string Name { get; }

    public Texture Texture { get; }

    public PixelArea Region { get; }

    public Vector2 Size { get; }

    public Rect Area { get; }

    public Insets Insets { get; }

    /// <summary>Whether it is surrounded by transparent pixels on its texture, which make its edges soft when it is turned.</summary>
    public bool HasMargin { get; init; }

    public override string ToString() => Name;
}

/// <summary>A part of a texture in its pixels, measured from the upper left corner.</summary>
public readonly record struct PixelArea(int X, int Y, int Width, int Height);
