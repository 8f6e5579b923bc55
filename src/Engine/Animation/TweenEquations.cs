using System.Numerics;

namespace Tessaro.Engine;

/// <param name="t">Elapsed time.</param>
/// <param name="b">Value at the start.</param>
/// <param name="c">Change until the end.</param>
/// <param name="d">Duration.</param>
public delegate float EaseDelegate(float t, float b, float c, float d);

/// <summary>The easing curves of tweens, clips and story. None of them clamps the time.</summary>
public static class TweenEquations
{
    private const float Overshoot = 1.70158f;

    private static readonly EaseFamily Quad = Power(2);
    private static readonly EaseFamily Cubic = Power(3);
    private static readonly EaseFamily Quart = Power(4);
    private static readonly EaseFamily Quint = Power(5);
    private static readonly EaseFamily Sine = EaseFamily.Mirrored(u => 1 - MathF.Cos(u * (MathF.PI / 2)));
    private static readonly EaseFamily Circ = EaseFamily.Mirrored(u => 1 - MathF.Sqrt(1 - u * u));
    private static readonly EaseFamily Elastic = EaseFamily.Mirrored(Spring(0.3f), Spring(0.45f));
    private static readonly EaseFamily Back = EaseFamily.Mirrored(Pull(Overshoot), Pull(Overshoot * 1.525f));
    private static readonly EaseFamily Bounce = EaseFamily.Mirrored(u => 1 - Drop(1 - u));

    // The formula alone never quite reaches its ends, hence the special cases and the thousandths.
    private static readonly EaseFamily Expo = new(
        In: u => u == 0 ? 0 : Double(u - 1) - 0.001f,
        Out: u => u == 1 ? 1 : 1.001f * (1 - Double(-u)),
        InOut: u =>
            u switch
            {
                0 => 0,
                1 => 1,
                < 0.5f => Double(2 * u - 1) / 2 - 0.0005f,
                _ => 1.0005f * (2 - Double(1 - 2 * u)) / 2,
            }
    );

    /// <summary>The curve of each <see cref="Ease"/>, at its number.</summary>
    public static readonly EaseDelegate[] methods =
    [
        Curve(u => u),
        .. new[] { Quad, Cubic, Quart, Quint, Sine, Expo, Circ, Elastic, Back, Bounce }.SelectMany(family =>
            new[] { Curve(family.In), Curve(family.Out), Curve(family.InOut), Curve(family.OutIn) }
        ),
    ];

    public static readonly EaseDelegate EaseNone = methods[(int)Ease.Linear];

    public static readonly EaseDelegate EaseInQuad = methods[(int)Ease.EaseInQuad];
    public static readonly EaseDelegate EaseOutQuad = methods[(int)Ease.EaseOutQuad];
    public static readonly EaseDelegate EaseInOutQuad = methods[(int)Ease.EaseInOutQuad];
    public static readonly EaseDelegate EaseOutInQuad = methods[(int)Ease.EaseOutInQuad];

    public static readonly EaseDelegate EaseInCubic = methods[(int)Ease.EaseInCubic];
    public static readonly EaseDelegate EaseOutCubic = methods[(int)Ease.EaseOutCubic];
    public static readonly EaseDelegate EaseInOutCubic = methods[(int)Ease.EaseInOutCubic];
    public static readonly EaseDelegate EaseOutInCubic = methods[(int)Ease.EaseOutInCubic];

    public static readonly EaseDelegate EaseInQuart = methods[(int)Ease.EaseInQuart];
    public static readonly EaseDelegate EaseOutQuart = methods[(int)Ease.EaseOutQuart];
    public static readonly EaseDelegate EaseInOutQuart = methods[(int)Ease.EaseInOutQuart];
    public static readonly EaseDelegate EaseOutInQuart = methods[(int)Ease.EaseOutInQuart];

    public static readonly EaseDelegate EaseInQuint = methods[(int)Ease.EaseInQuint];
    public static readonly EaseDelegate EaseOutQuint = methods[(int)Ease.EaseOutQuint];
    public static readonly EaseDelegate EaseInOutQuint = methods[(int)Ease.EaseInOutQuint];
    public static readonly EaseDelegate EaseOutInQuint = methods[(int)Ease.EaseOutInQuint];

