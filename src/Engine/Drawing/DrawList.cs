using System.Numerics;
using System.Runtime.InteropServices;
using SkiaSharp;

namespace Tessaro.Engine;

/// <summary>All that a frame consists of, in the order in which it is drawn.</summary>
internal sealed class DrawList(ScopeNumbers numbers)
{
    /// <summary>In pixels. Skia draws upright letters on the nearest row.</summary>
    private const float MostShiftOfLetters = 1;

    private readonly List<DrawCommand> commands = [];
    private readonly Stack<(int Opening, int Scope, SKRectI Clip)> outer = new();
    private int scope;
    private SKRectI clip;

    public ReadOnlySpan<DrawCommand> Commands => CollectionsMarshal.AsSpan(commands);

    /// <summary>Of the canvas, in pixels.</summary>
    public SKSizeI Size { get; private set; }

    /// <summary>How many clips and layers are open.</summary>
    public int Depth => outer.Count;

    public void Begin(int width, int height)
    {
        commands.Clear();
        outer.Clear();
        numbers.BeginFrame();
        Size = new SKSizeI(width, height);
        (scope, clip) = (0, SKRectI.Create(width, height));
    }

    /// <summary>Fills the clip, and covers what was drawn there before.</summary>
    public void Clear(SKColor colour)
    {
        SKRect target = clip;
        Add(
            new DrawCommand(DrawStep.Rectangle)
            {
                Target = target,
                Place = Matrix3x2.Identity,
                Colour = colour,
                Mode = SKBlendMode.Src,
            },
            target
        );
    }

    /// <param name="bounds">Holds all of it, in the units of its target.</param>
    public void Add(in DrawCommand command, SKRect bounds)
    {
        var box = FindBox(bounds, command.Place, margin: command.Step is DrawStep.Text ? MostShiftOfLetters : 0);
        if (!box.IsEmpty)
            commands.Add(command with { Box = box, Scope = scope });
    }

    /// <summary>What follows is drawn in this clip or layer.</summary>
    public void Enter(in DrawCommand opening, SKRect bounds)
    {
        var placed = opening with { Box = FindBox(bounds, opening.Place), Scope = scope };
        commands.Add(placed);
        outer.Push((commands.Count - 1, scope, clip));
        (scope, clip) = (numbers.Find(placed), placed.Box);
    }

    /// <summary>Ends clips and layers until so many are open.</summary>
    public void LeaveTo(int depth)
    {
        while (outer.Count > depth)
        {
            (var opening, scope, clip) = outer.Pop();
            commands.Add(new DrawCommand(DrawStep.Leave) { Box = commands[opening].Box });
            commands[opening] = commands[opening] with { Length = commands.Count - 1 - opening };
        }
    }

    /// <param name="margin">In pixels.</param>
    private SKRectI FindBox(SKRect bounds, Matrix3x2 place, float margin = 0)
    {
        var matrix = new SKMatrix(place.M11, place.M21, place.M31, place.M12, place.M22, place.M32, 0, 0, 1);
        var seen = SKRect.Intersect(SKRect.Inflate(matrix.MapRect(bounds), margin, margin), clip);
        return seen.Width > 0 && seen.Height > 0 ? SKRectI.Ceiling(seen, outwards: true) : SKRectI.Empty;
    }
}

/// <summary>
/// Numbers clips and layers, the same ones alike in each frame. A command that is the same as before may look different
/// in another clip, and the number tells that.
/// </summary>
internal sealed class ScopeNumbers
{
    private const int Most = 1024;

    private readonly Dictionary<DrawCommand, int> known = [];
    private int last;

    /// <summary>With new numbers, what stands in clips is drawn once more than it needs to be.</summary>
    public void BeginFrame()
    {
        if (known.Count > Most)
            known.Clear();
    }

    public int Find(in DrawCommand opening)
    {
        if (!known.TryGetValue(opening, out var number))
            known.Add(opening, number = ++last);
        return number;
    }
}
