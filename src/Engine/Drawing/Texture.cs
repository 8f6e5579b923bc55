using SkiaSharp;

namespace Tessaro.Engine;

/// <summary>Pixels: an atlas, a downloaded picture, a screenshot. Decoded when first needed.</summary>
public sealed class Texture : IDisposable
{
    private Texture(string name, int width, int height)
    {
        Name = name;
        Width = width;
        Height = height;
    }

    public string Name { get; }

    public int Width { get; }

    public int Height { get; }

    /// <summary>Takes a PNG, JPEG or WebP file.</summary>
    /// <exception cref="InvalidDataException">These aren't the bytes of a picture.</exception>
    public static Texture Decode(byte[] file, string name)
    {
        using var data = SKData.CreateCopy(file);
        using var codec = SKCodec.Create(data) ?? throw new InvalidDataException($"{name} isn't a picture, or it is damaged.");
        return new Texture(name, codec.Info.Width, codec.Info.Height);
    }

    public static Texture Load(string path) => Decode(File.ReadAllBytes(path), path);

    public Colour GetPixel(int x, int y) => throw new NotImplementedException();

    public byte[] ToPng() => throw new NotImplementedException();

    public void Dispose() { }
}