    public static readonly EaseDelegate EaseInSine = methods[(int)Ease.EaseInSine];
    public static readonly EaseDelegate EaseOutSine = methods[(int)Ease.EaseOutSine];
    public static readonly EaseDelegate EaseInOutSine = methods[(int)Ease.EaseInOutSine];
    public static readonly EaseDelegate EaseOutInSine = methods[(int)Ease.EaseOutInSine];

    public static readonly EaseDelegate EaseInExpo = methods[(int)Ease.EaseInExpo];
    public static readonly EaseDelegate EaseOutExpo = methods[(int)Ease.EaseOutExpo];
    public static readonly EaseDelegate EaseInOutExpo = methods[(int)Ease.EaseInOutExpo];
    public static readonly EaseDelegate EaseOutInExpo = methods[(int)Ease.EaseOutInExpo];

    public static readonly EaseDelegate EaseInCirc = methods[(int)Ease.EaseInCirc];
    public static readonly EaseDelegate EaseOutCirc = methods[(int)Ease.EaseOutCirc];
    public static readonly EaseDelegate EaseInOutCirc = methods[(int)Ease.EaseInOutCirc];
    public static readonly EaseDelegate EaseOutInCirc = methods[(int)Ease.EaseOutInCirc];

    public static readonly EaseDelegate EaseInElastic = methods[(int)Ease.EaseInElastic];
    public static readonly EaseDelegate EaseOutElastic = methods[(int)Ease.EaseOutElastic];
    public static readonly EaseDelegate EaseInOutElastic = methods[(int)Ease.EaseInOutElastic];
    public static readonly EaseDelegate EaseOutInElastic = methods[(int)Ease.EaseOutInElastic];

    public static readonly EaseDelegate EaseInBack = methods[(int)Ease.EaseInBack];
    public static readonly EaseDelegate EaseOutBack = methods[(int)Ease.EaseOutBack];
    public static readonly EaseDelegate EaseInOutBack = methods[(int)Ease.EaseInOutBack];
    public static readonly EaseDelegate EaseOutInBack = methods[(int)Ease.EaseOutInBack];

    public static readonly EaseDelegate EaseInBounce = methods[(int)Ease.EaseInBounce];
    public static readonly EaseDelegate EaseOutBounce = methods[(int)Ease.EaseOutBounce];
    public static readonly EaseDelegate EaseInOutBounce = methods[(int)Ease.EaseInOutBounce];
    public static readonly EaseDelegate EaseOutInBounce = methods[(int)Ease.EaseOutInBounce];

    public static float ChangeFloat(float t, float b, float c, float d, Ease ease) => methods[(int)ease](t, b, c, d);

    /// <summary>Eases each component by itself.</summary>
    public static Vector3 ChangeVector(float t, Vector3 b, Vector3 c, float d, Ease ease)
    {
        var method = methods[(int)ease];
        return new Vector3(method(t, b.X, c.X, d), method(t, b.Y, c.Y, d), method(t, b.Z, c.Z, d));
    }

    private static EaseDelegate Curve(Func<float, float> share) => (t, b, c, d) => c * share(t / d) + b;

    private static EaseFamily Power(int exponent) =>
        EaseFamily.Mirrored(u =>
        {
            var power = u;
            for (var i = 1; i < exponent; i++)
                power *= u;
            return power;
        });

    /// <summary>Doubles ten times from 0 to 1.</summary>
    private static float Double(float u) => MathF.Pow(2, 10 * u);

    private static Func<float, float> Spring(float period) =>
        u => u is 0 or 1 ? u : -Double(u - 1) * MathF.Sin((u - 1 - period / 4) * (2 * MathF.PI) / period);

    private static Func<float, float> Pull(float overshoot) => u => u * u * ((overshoot + 1) * u - overshoot);

    private static float Drop(float u) =>
        u switch
        {
            < 1 / 2.75f => 7.5625f * u * u,
            < 2 / 2.75f => 7.5625f * (u -= 1.5f / 2.75f) * u + 0.75f,
            < 2.5f / 2.75f => 7.5625f * (u -= 2.25f / 2.75f) * u + 0.9375f,
            _ => 7.5625f * (u -= 2.625f / 2.75f) * u + 0.984375f,
        };
}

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
