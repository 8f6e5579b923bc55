using System.Numerics;
using SkiaSharp;

namespace Tessaro.Engine;

/// <summary>Draws the commands of a frame. Each thread needs its own.</summary>
internal sealed class CommandPlayer : IDisposable
{
    private static readonly SKSamplingOptions Plain = new(SKFilterMode.Linear, SKMipmapMode.None);

    /// <summary>Mixing the two nearest sizes would look no better, and takes seven times as long on the processor.</summary>
    private static readonly SKSamplingOptions Shrunk = new(SKFilterMode.Linear, SKMipmapMode.Nearest);

    /// <summary>
    /// Too thin to be seen. But it makes Skia draw letters from their outlines, at fractions of a pixel and alike on every system,
    /// instead of taking the system's, which may stand on whole pixels only.
    /// </summary>
    private const float LetterEdge = 0.01f;

    private readonly SKPaint paint = new() { StrokeJoin = SKStrokeJoin.Round };
    private readonly SKPaint layer = new();
    private readonly List<int> all = [];
    private SKCanvas canvas = null!;
    private GRRecordingContext? context;
    private Matrix3x2? place;

    /// <summary>Draws all of a frame.</summary>
    /// <param name="context">Null where the processor draws.</param>
    public void Play(DrawList frame, SKCanvas canvas, GRRecordingContext? context)
    {
        while (all.Count < frame.Commands.Length)
            all.Add(all.Count);
        this.context = context;
        Play(frame, all, 0, frame.Commands.Length, canvas, SKRectI.Create(frame.Size));
    }

    /// <param name="chosen">The numbers of the commands that touch the area.</param>
    /// <param name="from">Leaves out so many of these, but not the clips in which the others stand.</param>
    /// <param name="to">Ends before this one.</param>
    public void Play(DrawList frame, List<int> chosen, int from, int to, SKCanvas canvas, SKRectI area)
    {
        if (from == to)
            return;

        this.canvas = canvas;
        var outside = canvas.Save();
        canvas.ResetMatrix();
        canvas.ClipRect(area);
        place = Matrix3x2.Identity;
        var commands = frame.Commands;
        for (var i = 0; i < to; i++)
        {
            ref readonly var command = ref commands[chosen[i]];
            if (i >= from || chosen[i] + command.Length >= chosen[from])
                Play(command);
        }

        canvas.RestoreToCount(outside);
    }

    public void Dispose()
    {
        paint.Dispose();
        layer.Dispose();
    }

    private void Play(in DrawCommand command)
    {
        switch (command.Step)
        {
            case DrawStep.Rectangle:
                MoveTo(command.Place);
                canvas.DrawRect(command.Target, PaintFor(command));
                break;
            case DrawStep.Picture when ((Texture)command.Content!).For(context, command.IsShrunk) is { } image:
                MoveTo(command.Place);
                canvas.DrawImage(image, command.Source, command.Target, command.IsShrunk ? Shrunk : Plain, PaintFor(command));
                break;
            case DrawStep.Text:
                MoveTo(command.Place);
                canvas.DrawText((SKTextBlob)command.Content!, command.Target.Left, command.Target.Top, PaintFor(command));
                break;
            case DrawStep.Clip:
                canvas.Save();
                MoveTo(command.Place);
                canvas.ClipRect(command.Target, SKClipOperation.Intersect, command.IsSmooth);
                break;
            case DrawStep.Layer:
                MoveTo(command.Place);
                layer.Color = command.Colour;
                layer.BlendMode = command.Mode;
                canvas.SaveLayer(command.Target, layer);
                break;
            case DrawStep.Leave:
                canvas.Restore();
                place = null;
                break;
        }
    }

    private void MoveTo(Matrix3x2 next)
    {
        if (place == next)
            return;

        place = next;
        canvas.SetMatrix(new SKMatrix(next.M11, next.M21, next.M31, next.M12, next.M22, next.M32, 0, 0, 1));
    }

    private SKPaint PaintFor(in DrawCommand command)
    {
        paint.ColorFilter = command.Filter;
        paint.Color = command.Colour;
        paint.BlendMode = command.Mode;
        paint.IsAntialias = command.IsSmooth;
        (paint.Style, paint.StrokeWidth) = command switch
        {
            { Stroke: > 0 } => (SKPaintStyle.Stroke, command.Stroke),
            { Step: DrawStep.Text } => (SKPaintStyle.StrokeAndFill, LetterEdge),
            _ => (SKPaintStyle.Fill, 0),
        };
        return paint;
    }
}
