/*
 * Draws one crowded picture in two ways, through the engine's scene objects and through direct
 * SkiaSharp calls. The constructor draws an atlas of 256 cells, gives it to both sides, builds the
 * scene and prepares paints, font and texts. Ours changes the scene objects and captures the
 * screen; Plain draws everything onto a new surface. Both take places, turns and texts from the
 * same functions of the shared frame counter, and each layer's Add method has a Draw method that
 * has to show the same thing.
 */
using System.Numerics;
using SkiaSharp;
using Tessaro.Engine;

namespace Vantor.Bench;

/// <summary>More than the game ever shows at once, as scene objects and as bare drawing calls.</summary>
public sealed class HeavyScene : IComparison, IDisposable
{
    private const int Sprites = 2000;
    private const int Labels = 150;
    private const int ChangingLabels = 20;
    private const int Crops = 3;
    private const int Characters = 5;
    private const int Parts = 15;
    private const int Cell = 64;

    /// <summary>From the middle of a line of this font down to the feet of its letters.</summary>
    private const float Baseline = 8.64f;

    private const int Width = 720;
    private const int Height = 1280;

    private static readonly SKSamplingOptions Smooth = new(SKFilterMode.Linear, SKMipmapMode.None);
    private static readonly Colour Outline = Colour.Parse("#2B1A3F");
    /// <summary>
    /// Red stays at 1 while green climbs from 0.4 to 0.95 and blue falls from 1 to 0.45. The paints
    /// in tinted keep this order, so one index fits both.
    /// </summary>
    private static readonly Colour[] Tints =
    [
        .. Enumerable.Range(0, 12).Select(i => new Colour(1, 0.4f + i * 0.05f, 1 - i * 0.05f)),
    ];

    private readonly Stage stage = new(DateTime.UnixEpoch);
    private readonly Screen screen;
    private readonly Texture atlas;
    private readonly Transform[] sprites = new Transform[Sprites];
    private readonly Label[] labels = new Label[Labels];
    private readonly Transform[] parts = new Transform[Characters * Parts];
    private readonly SKImage bareAtlas;
    private readonly SKPaint[] tinted;
    private readonly SKPaint plain = new();
    private readonly SKPaint smooth = new() { IsAntialias = true };
    private readonly SKPaint cut = new() { BlendMode = SKBlendMode.DstIn };
    private readonly SKPaint letters = new() { Color = SKColors.White, IsAntialias = true };
    private readonly SKPaint edges;
    private readonly SKFont font;
    private readonly SKTextBlob[] texts = new SKTextBlob[Labels];
    /// <summary>
    /// Goes up in each run of either side, so no run repeats the frame before it.
    /// </summary>
    private int frame;

    public HeavyScene()
    {
        screen = stage.Get<Screen>();
        var file = DrawAtlas();
        atlas = Texture.Decode(file, "atlas");
        // Skia puts off decoding such an image until it's needed; the raster copy forces it here,
        // outside the measurement.
        bareAtlas = SKImage.FromEncodedData(file).ToRasterImage(true);
        // Comes after the atlas, since the sprites' pictures refer to it.
        BuildStage();

        tinted =
        [
            .. Tints.Select(tint => new SKPaint
            {
                ColorFilter = SKColorFilter.CreateBlendMode(ToSkia(tint), SKBlendMode.Modulate),
            }),
        ];
        edges = new SKPaint
        {
            Color = ToSkia(Outline),
            IsAntialias = true,
            Style = SKPaintStyle.Stroke,
            StrokeWidth = 6,
            StrokeJoin = SKStrokeJoin.Round,
        };
        // The typeface comes out of the engine's assembly, and the size of 24 has to match the
        // FontSize in AddLabels.
        font = new SKFont(SKTypeface.FromStream(typeof(Stage).Assembly.GetManifestResourceStream("typeface.ttf")), 24)
        {
            Subpixel = true,
            Hinting = SKFontHinting.None,
        };
        for (var i = 0; i < Labels; i++)
            texts[i] = SKTextBlob.Create(TextOf(i, 0), font)!;
    }

    public string What =>
        $"{Sprites} moving sprites, {Labels} outlined labels, crops, a mask and {Characters} figures against bare drawing calls";

    public void Ours()
    {
        frame++;
        for (var i = 0; i < Sprites; i++)
            sprites[i].Offset = PlaceOf(i, frame);
        for (var i = 0; i < ChangingLabels; i++)
            labels[i].Text = TextOf(i, frame);
        for (var i = 0; i < parts.Length; i++)
            parts[i].Turn = TurnOf(i, frame);
        screen.Capture().Dispose();
    }

    public void Plain()
    {
        frame++;
        using var surface = SKSurface.Create(new SKImageInfo(Width, Height));
        DrawBare(surface.Canvas);
        surface.Snapshot().Dispose();
    }

