using System.Numerics;

namespace Tessaro.Engine.Tests;

public sealed class TransformTests : IDisposable
{
    private readonly Stage stage = new();

    public void Dispose() => stage.Dispose();

    [Fact]
    public void A_child_on_an_edge_follows_the_parents_size()
    {
        var parent = new SceneObject("parent");
        var child = new SceneObject("child", parent);
        parent.Transform.Size = new Vector2(200, 100);
        child.Transform.AnchorMin = child.Transform.AnchorMax = new Vector2(1, 0.5f);
        child.Transform.Offset = new Vector2(-10, 0);
        Assert.Equal(new Vector3(90, 0, 0), child.Transform.Position);

        parent.Transform.Size = new Vector2(400, 100);

        Assert.Equal(new Vector3(190, 0, 0), child.Transform.Position);
    }

    [Fact]
    public void A_stretched_child_keeps_its_margins_and_hears_of_its_new_size()
    {
        var parent = new SceneObject("parent");
        parent.Transform.Size = new Vector2(200, 100);
        var child = new SceneObject("child", parent);
        child.Transform.AnchorMin = Vector2.Zero;
        child.Transform.AnchorMax = Vector2.One;
        child.Transform.OffsetMin = new Vector2(10, 5);
        child.Transform.OffsetMax = new Vector2(-20, -5);
        var listener = child.Add<SizeListener>();

        parent.Transform.Size = new Vector2(300, 100);

        Assert.Equal(new Vector2(270, 90), child.Transform.Size);
        Assert.Equal(new Vector2(10, 5), child.Transform.OffsetMin);
        Assert.Equal(1, listener.Changes);
    }

    [Fact]
    public void Moving_below_a_turned_and_scaled_parent_keeps_the_place_when_asked()
    {
        var parent = new SceneObject("parent");
        parent.Transform.LocalPosition = new Vector3(5, 6, 0);
        parent.Transform.Turn = 90;
        parent.Transform.LocalScale = new Vector3(2, 2, 1);
        var child = new SceneObject("child");
        child.Transform.LocalPosition = new Vector3(1, 2, 0);

        child.SetParent(parent, keepPlace: true);

        Assert.True(Vector3.Distance(new Vector3(1, 2, 0), child.Transform.Position) < 1e-5);
        Assert.Equal(0.5f, child.Transform.LocalScale.X, 5);
        Assert.Equal(-90, child.Transform.Turn, 3);
    }

    private sealed class SizeListener : Component
    {
        public int Changes { get; private set; }

        protected override void OnRectChanged() => Changes++;
    }
}
