using System.Numerics;

namespace Tessaro.Engine.Tests;

public sealed class TweenTests : IDisposable
{
    private readonly Stage stage = new(new DateTime(2030, 1, 1, 0, 0, 0, DateTimeKind.Utc));
    private readonly SceneObject icon = new("icon");
    private readonly List<string> calls = [];

    public void Dispose() => stage.Dispose();

    [Fact]
    public void Steps_follow_each_other_joined_ones_run_together_and_a_ping_pong_returns()
    {
        var tween = Tween
            .On(icon)
            .Scale(0.7f, 0.5f)
            .ScaleX(1.7f, 0.5f, loops: 2, pingPong: true)
            .Join()
            .ScaleY(2.7f, 0.5f)
            .Call(() => calls.Add("arrived"));

        Run(0.5f);
        Assert.Equal(0.7f, icon.Transform.LocalScale.X, 0.001f);

        Run(0.5f);
        Assert.Equal(1.7f, icon.Transform.LocalScale.X, 0.001f);
        Assert.Equal(2.7f, icon.Transform.LocalScale.Y, 0.001f);
        Assert.Empty(calls);

        Run(0.5f);
        Assert.Equal(0.7f, icon.Transform.LocalScale.X, 0.001f);
        Assert.Equal(["arrived"], calls);
        Assert.True(tween.IsDone);
    }

    [Fact]
    public void Paused_tweens_wait_and_cancelled_ones_call_nobody()
    {
        var other = new SceneObject("other");
        other.Transform.Position = new Vector3(4, 0, 0);
        Tween.On(icon).Move(other.Transform, 1).Call(() => calls.Add("icon"));
        Tween.On(other).Wait(1).Call(() => calls.Add("other"));

        Tweens.Of(stage).PauseAll(icon);
        Run(0.5f);
        Assert.Equal(0, icon.Transform.Position.X);

        Tweens.Of(stage).ResumeAll(icon);
        Run(0.5f);
        Assert.Equal(2, icon.Transform.Position.X, 0.001f);

        Tween.CancelAll(icon);
        Run(1);
        Assert.Equal(2, icon.Transform.Position.X, 0.001f);
        Assert.Equal(["other"], calls);
        Assert.Equal(0, Tweens.Of(stage).Count);
    }

    [Fact]
    public void A_tween_ends_with_its_object()
    {
        Tween.On(icon).Wait(0.2f).Call(() => calls.Add("called"));
        Tween.On(icon).Wait(0.2f).IsPaused = true;
        icon.Destroy();
        Run(1);

        Assert.Empty(calls);
        Assert.Equal(0, Tweens.Of(stage).Count);
    }

    private void Run(float seconds)
    {
        for (var i = 0; i < seconds * 8; i++)
            stage.Step(0.125);
    }
}
