using System.Threading;
using SkiaSharp;

namespace Tessaro.Engine;

/// <summary>
/// Pixels: an atlas, a downloaded picture, a screenshot. One that comes from a file is decoded when it is needed, and can
/// give its pixels back in between.
/// </summary>
public sealed class Texture : IDisposable
{
    private readonly object gate = new(); // other threads decode it

    /// <summary>Null where the pixels can't be made again.</summary>
    private readonly Func<SKColorType, SKImage>? decode;

    private volatile SKImage? pixels;
    private SKImage? uploaded;
    private GRRecordingContext? uploadedTo;
    private volatile bool isWanted;
    private bool hasMipmaps;
    private bool isDisposed;

    internal Texture(string name, SKImage image) => (Name, Width, Height, pixels) = (name, image.Width, image.Height, image);

    /// <summary>An atlas. Its file isn't read until something is drawn so large that the small copy won't do.</summary>
    internal Texture(string name, Texture half, Func<byte[]> read)
        : this(name, 2 * half.Width, 2 * half.Height, order => DecodeOrEnlarge(read, half, name, order)) => Half = half;

    private Texture(string name, int width, int height, Func<SKColorType, SKImage> decode) =>
        (Name, Width, Height, this.decode) = (name, width, height, decode);

    public string Name { get; }

    public int Width { get; }

    public int Height { get; }

    /// <summary>Whether it takes up memory for its pixels now, here or on the graphics card.</summary>
    public bool HasPixels => pixels is not null || uploaded is not null;

    /// <summary>An atlas at half its size. That is all that a usual window shows, and takes a quarter of the memory.</summary>
    internal Texture? Half { get; }

    /// <summary>What its pixels take up once they are decoded.</summary>
    internal long Bytes => 4L * Width * Height * (hasMipmaps ? 4 : 3) / 3;

    private SKImage Pixels => GetPixels(SKImageInfo.PlatformColorType);

    /// <summary>Takes a PNG, JPEG or WebP file.</summary>
    /// <exception cref="InvalidDataException">These aren't the bytes of a picture.</exception>
    public static Texture Decode(byte[] file, string name) => Decode(() => file, name);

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

    /// <summary>Has another thread decode it, so that the first frame that shows it needn't.</summary>
    internal void Prepare(GRRecordingContext? context)
    {
        if (isWanted || HasPixels)
            return;

        isWanted = true;
        System.Threading.Tasks.Task.Run(() => DecodeIfWanted(OrderFor(context)));
    }

    public void Dispose()
    {
        lock (gate)
        {
            isDisposed = true;
            DropPixels();
        }

        Half?.Dispose();
    }

    /// <summary>For a file that can be read again, so that it needn't stay in memory.</summary>
    internal static Texture Decode(Func<byte[]> read, string name)
    {
        using var header = Open(read(), name);
        return new Texture(name, header.Info.Width, header.Info.Height, order => DecodeOrLeaveOut(read, name, order));
    }

    /// <summary>Gives back the memory of its pixels until they are needed again.</summary>
    /// <returns>False while another thread decodes it: no frame should wait for that.</returns>
    internal bool TryRelease()
    {
        if (!Monitor.TryEnter(gate))
            return false;

        DropPixels();
        Monitor.Exit(gate);
        return true;
    }

    /// <summary>Whether <see cref="For"/> has nothing left to do.</summary>
    internal bool IsReadyFor(GRRecordingContext? context) =>
        isDisposed || (context is null ? pixels is not null : uploadedTo == context);

    /// <summary>The image for a canvas of this context; null once the texture is disposed.</summary>
    /// <param name="isShrunk">Whether it is drawn so small that it needs smaller copies, which take a third more.</param>
    internal SKImage? For(GRRecordingContext? context, bool isShrunk)
    {
        if (isDisposed)
            return null;
        if (context is null)
            return Pixels;
        if (uploadedTo != context || (isShrunk && !hasMipmaps))
            Upload((GRContext)context, isShrunk);
        return uploaded ?? Pixels;
    }

