using System.Numerics;
using SkiaSharp;

namespace Tessaro.Engine;

/// <summary>Draws a stage, whatever the canvas is: a window's or that of a picture.</summary>
internal sealed class StagePainter(Stage stage, PictureDecoder? decoder = null) : IDisposable
{
    private const float Endless = 1e5f;

    private readonly Painter painter = new() { Decoder = decoder };
    private readonly MaskLayer masks = new(stage.DrawOrder);
    private readonly OverSides wholeWindow = new();
    private SidePainter? sides;
    private Matrix3x2 camera;
    private SKRect window;
    private SKRect area;
    private int cropped;
    private Crop? crop;

    private bool HasSides => area.Left > window.Left || area.Right < window.Right;

    /// <param name="window">All of the canvas, in its pixels.</param>
    /// <param name="area">Where the game stands on it.</param>
    public void Draw(DrawList frame, GRRecordingContext? context, SKRect window, SKRect area)
    {
        (this.window, this.area) = (window, area);
        var screen = stage.Get<Screen>();
        var view = screen.Camera;
        camera = view.ToPixels(new Vector2(area.MidX, area.MidY), area.Height);
        stage.DrawOrder.Refresh(stage.Root);

        decoder?.BeginFrame(area, context);
        painter.BeginFrame(frame, context);
        if (HasSides)
            (sides ??= new SidePainter(painter)).Draw(window, area, screen.Sides);
        var graphics = stage.DrawOrder.Graphics;
        cropped = painter.Save();
        EnterCrop(null);
        frame.Clear(ColourFilters.ToSkia(view.Background));
        for (var i = FirstVisible(graphics, view, area); i < graphics.Count; i++)
        {
            var graphic = graphics[i];
            if (!graphic.IsCulled && view.Sees(graphic))
                Draw(graphic);
        }

        masks.Leave(painter, camera);
        painter.Restore(cropped);
        decoder?.EndFrame();
    }

    public void Dispose() => painter.Dispose();

    private int FirstVisible(List<Graphic> graphics, Camera view, SKRect area)
    {
        var index = graphics.Count - 1;
        while (index > 0 && !(graphics[index] is Sprite { HasNoHoles: true } backdrop && Hides(backdrop, view, area)))
            index--;
        return Math.Max(index, 0);
    }

    private bool Hides(Sprite backdrop, Camera view, SKRect area)
    {
        if (
            backdrop is not { IsCulled: false, MaskUse: MaskUse.None, HasFillLimit: false }
            || backdrop.ShownColour.A < 1
            || !view.Sees(backdrop)
            || !Covers(backdrop.Transform, area)
        )
            return false;

        var around = backdrop.Crop;
        while (around is not null && Covers(around.Transform, area))
            around = around.Outer;
        return around is null;
    }

    private bool Covers(Transform place, SKRect area)
    {
        const float Slack = 0.5f;
        var toPixels = place.Flat * camera;
        var topLeft = Vector2.Transform(new Vector2(place.Rect.Left, place.Rect.Top), toPixels) - new Vector2(Slack);
        var bottomRight = Vector2.Transform(new Vector2(place.Rect.Right, place.Rect.Bottom), toPixels) + new Vector2(Slack);
        return toPixels is { M12: 0, M21: 0 } && new SKRect(topLeft.X, topLeft.Y, bottomRight.X, bottomRight.Y).Contains(area);
    }

    private void Draw(Graphic graphic)
    {
        var colour = graphic.ShownColour;
        if (colour.A <= 0)
            return;

        var coversSides = HasSides && graphic is Sprite { CoversSides: true };
        var nextCrop = coversSides ? wholeWindow : graphic.Crop;
        if (nextCrop != crop)
        {
            masks.Leave(painter, camera);
            EnterCrop(nextCrop);
        }

        if (!masks.Enter(graphic, painter, camera))
            return;

        if (coversSides)
        {
            var (left, right) = (area.Left + 1, area.Right - 1); // the graphic may end within the game's outermost pixels
            DrawWithin(PartOfWindow(left, right), Painter.InPixels, graphic, colour);
            painter.Use(Painter.InPixels, colour, graphic.Grey);
            painter.Fill(PartOfWindow(window.Left, left));
            painter.Fill(PartOfWindow(right, window.Right));
        }
        else if (graphic.HasFillLimit)
            DrawWithin(FillLimit(graphic), camera, graphic, colour);
        else
            Draw(graphic, colour);
    }

    private void DrawWithin(Rect limit, in Matrix3x2 toPixels, Graphic graphic, Colour colour)
    {
        var unlimited = painter.Save();
        painter.Use(toPixels, colour, 0);
        painter.Clip(limit, isSoft: true);
        Draw(graphic, colour);
        painter.Restore(unlimited);
    }

    private void Draw(Graphic graphic, Colour colour)
    {
        painter.Use(graphic.Transform.Flat * camera, colour, graphic.Grey);
        try
        {
            graphic.OnDraw(painter);
            graphic.HasFailed = false;
        }
        catch (Exception exception)
        {
            if (!graphic.HasFailed)
                Log.Exception("Can't be drawn", exception, graphic);
            graphic.HasFailed = true;
        }
    }

    private void EnterCrop(Crop? next)
    {
        painter.Restore(cropped);
        cropped = painter.Save();
        crop = next;
        painter.Use(Painter.InPixels, Colour.White, 0);
        painter.Clip(next.IsOverSides() ? PartOfWindow(window.Left, window.Right) : PartOfWindow(area.Left, area.Right));
        for (; next is not null; next = next.Outer)
        {
            if (next is OverSides)
                continue;

            painter.Use(next.Transform.Flat * camera, Colour.White, 0);
            painter.Clip(next.Transform.Rect);
        }
    }

    private Rect PartOfWindow(float left, float right) => new(left, -area.Bottom, right - left, area.Height);

    private static Rect FillLimit(Graphic graphic)
    {
        var (from, to) = (Math.Max(graphic.FillLimitMin, -Endless), Math.Min(graphic.FillLimitMax, Endless));
        return new Rect(from, -Endless, Math.Max(0, to - from), 2 * Endless);
    }
}
