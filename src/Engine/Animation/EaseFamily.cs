namespace Tessaro.Engine;

/// <summary>
/// One kind of curve in its four forms. Each maps the share of the time to the share of the change, both from 0 to 1.
/// </summary>
internal sealed record EaseFamily(Func<float, float> In, Func<float, float> Out, Func<float, float> InOut)
{
    /// <summary>A family whose end mirrors its beginning, so that one curve tells everything.</summary>
    /// <param name="inner">The curve of the two halves of in-out, where it differs.</param>
    public static EaseFamily Mirrored(Func<float, float> ease, Func<float, float>? inner = null)
    {
        var half = inner ?? ease;
        return new(ease, u => 1 - ease(1 - u), u => u < 0.5f ? half(2 * u) / 2 : 1 - half(2 - 2 * u) / 2);
    }

    public float OutIn(float u) => u < 0.5f ? Out(2 * u) / 2 : 0.5f + In(2 * u - 1) / 2;
}
