using System.Numerics;
using Tessaro.Engine;

namespace Tessaro.Core.Tests;

public sealed class TweenDriverTests : IDisposable
{
    private readonly Stage stage = new(DateTime.UnixEpoch);
    private readonly TweenDriver driver = new SceneObject("mover").Add<TweenDriver>();

    public void Dispose() => stage.Dispose();

    [Fact]
    public void A_change_waits_for_its_delay_and_ends_exactly_on_its_target()
    {
        driver.TweenPosition(To(10, delay: 1, ease: Ease.EaseInExpo));
        Pass(1);
        Assert.Equal(0, X);

        Pass(1.1);
        Assert.Equal(10, X);
        Assert.True(driver.tweens[0].ended);
    }

    [Fact]
    public void A_later_change_of_the_same_kind_takes_over()
    {
        driver.TweenPosition(To(100, seconds: 10));
        driver.TweenRotation(new TweenRotationObject { tweenValue = new Vector3(0, 0, 90) });
        Pass(1);
        Assert.InRange(X, 9, 11);
        Assert.Equal(90, driver.Transform.Turn, 3);

        driver.TweenPosition(To(0));
        Pass(1.2);
        Assert.Equal(0, X);
        Assert.True(driver.tweens[0].ended);
    }

    [Fact]
    public void A_loop_starts_again_when_its_last_change_has_ended()
    {
        driver.loopArray = true;
        driver.TweenPosition(To(10));
        Pass(0.5);
        while (driver.tweens[0].canStart)
            Pass(0.05);
        driver.Transform.Position = Vector3.Zero;
        Pass(0.5);
        Assert.InRange(X, 2, 7);
    }

    [Fact]
    public void A_change_is_as_smooth_in_a_game_that_is_open_for_a_month()
    {
        stage.Step(30 * 86_400);
        driver.TweenPosition(To(60));
        for (var frame = 1; frame < 60; frame++)
        {
            stage.Step(1 / 60.0);
            Assert.Equal(frame, X, 0.01f);
        }
    }

    private float X => driver.Transform.Position.X;

    private static TweenPositionObject To(float x, float seconds = 1, float delay = 0, Ease ease = Ease.Linear) =>
        new()
        {
            tweenValue = new Vector3(x, 0, 0),
            totalTime = seconds,
            delay = delay,
            ease = ease,
        };

    private void Pass(double seconds)
    {
        for (var i = 0; i < Math.Round(seconds * 20); i++)
            stage.Step(0.05);
    }
}
