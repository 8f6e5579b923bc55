using SkiaSharp;

namespace Tessaro.Engine;

/// <summary>Pixels: an atlas, a downloaded picture, a screenshot. Decoded when first needed.</summary>
public sealed class Texture : IDisposable
{
    private readonly object gate = new(); // stages of several threads may share an atlas
    private SKImage? pixels;
    private SKImage? uploaded;
    private GRRecordingContext? uploadedTo;
    private bool isDisposed;
    private volatile bool isDecoded;

    internal Texture(string name, SKImage image)
    {
        Name = name;
        Width = image.Width;
        Height = image.Height;
        pixels = image;
    }

    public string Name { get; }

    public int Width { get; }

    public int Height { get; }

    private SKImage Pixels
    {
        get
        {
            lock (gate)
            {
                ObjectDisposedException.ThrowIf(isDisposed, this);
                if (pixels!.IsLazyGenerated)
                {
                    var encoded = pixels;
                    pixels = encoded.ToRasterImage(true);
                    encoded.Dispose();
                }

                isDecoded = true;
                return pixels;
            }
        }
    }

    /// <summary>Takes a PNG, JPEG or WebP file.</summary>
    /// <exception cref="InvalidDataException">These aren't the bytes of a picture.</exception>
    public static Texture Decode(byte[] file, string name)
    {
        using var data = SKData.CreateCopy(file);
        return new Texture(
            name,
            SKImage.FromEncodedData(data) ?? throw new InvalidDataException($"{name} isn't a picture, or it is damaged.")
        );
    }

    public static Texture Load(string path) => Decode(File.ReadAllBytes(path), path);

    /// <param name="x">From the left.</param>
    /// <param name="y">From the top.</param>
    public Colour GetPixel(int x, int y)
    {
        using var pixel = new SKBitmap(new SKImageInfo(1, 1, SKColorType.Rgba8888, SKAlphaType.Unpremul));
        if (!Pixels.ReadPixels(pixel.Info, pixel.GetPixels(), pixel.RowBytes, x, y))
        {
            throw new ArgumentOutOfRangeException(nameof(x), $"{Name} has no pixel at {x}, {y}.");
        }

        var found = pixel.GetPixel(0, 0);
        return new Colour(found.Red / 255f, found.Green / 255f, found.Blue / 255f, found.Alpha / 255f);
    }

    /// <summary>A new one with every pixel multiplied by the colour, opacity included.</summary>
    public Texture MultiplyWithColor(Colour colour)
    {
        using var filter = SKColorFilter.CreateBlendMode(ColourFilters.ToSkia(colour), SKBlendMode.Modulate);
        using var paint = new SKPaint { ColorFilter = filter };
        using var surface = SKSurface.Create(new SKImageInfo(Width, Height));
        surface.Canvas.DrawImage(Pixels, 0, 0, SKSamplingOptions.Default, paint);
        return new Texture(Name, surface.Snapshot());
    }

    public byte[] ToPng()
    {
        using var data = Pixels.Encode(SKEncodedImageFormat.Png, 100);
        return data.ToArray();
    }

    public void Save(string path) => File.WriteAllBytes(path, ToPng());

    /// <summary>Decodes it now, for instance on another thread, instead of in the first frame that shows it.</summary>
    public void Prepare() => _ = Pixels;

    public void Dispose()
    {
        lock (gate)
        {
            isDisposed = true;
            pixels?.Dispose();
            uploaded?.Dispose();
            pixels = uploaded = null;
        }
    }

    /// <summary>Whether <see cref="For"/> has nothing left to do.</summary>
    internal bool IsReadyFor(GRRecordingContext? context) => isDisposed || (context is null ? isDecoded : uploadedTo == context);

    /// <summary>The image for a canvas of this context; null once the texture is disposed.</summary>
    internal SKImage? For(GRRecordingContext? context)
    {
        if (isDisposed)
            return null;
        if (context is null)
            return Pixels;
        if (uploadedTo == context)
            return uploaded;

        uploaded?.Dispose();
        uploaded = Pixels.ToTextureImage((GRContext)context, true) ?? Pixels;
        uploadedTo = context;
        return uploaded;
    }
}
