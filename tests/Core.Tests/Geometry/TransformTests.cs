using System.Numerics;
using Tessaro.Engine;

namespace Tessaro.Core.Tests;

public sealed class TransformTests : IDisposable
{
    private readonly Stage stage = new(DateTime.UnixEpoch);

    public void Dispose() => stage.Dispose();

    [Fact]
    public void A_direct_child_is_found_before_a_deeper_one()
    {
        var root = new SceneObject("root");
        var first = new SceneObject("first", root);
        var deep = new SceneObject("arm", first);
        var direct = new SceneObject("arm", root);

        Assert.Same(direct.Transform, root.Transform.RecursiveFind("arm"));
        Assert.Same(deep.Transform, root.Transform.RecursiveFind("first/arm"));
        direct.Destroy();
        Assert.Same(deep.Transform, root.Transform.RecursiveFind("arm"));
        Assert.Null(root.Transform.RecursiveFind("leg"));
    }

    [Fact]
    public void The_world_rectangle_runs_from_the_top_left_down()
    {
        var view = new SceneObject("view").Transform;
        view.Size = new Vector2(4, 2);
        view.Position = new Vector3(10, 10, 0);
        Assert.Equal(new Rect(8, 11, 4, -2), view.GetWorldRect());

        var target = new SceneObject("target").Transform;
        target.Size = new Vector2(8, 8);
        var fit = RectTransformExtensions.GetRectTransformFitMatrix(view, target, maintainAspectRatio: true);
        Assert.Equal((new Vector3(-10, -10, 0), 2f), (fit.Translation, fit.M22));
    }

    [Theory]
    [InlineData(0, 0, 90)]
    [InlineData(30, 200, 10)]
    [InlineData(90, 40, 0)]
    [InlineData(350, 0, 359)]
    public void Rotations_are_written_as_angles(float x, float y, float z)
    {
        var angles = new Vector3(x, y, z).ToRotation().ToEulerAngles();
        Assert.True(Vector3.Distance(new Vector3(x, y, z), angles) < 0.1f, angles.ToString());
    }

    [Theory]
    [InlineData(ToggleableSettingBehaviour.Override, 10, -10)]
    [InlineData(ToggleableSettingBehaviour.Additive, 13, -7)]
    [InlineData(ToggleableSettingBehaviour.Multiplicative, 30, -30)]
    public void A_setting_replaces_adds_or_multiplies(ToggleableSettingBehaviour behaviour, float result, float flipped)
    {
        var setting = new ToggleableFloat(behaviour, 10);
        Assert.False(setting.enabled);
        Assert.Equal((result, flipped), (setting.Evaluate(3), setting.Evaluate(3, flip: true)));
    }
}
