using System.Numerics;

namespace Tessaro.Engine.Tests;

public sealed class EasingTests
{
    [Fact]
    public void Every_curve_leads_from_start_to_end_and_its_name_stands_at_its_number()
    {
        foreach (var ease in Enum.GetValues<Ease>())
        {
            var name = ease is Ease.Linear ? nameof(TweenEquations.EaseNone) : ease.ToString();
            Assert.Same(typeof(TweenEquations).GetField(name)!.GetValue(null), TweenEquations.methods[(int)ease]);

            var end = ease switch
            {
                Ease.EaseInExpo => 49.96f,
                Ease.EaseOutInExpo => 49.98f,
                _ => 50,
            };
            Assert.Equal(10, TweenEquations.ChangeFloat(0, 10, 40, 2, ease), 0.001f);
            Assert.Equal(end, TweenEquations.ChangeFloat(2, 10, 40, 2, ease), 0.001f);
        }
    }

    // Worked out by hand from the equations.
    [Theory]
    [InlineData(Ease.EaseInQuad, 0.5f, 0.25f)]
    [InlineData(Ease.EaseOutCubic, 0.5f, 0.875f)]
    [InlineData(Ease.EaseInOutQuart, 0.25f, 0.03125f)]
    [InlineData(Ease.EaseOutInQuad, 0.75f, 0.625f)]
    [InlineData(Ease.EaseInSine, 0.5f, 0.2928932f)]
    [InlineData(Ease.EaseInExpo, 0.5f, 0.03025f)]
    [InlineData(Ease.EaseInOutExpo, 0.75f, 0.9848594f)]
    [InlineData(Ease.EaseOutCirc, 0.4f, 0.8f)]
    [InlineData(Ease.EaseOutElastic, 0.1f, 1.25f)]
    [InlineData(Ease.EaseInBack, 0.5f, -0.0876975f)]
    [InlineData(Ease.EaseInOutBack, 0.25f, -0.0996818f)]
    [InlineData(Ease.EaseOutBounce, 0.5f, 0.765625f)]
    [InlineData(Ease.EaseInOutBounce, 0.25f, 0.1171875f)]
    [InlineData(Ease.EaseInQuad, 1.5f, 2.25f)]
    public void Curves_have_their_shape(Ease ease, float share, float expected) =>
        Assert.Equal(expected, TweenEquations.ChangeVector(share, Vector3.Zero, Vector3.One, 1, ease).Y, 0.00001f);
}
