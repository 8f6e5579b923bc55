using System.Numerics;
using SkiaSharp;

namespace Tessaro.Engine;

/// <summary>What a graphic draws with. Its colour, grey, masks and limits are applied to all of it.</summary>
public sealed partial class Painter : IDisposable
{
    /// <summary>Exactly half the size, as on most screens, counts: a smaller copy is drawn faster than the whole picture.</summary>
    private const float AboutHalf = 1.98f;

    /// <summary>Room for the smaller copies of all textures on screen. With too little, the processor makes them anew in each frame.</summary>
    private const long SmallerCopies = 256 << 20;

    /// <summary>
    /// How many sizes and styles of letters are kept. Text that grows or shrinks makes many, and Skia counts only a small part of
    /// their memory, so that its own limit never takes effect.
    /// </summary>
    private const int LetterSizes = 128;

    /// <summary>For what is placed in pixels of the canvas. Only y points up, as everywhere.</summary>
    internal static readonly Matrix3x2 InPixels = Matrix3x2.CreateScale(1, -1);

    private readonly ColourFilters filters = new();
    private DrawList list = null!;
    private GRRecordingContext? context;
    private Matrix3x2 toPixels;
    private Colour colour;
    private float grey;
    private SKBlendMode mode = SKBlendMode.SrcOver;

    /// <summary>Without it, Skia draws with the oldest processors' instructions, at two thirds of the speed.</summary>
    static Painter()
    {
        SKGraphics.Init();
        SKGraphics.SetResourceCacheTotalByteLimit(SmallerCopies);
        SKGraphics.SetFontCacheCountLimit(LetterSizes);
    }

    /// <summary>Null where every picture is waited for.</summary>
    internal PictureDecoder? Decoder { get; init; }

    /// <summary>Whether the graphic is half transparent now.</summary>
    public bool Fades => colour.A is > 0 and < 1;

    /// <summary>Edges that don't follow the rows of pixels would have steps without smoothing.</summary>
    private bool IsTurned => toPixels is not { M12: 0, M21: 0 };

    /// <summary>Neither turned nor mirrored, for which there are shorter ways.</summary>
    private bool IsUpright => toPixels is { M12: 0, M21: 0, M11: > 0, M22: < 0 };

    /// <summary>Draws the picture stretched over the area.</summary>
    public void Draw(Picture picture, Rect area) =>
        Draw(
            picture,
            new Slice(0, picture.Size.X, area.Left, area.Right),
            new Slice(0, picture.Size.Y, area.Bottom, area.Top),
            ZoomOf(picture, area)
        );

    /// <summary>Draws the picture turned, scaled and moved in own units, for figures that consist of many.</summary>
    public void Draw(Picture picture, Rect area, in Matrix3x2 place, Colour colour)
    {
        var (outerPixels, outerColour) = (toPixels, this.colour);
        toPixels = place * outerPixels;
        this.colour = colour * outerColour;
        Draw(picture, area);
        (toPixels, this.colour) = (outerPixels, outerColour);
    }

    /// <summary>Keeps the edges of the picture at their size and stretches its middle.</summary>
    /// <param name="hasMiddle">false leaves it out: to draw what nobody sees takes as long</param>
    public void DrawSliced(Picture picture, Rect area, bool hasMiddle = true)
    {
        var insets = picture.Insets;
        var (left, middle, right) = Slice.Cut(picture.Size.X, insets.Left, insets.Right, area.Left, area.Width);
        var (low, centre, high) = Slice.Cut(picture.Size.Y, insets.Bottom, insets.Top, area.Bottom, area.Height);
        var zoom = ZoomOf(picture, new Rect(area.Position, picture.Size));
        var mayShrink = insets.Left + insets.Right <= area.Width && insets.Bottom + insets.Top <= area.Height; // or edges blur
        DrawRow(low, true);
        DrawRow(centre, hasMiddle);
        DrawRow(high, true);

        void DrawRow(Slice row, bool isWhole)
        {
            Draw(picture, left, row, zoom, mayShrink, hasNeighbours: true);
            if (isWhole)
                Draw(picture, middle, row, zoom, mayShrink, hasNeighbours: true);
            Draw(picture, right, row, zoom, mayShrink, hasNeighbours: true);
        }
    }

