using System.Numerics;
using SkiaSharp;

namespace Tessaro.Engine;

/// <summary>
/// One step of drawing a frame. It is written down before anything is drawn, so that it can be compared with the last frame's
/// and left out where nothing has changed.
/// </summary>
internal readonly record struct DrawCommand(DrawStep Step)
{
    /// <summary>The pixels that it can touch.</summary>
    public SKRectI Box { get; init; }

    /// <summary>What is drawn, if it is a picture or text.</summary>
    public object? Content { get; init; }

    /// <summary>Where it is drawn. Of a text, only the upper left corner counts.</summary>
    public SKRect Target { get; init; }

    /// <summary>From the target's units to pixels, with y down.</summary>
    public Matrix3x2 Place { get; init; }

    public SKColor Colour { get; init; }

    /// <summary>Null leaves the colours of a picture as they are.</summary>
    public SKColorFilter? Filter { get; init; }

    public SKBlendMode Mode { get; init; }

    /// <summary>Whether edges that run through the middle of pixels are smoothed.</summary>
    public bool IsSmooth { get; init; }

    /// <summary>The part of the texture that a picture shows.</summary>
    public SKRect Source { get; init; }

    /// <summary>Whether a picture is read from the texture's smaller copies.</summary>
    public bool IsShrunk { get; init; }

    /// <summary>How wide the outline of letters is. 0 fills them.</summary>
    public float Stroke { get; init; }

    /// <summary>The clips and layers in which it stands, see <see cref="DrawList.Enter"/>.</summary>
    public int Scope { get; init; }

    /// <summary>How many commands a clip or layer contains. The last is its <see cref="DrawStep.Leave"/>.</summary>
    public int Length { get; init; }

    /// <summary>Whether it changes pixels by itself.</summary>
    public bool Draws => Step is not (DrawStep.Clip or DrawStep.Leave);
}

internal enum DrawStep : byte
{
    Rectangle,
    Picture,
    Text,

    /// <summary>Cuts off whatever lies outside of the target.</summary>
    Clip,

    /// <summary>A picture of its own, which is drawn onto the one below when it is complete.</summary>
    Layer,

    /// <summary>Ends the last clip or layer.</summary>
    Leave,
}
