namespace Tessaro.Engine;

/// <summary>A stretch of a picture along one axis, in the picture's units, and the stretch of the object that it covers.</summary>
internal readonly record struct Slice(float From, float To, float TargetFrom, float TargetTo)
{
    public bool IsEmpty => To <= From || TargetTo == TargetFrom;

    /// <summary>The part of it for which there are pixels.</summary>
    public Slice Within(float from, float to)
    {
        if (from <= From && to >= To)
            return this;

        var scale = (TargetTo - TargetFrom) / (To - From);
        var (newFrom, newTo) = (Math.Max(from, From), Math.Min(to, To));
        return new Slice(newFrom, newTo, TargetFrom + (newFrom - From) * scale, TargetFrom + (newTo - From) * scale);
    }

    /// <summary>
    /// The edges keep their size and the middle fills the rest: stretched, or only a part of it. Too small a target
    /// shrinks the edges.
    /// </summary>
    public static (Slice Low, Slice Middle, Slice High) Cut(float size, float low, float high, float from, float length)
    {
        var fit = low + high > length ? length / (low + high) : 1;
        var (lowEnd, highStart) = (from + low * fit, from + length - high * fit);
        var unused = Math.Max(0, size - low - high - (highStart - lowEnd)) / 2;
        return (
            new Slice(0, low, from, lowEnd),
            new Slice(low + unused, size - high - unused, lowEnd, highStart),
            new Slice(size - high, size, highStart, from + length)
        );
    }
}