    public void Dispose()
    {
        stage.Dispose();
        atlas.Dispose();
        bareAtlas.Dispose();
    }

    /// <summary>
    /// Sprite 5 in frame 10: x is (185 + 10 * 3) % 700 - 350 = -135 and y is (455 + 10) % 1000 -
    /// 360 = 105. Sprites move one, two or three units sideways a frame, and the remainders bring
    /// them back to the other side.
    /// </summary>
    private static Vector2 PlaceOf(int sprite, int frame) =>
        new((sprite * 37 + frame * (1 + sprite % 3)) % 700 - 350, (sprite * 91 + frame) % 1000 - 360);

    /// <summary>
    /// Five columns, 140 apart: label 7 is in column 2 of row 1, at (0, -446). The 150 labels fill
    /// 30 rows, the last at 506.
    /// </summary>
    private static Vector2 PlaceOfLabel(int label) => new(label % 5 * 140 - 280, label / 5 * 34 - 480);

    /// <summary>
    /// Each figure is a column of 15 parts: part 17 is the third part of the second figure, at
    /// (-140, 30).
    /// </summary>
    private static Vector2 PlaceOfPart(int part) => new(part / Parts * 140 - 280, part % Parts * 15);

    /// <summary>
    /// In degrees, from -20 to 20. Neighbouring parts are a tenth of a radian apart, and a full
    /// swing takes about 63 frames.
    /// </summary>
    private static float TurnOf(int part, int frame) => MathF.Sin((part + frame) * 0.1f) * 20;

    /// <summary>
    /// Label 3 in frame 12 shows 3 + 1.2, so 4.2K. From label 20 on the frame has no effect, which
    /// lets DrawLabels keep those texts.
    /// </summary>
    private static string TextOf(int label, int frame) =>
        label < ChangingLabels ? $"{label + frame * 0.1f:0.0}K" : $"Level {label}";

    private static SKRect Square(float size) => SKRect.Create(-size / 2, -size / 2, size, size);

    /// <summary>
    /// Goes through the colour's text, so Colour.ToString has to give a form that SKColor.Parse
    /// accepts; Parse throws on others.
    /// </summary>
    private static SKColor ToSkia(Colour colour) => SKColor.Parse(colour.ToString());

    /// <summary>
    /// Cells run in rows of 16: cell 37 begins at (320, 128). DrawAtlas and PictureOf count the
    /// same way, and a cell above 255 would lie outside the atlas.
    /// </summary>
    private static SKRect SourceOf(int cell) => SKRect.Create(cell % 16 * Cell, cell / 16 * Cell, Cell, Cell);

    private static byte[] DrawAtlas()
    {
        using var surface = SKSurface.Create(new SKImageInfo(Cell * 16, Cell * 16));
        using var paint = new SKPaint { IsAntialias = true };
        surface.Canvas.Clear(SKColors.Transparent);
        for (var i = 0; i < 256; i++)
        {
            var (x, y) = (i % 16 * Cell + Cell / 2, i / 16 * Cell + Cell / 2);
            // The last cell, 255, gives 128 and 255, so the casts to bytes lose nothing.
            paint.Color = new SKColor((byte)(255 - i / 2), (byte)(128 + i / 2), 200);
            // A radius of 28 leaves 4 empty pixels on each side, which keeps the neighbours out
            // when smoothing reads across a cell's edge.
            surface.Canvas.DrawCircle(x, y, Cell / 2 - 4, paint);
            paint.Color = SKColors.White;
            surface.Canvas.DrawCircle(x - 6, y - 6, 6, paint);
        }

        using var image = surface.Snapshot();
        return image.Encode().ToArray();
    }

    private Picture PictureOf(int cell) =>
        new($"cell {cell}", atlas, new PixelArea(cell % 16 * Cell, cell / 16 * Cell, Cell, Cell), new Vector2(Cell / 2));

    private void BuildStage()
    {
        screen.Camera.Background = Outline;
        AddSprites();
        AddCropped();
        AddMasked();
        AddFigures();
        AddLabels();
    }

    /// <summary>
    /// Draws the layers in the order in which BuildStage adds them, since later calls cover earlier
    /// ones.
    /// </summary>
    private void DrawBare(SKCanvas canvas)
    {
        canvas.Clear(ToSkia(Outline));
        // Puts the origin in the middle, as the scene has it. Skia's y goes down and the scene's
        // goes up, so the Draw methods negate both y and the turns.
        canvas.Translate(Width / 2f, Height / 2f);
        DrawSprites(canvas);
        DrawCropped(canvas);
        DrawMasked(canvas);
        DrawFigures(canvas);
        DrawLabels(canvas);
    }