    /// <summary>Repeats the picture at its own size, from the lower left corner on.</summary>
    public void DrawTiled(Picture picture, Rect area)
    {
        var size = picture.Size;
        var zoom = ZoomOf(picture, new Rect(area.Position, size));
        for (var y = area.Bottom; y < area.Top; y += size.Y)
        {
            var height = Math.Min(size.Y, area.Top - y);
            for (var x = area.Left; x < area.Right; x += size.X)
            {
                var width = Math.Min(size.X, area.Right - x);
                Draw(picture, new Slice(0, width, x, x + width), new Slice(0, height, y, y + height), zoom, hasNeighbours: true);
            }
        }
    }

    /// <summary>A plain rectangle in the graphic's colour.</summary>
    public void Fill(Rect area)
    {
        var (target, place) = Place(area.Left, area.Bottom, area.Right, area.Top);
        list.Add(
            new DrawCommand(DrawStep.Rectangle)
            {
                Target = target,
                Place = place,
                Colour = ColourFilters.ToSkia(colour),
                Filter = filters.For(Colour.White, grey),
                Mode = mode,
                IsSmooth = true,
            },
            target
        );
    }

    /// <summary>
    /// Everything drawn until the end of the returned scope fades as one, so that parts don't show through each other.
    /// </summary>
    /// <param name="area">Holds all of it, in own units.</param>
    public FadeScope FadeTogether(Rect area)
    {
        if (!Fades)
            return default;

        var (alpha, outside) = (colour.A, list.Depth);
        var target = new SKRect(area.Left, -area.Top, area.Right, -area.Bottom);
        list.Enter(
            new DrawCommand(DrawStep.Layer)
            {
                Target = target,
                Place = InOwnUnits,
                Colour = ColourFilters.ToSkia(Colour.White.WithAlpha(alpha)),
                Mode = SKBlendMode.SrcOver,
            },
            target
        );
        colour = colour.WithAlpha(1);
        return new FadeScope(this, outside, alpha);
    }

    /// <summary>Turns what the graphic draws from here on over, around a point.</summary>
    public void Mirror(Vector2 centre, bool x, bool y) =>
        toPixels = Matrix3x2.CreateScale(x ? -1 : 1, y ? -1 : 1, centre) * toPixels;

    public void Dispose() => filters.Dispose();

    internal void BeginFrame(DrawList list, GRRecordingContext? context)
    {
        this.list = list;
        this.context = context;
        filters.BeginFrame();
    }

    /// <summary>What follows is drawn at this place, in this colour.</summary>
    internal void Use(in Matrix3x2 toPixels, Colour colour, float grey)
    {
        this.toPixels = toPixels;
        this.colour = colour;
        this.grey = grey;
    }

    /// <summary>Draws the shape of the mask so that it changes only the opacity of what is there.</summary>
    internal void Cut(Mask mask, SKBlendMode mode)
    {
        this.mode = mode;
        if (mask.Picture is { } picture)
            Draw(picture, mask.Transform.Rect);
        else
            Fill(mask.Transform.Rect);
        this.mode = SKBlendMode.SrcOver;
    }

    internal void EndFade(int outside, float alpha)
    {
        colour = colour.WithAlpha(alpha);
        Restore(outside);
    }

    /// <returns>What <see cref="Restore"/> takes to end the clips and layers that follow.</returns>
    internal int Save() => list.Depth;

    /// <summary>What follows stands on a picture of its own until it is restored.</summary>
    internal int SaveLayer(SKBlendMode mode = SKBlendMode.SrcOver)
    {
        var outside = list.Depth;
        SKRect everything = SKRect.Create(list.Size);
        list.Enter(
            new DrawCommand(DrawStep.Layer)
            {
                Target = everything,
                Place = Matrix3x2.Identity,
                Colour = SKColors.White,
                Mode = mode,
            },
            everything
        );
        return outside;
    }

    internal void Restore(int outside) => list.LeaveTo(outside);

