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
    private SKCanvas canvas = null!;
    private GRRecordingContext? context;
    private SKRectI area;
    private Matrix3x2? place;

    /// <param name="area">Only this part of the canvas is drawn.</param>
    /// <param name="context">Null where the processor draws.</param>
    /// <param name="from">Leaves out so many steps, see <see cref="CountSteps"/>.</param>
    /// <param name="to">Ends after so many.</param>
    public void Play(
        ReadOnlySpan<DrawCommand> commands,
        SKCanvas canvas,
        SKRectI area,
        GRRecordingContext? context,
        int from = 0,
        int to = int.MaxValue
    )
    {
        (this.canvas, this.area, this.context) = (canvas, area, context);
        var outside = canvas.Save();
        canvas.ResetMatrix();
        canvas.ClipRect(area);
        place = Matrix3x2.Identity;
        var step = 0;
        Play(commands, ref step, from, to);
        canvas.RestoreToCount(outside);
    }

    /// <summary>
    /// How many steps the commands take in this area. A layer with all that it contains is one, because nobody could go on in
    /// the middle of it.
    /// </summary>
    /// <param name="end">A command that doesn't count any more. A layer that contains it doesn't either.</param>
    public static int CountSteps(ReadOnlySpan<DrawCommand> commands, SKRectI area, int end)
    {
        var steps = 0;
        for (var i = 0; i < commands.Length; i++)
        {
            ref readonly var command = ref commands[i];
            var isSeen = command.Box.IntersectsWith(area);
            if (command.Step is DrawStep.Layer || !isSeen)
                i += command.Length;
            if (i >= end)
                break;
            if (isSeen && command.Draws)
                steps++;
        }

        return steps;
    }

    public void Dispose()
    {
        paint.Dispose();
        layer.Dispose();
    }

    private void Play(ReadOnlySpan<DrawCommand> commands, ref int step, int from, int to)
    {
        for (var i = 0; i < commands.Length && step < to; i++)
        {
            ref readonly var command = ref commands[i];
            var content = commands.Slice(i + 1, command.Length);
            i += command.Length;
            if (!command.Box.IntersectsWith(area))
                continue;

            if (command.Step is DrawStep.Clip)
            {
                Enter(command);
                Play(content, ref step, from, to);
                Leave();
            }
            else if (step++ >= from)
            {
                Draw(command, content);
            }
        }
    }

    private void Draw(in DrawCommand command, ReadOnlySpan<DrawCommand> content)
    {
        MoveTo(command.Place);
        switch (command.Step)
        {
            case DrawStep.Rectangle:
                canvas.DrawRect(command.Target, PaintFor(command));
                break;
            case DrawStep.Picture when ((Texture)command.Content!).For(context, command.IsShrunk) is { } image:
                canvas.DrawImage(image, command.Source, command.Target, command.IsShrunk ? Shrunk : Plain, PaintFor(command));
                break;
            case DrawStep.Text:
                canvas.DrawText((SKTextBlob)command.Content!, command.Target.Left, command.Target.Top, PaintFor(command));
                break;
            case DrawStep.Layer:
                layer.Color = command.Colour;
                layer.BlendMode = command.Mode;
                canvas.SaveLayer(command.Target, layer);
                var step = 0;
                Play(content, ref step, 0, int.MaxValue);
                Leave();
                break;
        }
    }

    private void Enter(in DrawCommand clip)
    {
        canvas.Save();
        MoveTo(clip.Place);
        canvas.ClipRect(clip.Target, SKClipOperation.Intersect, clip.IsSmooth);
    }

    private void Leave()
    {
        canvas.Restore();
        place = null;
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