    private void AddSprites()
    {
        for (var i = 0; i < Sprites; i++)
        {
            var sprite = Add(screen.Canvas, i % 256, 32);
            sprite.Colour = Tints[i % Tints.Length];
            sprites[i] = sprite.Transform;
        }
    }

    private void DrawSprites(SKCanvas canvas)
    {
        for (var i = 0; i < Sprites; i++)
        {
            var place = PlaceOf(i, frame);
            canvas.Save();
            canvas.Translate(place.X, -place.Y);
            DrawCell(canvas, i % 256, 32, tinted[i % tinted.Length]);
            canvas.Restore();
        }
    }

    private void AddCropped()
    {
        var outer = screen.Canvas;
        for (var i = 0; i < Crops; i++)
        {
            // Each crop is the parent of the next, with sides of 600, 550 and 500, so the sprite
            // of 600 shows only its middle 500.
            outer = new SceneObject("crop", outer);
            outer.Transform.Size = new Vector2(600 - i * 50);
            outer.Add<Crop>();
        }

        Add(outer, 7, 600).Alpha = 0.5f;
    }

    private void DrawCropped(SKCanvas canvas)
    {
        canvas.Save();
        for (var i = 0; i < Crops; i++)
            canvas.ClipRect(Square(600 - i * 50));
        using (var half = new SKPaint { Color = SKColors.White.WithAlpha(128) })
            DrawCell(canvas, 7, 600, half);
        canvas.Restore();
    }

    private void AddMasked()
    {
        var window = new SceneObject("window", screen.Canvas);
        window.Transform.Offset = new Vector2(0, 450);
        var mask = new SceneObject("mask", window).Add<Mask>();
        mask.Transform.Size = new Vector2(300);
        mask.Picture = PictureOf(0);
        Add(window, 9, 400).MaskUse = MaskUse.Inside;
    }

    private void DrawMasked(SKCanvas canvas)
    {
        canvas.Save();
        canvas.Translate(0, -450);
        // The mask cuts only where it's drawn: without this clip, the picture of 400 would keep a
        // rim of 50 around the mask of 300.
        canvas.ClipRect(Square(300));
        // DstIn clears whatever lies under the mask's empty pixels. In a layer of its own that's
        // only the picture; without the layer, the sprites drawn earlier would go too.
        canvas.SaveLayer();
        DrawCell(canvas, 9, 400, plain);
        DrawCell(canvas, 0, 300, cut);
        // The first Restore merges the layer into the surface, the second takes back the clip and
        // the shift.
        canvas.Restore();
        canvas.Restore();
    }

    private void AddFigures()
    {
        for (var i = 0; i < parts.Length; i++)
        {
            parts[i] = Add(screen.Canvas, i, 100).Transform;
            parts[i].Offset = PlaceOfPart(i);
        }
    }

    private void DrawFigures(SKCanvas canvas)
    {
        for (var i = 0; i < parts.Length; i++)
        {
            var place = PlaceOfPart(i);
            canvas.Save();
            canvas.Translate(place.X, -place.Y);
            canvas.RotateDegrees(-TurnOf(i, frame));
            DrawCell(canvas, i, 100, smooth);
            canvas.Restore();
        }
    }

    private void AddLabels()
    {
        for (var i = 0; i < Labels; i++)
        {
            var label = labels[i] = new SceneObject("label", screen.Canvas).Add<Label>();
            label.Transform.Offset = PlaceOfLabel(i);
            label.FontSize = 24;
            label.Outline = Outline;
            label.Alignment = TextAlignment.Left;
            label.Text = TextOf(i, 0);
        }
    }

    private void DrawLabels(SKCanvas canvas)
    {
        for (var i = 0; i < Labels; i++)
        {
            // Only these texts change with the frame. The old blob holds native memory, so it's
            // disposed before its place is taken.
            if (i < ChangingLabels)
            {
                texts[i].Dispose();
                texts[i] = SKTextBlob.Create(TextOf(i, frame), font)!;
            }

            var place = PlaceOfLabel(i);
            // The stroke runs 3 units to either side of a letter's edge, so the white letters come
            // second and cover its inner half.
            canvas.DrawText(texts[i], place.X, -place.Y + Baseline, edges);
            canvas.DrawText(texts[i], place.X, -place.Y + Baseline, letters);
        }
    }

    private Sprite Add(SceneObject parent, int cell, float size)
    {
        var sprite = new SceneObject("sprite", parent).Add<Sprite>();
        sprite.Picture = PictureOf(cell);
        sprite.Transform.Size = new Vector2(size);
        return sprite;
    }

    /// <summary>
    /// Draws around the origin, so callers have to move and turn the canvas first.
    /// </summary>
    private void DrawCell(SKCanvas canvas, int cell, float size, SKPaint paint) =>
        canvas.DrawImage(bareAtlas, SourceOf(cell), Square(size), Smooth, paint);
}
