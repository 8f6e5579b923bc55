using System.Numerics;
using Tessaro.Engine;

namespace Vantor.Tests;

public sealed class BlockerTests : IDisposable
{
    private readonly TestUi ui = new();

    public void Dispose() => ui.Dispose();

    [Fact]
    public void An_armed_blocker_reports_one_click_and_swallows_the_others()
    {
        var (reported, beneath) = (0, 0);
        Add<Button>(Vector2.Zero).Clicked += () => beneath++;
        ui.Views.Add<InputBlockerView>(ui.Blocker, view =>
        {
            view.Init(() => reported++);
            ui.Tap(0, 0);
            ui.Tap(0, 0);
            Assert.Equal((1, 0), (reported, beneath));

            view.Disable();
            ui.Tap(0, 0);
            Assert.Equal((1, 1), (reported, beneath));
        });
    }

    [Fact]
    public void Clicks_go_through_the_holes_that_are_there()
    {
        var taps = new List<string>();
        var (left, right) = (Add<Button>(new Vector2(-200, 0)), Add<Button>(new Vector2(200, 0)));
        left.Clicked += () => taps.Add("left");
        right.Clicked += () => taps.Add("right");
        var blocker = Add<MaskableInputBlocker>(Vector2.Zero);
        blocker.Transform.Size = new Vector2(700);
        blocker.AddMaskArea(left.Transform);
        blocker.AddMaskArea((Graphic)right);

        ui.Tap(-200, 0);
        ui.Tap(200, 0);
        right.Enabled = false; // makes no hole
        Assert.False(blocker.IsHit(new Vector2(-2.5f, 0))); // the edge of the left one
        Assert.True(blocker.IsHit(new Vector2(2, 0)));
        blocker.RemoveMaskArea(left.Transform);
        ui.Tap(-200, 0);
        Assert.Equal(["left", "right"], taps);
    }

    private T Add<T>(Vector2 at)
        where T : Component, new()
    {
        var made = new SceneObject(typeof(T).Name, ui.Stage.Get<Screen>().Canvas);
        made.Transform.Size = new Vector2(100);
        made.Transform.Offset = at;
        return made.Add<T>();
    }
}