    private static SKCodec Open(byte[] file, string name) =>
        SKCodec.Create(new MemoryStream(file)) ?? throw new InvalidDataException($"{name} isn't a picture, or it is damaged.");

    /// <summary>Of a file that breaks off, the rest stays transparent.</summary>
    private static SKImage DecodePixels(byte[] file, string name, SKColorType order)
    {
        using var codec = Open(file, name);
        using var bitmap = new SKBitmap(new SKImageInfo(codec.Info.Width, codec.Info.Height, order));
        if (codec.GetPixels(bitmap.Info, bitmap.GetPixels()) is not (SKCodecResult.Success or SKCodecResult.IncompleteInput))
            bitmap.Erase(SKColors.Transparent);
        bitmap.SetImmutable(); // or the image would copy it
        return SKImage.FromBitmap(bitmap);
    }

    /// <summary>A screen with a hole in it is of more use than one that waits for the picture for ever.</summary>
    private static SKImage DecodeOrLeaveOut(Func<byte[]> read, string name, SKColorType order)
    {
        try
        {
            return DecodePixels(read(), name, order);
        }
        catch (InvalidDataException exception)
        {
            Log.Error($"{exception.Message} The screen goes without it.");
            using var nothing = new SKBitmap(new SKImageInfo(1, 1, order));
            return SKImage.FromBitmap(nothing);
        }
    }

    /// <summary>A soft picture is of more use than none.</summary>
    private static SKImage DecodeOrEnlarge(Func<byte[]> read, Texture half, string name, SKColorType order)
    {
        try
        {
            return DecodePixels(read(), name, order);
        }
        catch (InvalidDataException exception)
        {
            Log.Error(exception.Message);
            using var small = half.decode!(order);
            using var surface = SKSurface.Create(new SKImageInfo(2 * half.Width, 2 * half.Height, order));
            surface.Canvas.DrawImage(small, surface.Canvas.DeviceClipBounds, new SKSamplingOptions(SKFilterMode.Linear));
            return surface.Snapshot();
        }
    }

    /// <summary>It may have been released, or drawn, before its turn came.</summary>
    private void DecodeIfWanted(SKColorType order)
    {
        lock (gate)
        {
            if (isWanted && !isDisposed && !HasPixels)
                pixels = decode!(order);
        }
    }

    /// <summary>
    /// In which order a pixel's colours stand in memory. Graphics cards take red first, and would have to wait until any other
    /// order is converted. The processor draws several times as fast from the order that is usual on its system.
    /// </summary>
    private static SKColorType OrderFor(GRRecordingContext? context) =>
        context is null ? SKImageInfo.PlatformColorType : SKColorType.Rgba8888;

    /// <param name="order">Pixels that are already decoded keep the order that they have.</param>
    private SKImage GetPixels(SKColorType order)
    {
        lock (gate)
        {
            ObjectDisposedException.ThrowIf(isDisposed, this);
            return pixels ??= decode!(order);
        }
    }

    private void Upload(GRContext context, bool withMipmaps)
    {
        lock (gate)
        {
            if (uploadedTo != context)
                KeepUploaded(GetPixels(OrderFor(context)), context, withMipmaps: false);
            if (withMipmaps && uploaded is not null)
                KeepUploaded(uploaded, context, withMipmaps); // the card makes them much faster than the processor
            (uploadedTo, hasMipmaps) = (context, withMipmaps);
            if (uploaded is null || decode is null)
                return;

            pixels?.Dispose();
            pixels = null;
        }
    }

    private void KeepUploaded(SKImage source, GRContext context, bool withMipmaps)
    {
        var before = uploaded;

        // Unbudgeted, so that Skia doesn't keep the memory for another texture once this one is released.
        uploaded = source.ToTextureImage(context, withMipmaps, budgeted: false);
        if (before != uploaded)
            before?.Dispose();
    }

    private void DropPixels()
    {
        if (isDisposed || decode is not null)
        {
            pixels?.Dispose();
            pixels = null;
        }

        uploaded?.Dispose();
        (uploaded, uploadedTo) = (null, null);
        (hasMipmaps, isWanted) = (false, false);
    }
}
