using System.Numerics;

namespace Tessaro.Engine;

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

    // Never quite reaches its start by itself, hence the special cases and the thousandths.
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

    public static readonly EaseDelegate EaseNone = Curve(u => u);

    public static readonly EaseDelegate EaseInQuad = Curve(Quad.In);
    public static readonly EaseDelegate EaseOutQuad = Curve(Quad.Out);
    public static readonly EaseDelegate EaseInOutQuad = Curve(Quad.InOut);
    public static readonly EaseDelegate EaseOutInQuad = Curve(Quad.OutIn);

    public static readonly EaseDelegate EaseInCubic = Curve(Cubic.In);
    public static readonly EaseDelegate EaseOutCubic = Curve(Cubic.Out);
    public static readonly EaseDelegate EaseInOutCubic = Curve(Cubic.InOut);
    public static readonly EaseDelegate EaseOutInCubic = Curve(Cubic.OutIn);

    public static readonly EaseDelegate EaseInQuart = Curve(Quart.In);
    public static readonly EaseDelegate EaseOutQuart = Curve(Quart.Out);
    public static readonly EaseDelegate EaseInOutQuart = Curve(Quart.InOut);
    public static readonly EaseDelegate EaseOutInQuart = Curve(Quart.OutIn);

    public static readonly EaseDelegate EaseInQuint = Curve(Quint.In);
    public static readonly EaseDelegate EaseOutQuint = Curve(Quint.Out);
    public static readonly EaseDelegate EaseInOutQuint = Curve(Quint.InOut);
    public static readonly EaseDelegate EaseOutInQuint = Curve(Quint.OutIn);

    public static readonly EaseDelegate EaseInSine = Curve(Sine.In);
    public static readonly EaseDelegate EaseOutSine = Curve(Sine.Out);
    public static readonly EaseDelegate EaseInOutSine = Curve(Sine.InOut);
    public static readonly EaseDelegate EaseOutInSine = Curve(Sine.OutIn);

    public static readonly EaseDelegate EaseInExpo = Curve(Expo.In);
    public static readonly EaseDelegate EaseOutExpo = Curve(Expo.Out);
    public static readonly EaseDelegate EaseInOutExpo = Curve(Expo.InOut);
    public static readonly EaseDelegate EaseOutInExpo = Curve(Expo.OutIn);

    public static readonly EaseDelegate EaseInCirc = Curve(Circ.In);
    public static readonly EaseDelegate EaseOutCirc = Curve(Circ.Out);
    public static readonly EaseDelegate EaseInOutCirc = Curve(Circ.InOut);
    public static readonly EaseDelegate EaseOutInCirc = Curve(Circ.OutIn);

    public static readonly EaseDelegate EaseInElastic = Curve(Elastic.In);
    public static readonly EaseDelegate EaseOutElastic = Curve(Elastic.Out);
    public static readonly EaseDelegate EaseInOutElastic = Curve(Elastic.InOut);
    public static readonly EaseDelegate EaseOutInElastic = Curve(Elastic.OutIn);

    public static readonly EaseDelegate EaseInBack = Curve(Back.In);
    public static readonly EaseDelegate EaseOutBack = Curve(Back.Out);
    public static readonly EaseDelegate EaseInOutBack = Curve(Back.InOut);
    public static readonly EaseDelegate EaseOutInBack = Curve(Back.OutIn);

    public static readonly EaseDelegate EaseInBounce = Curve(Bounce.In);
    public static readonly EaseDelegate EaseOutBounce = Curve(Bounce.Out);
    public static readonly EaseDelegate EaseInOutBounce = Curve(Bounce.InOut);
    public static readonly EaseDelegate EaseOutInBounce = Curve(Bounce.OutIn);

    /// <summary>The curve of each <see cref="Ease"/>, at its number.</summary>
    public static readonly EaseDelegate[] methods =
    [
        EaseNone,
        EaseInQuad,
        EaseOutQuad,
        EaseInOutQuad,
        EaseOutInQuad,
        EaseInCubic,
        EaseOutCubic,
        EaseInOutCubic,
        EaseOutInCubic,
        EaseInQuart,
        EaseOutQuart,
        EaseInOutQuart,
        EaseOutInQuart,
        EaseInQuint,
        EaseOutQuint,
        EaseInOutQuint,
        EaseOutInQuint,
        EaseInSine,
        EaseOutSine,
        EaseInOutSine,
        EaseOutInSine,
        EaseInExpo,
        EaseOutExpo,
        EaseInOutExpo,
        EaseOutInExpo,
        EaseInCirc,
        EaseOutCirc,
        EaseInOutCirc,
        EaseOutInCirc,
        EaseInElastic,
        EaseOutElastic,
        EaseInOutElastic,
        EaseOutInElastic,
        EaseInBack,
        EaseOutBack,
        EaseInOutBack,
        EaseOutInBack,
        EaseInBounce,
        EaseOutBounce,
        EaseInOutBounce,
        EaseOutInBounce,
    ];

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