    /// <param name="isSoft">Cuts through the middle of pixels, for edges that move slowly.</param>
    internal void Clip(Rect area, bool isSoft = false)
    {
        var (target, place) = Place(area.Left, area.Bottom, area.Right, area.Top);
        list.Enter(
            new DrawCommand(DrawStep.Clip)
            {
                Target = target,
                Place = place,
                IsSmooth = isSoft || IsTurned,
            },
            target
        );
    }

    /// <param name="zoom">Pixels of the canvas for each of the texture.</param>
    /// <param name="mayShrink">Whether a picture that is drawn small is read from the texture's smaller copies.</param>
    /// <param name="hasNeighbours">Other slices touch this one. Two smoothed edges would leave a seam between them.</param>
    private void Draw(Picture picture, Slice x, Slice y, float zoom, bool mayShrink = true, bool hasNeighbours = false)
    {
        var area = picture.Area;
        x = x.Within(area.Left, area.Right);
        y = y.Within(area.Bottom, area.Top);
        if (x.IsEmpty || y.IsEmpty || colour.A <= 0)
            return;

        var texture = Sharpness.Choose(picture.Texture, zoom, Decoder);
        var scale = texture == picture.Texture ? 1 : 0.5f;
        var isShrunk = mayShrink && AboutHalf * zoom < scale;
        if (texture?.For(context, isShrunk) is null)
            return;

        var region = picture.Region;
        var (across, down) = (region.Width / area.Width, region.Height / area.Height);
        var source = new SKRect(
            scale * (region.X + (x.From - area.Left) * across),
            scale * (region.Y + (area.Top - y.To) * down),
            scale * (region.X + (x.To - area.Left) * across),
            scale * (region.Y + (area.Top - y.From) * down)
        );

        var (target, place) = Place(x.TargetFrom, y.TargetFrom, x.TargetTo, y.TargetTo);
        var isSmooth = IsTurned && !hasNeighbours;
        if (isSmooth && picture.HasMargin)
        {
            // To show some of the transparent pixels is faster than smoothing, and looks the same.
            Widen(ref source, ref target, isShrunk ? 2 * scale : scale);
            isSmooth = false;
        }

        list.Add(
            new DrawCommand(DrawStep.Picture)
            {
                Content = texture,
                Source = source,
                Target = target,
                Place = place,
                Colour = ColourFilters.ToSkia(Colour.White.WithAlpha(colour.A)),
                Filter = filters.For(colour, grey),
                Mode = mode,
                IsSmooth = isSmooth,
                IsShrunk = isShrunk,
            },
            target
        );
    }

    private static void Widen(ref SKRect source, ref SKRect target, float margin)
    {
        target.Inflate(margin * target.Width / source.Width, margin * target.Height / source.Height);
        source.Inflate(margin, margin);
    }

    /// <summary>Pixels of the canvas for each of the texture, in the direction in which the picture is drawn larger.</summary>
    private float ZoomOf(Picture picture, Rect area)
    {
        var scale = area.Size / picture.Size * picture.Area.Size;
        var width = scale.X * MathF.Sqrt(toPixels.M11 * toPixels.M11 + toPixels.M12 * toPixels.M12);
        var height = scale.Y * MathF.Sqrt(toPixels.M21 * toPixels.M21 + toPixels.M22 * toPixels.M22);
        return Math.Max(width / picture.Region.Width, height / picture.Region.Height);
    }

    /// <summary>Own units with y down, as the canvas has it.</summary>
    private Matrix3x2 InOwnUnits => new(toPixels.M11, toPixels.M12, -toPixels.M21, -toPixels.M22, toPixels.M31, toPixels.M32);

    /// <summary>A rectangle as it is drawn: in pixels where that is possible, which is faster.</summary>
    private (SKRect Target, Matrix3x2 Place) Place(float left, float bottom, float right, float top)
    {
        if (!IsUpright)
            return (new SKRect(left, -top, right, -bottom), InOwnUnits);

        var target = new SKRect(
            left * toPixels.M11 + toPixels.M31,
            top * toPixels.M22 + toPixels.M32,
            right * toPixels.M11 + toPixels.M31,
            bottom * toPixels.M22 + toPixels.M32
        );
        return (target, Matrix3x2.Identity);
    }
}
