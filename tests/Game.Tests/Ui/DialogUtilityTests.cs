/*
 * Runs DialogUtility's transitions on bare graphics and samples them while the stage's clock runs
 * or stands still. Scaling has to ignore the clock's scale, whereas fading has to follow it.
 */
using Tessaro.Engine;

namespace Vantor.Tests;

public sealed class DialogUtilityTests : IDisposable
{
    private readonly TestUi ui = new();

    public void Dispose() => ui.Dispose();

    [Fact]
    public void Dialogs_grow_and_shrink_in_real_time_and_never_to_nothing()
    {
        ui.Stage.Clock.Scale = 0;
        var sprite = Add<Sprite>(Colour.White);
        var scales = new List<float>();
        // Samples the scale at each step; comparing the samples with their sorted copy shows that
        // it never drops on the way up.
        ui.Stage.Stepping += () => scales.Add(sprite.Transform.LocalScale.X);

        sprite.Run(DialogUtility.TransitionScaleUp(sprite.Transform, 0.25f));
        // Checked before any wait: starting the transition already sets the small first scale,
        // which is above zero.
        Assert.InRange(sprite.Transform.LocalScale.X, 0.0001f, 0.001f);
        ui.Wait(0.3f);
        Assert.Equal(scales.Order(), scales);
        Assert.Equal(1, sprite.Transform.LocalScale.X);

        sprite.Run(DialogUtility.TransitionScaleDown(sprite.Transform, 0.25f));
        ui.Wait(0.3f);
        Assert.Equal(DialogUtility.MIN_SCALE, sprite.Transform.LocalScale.X);
    }

    [Fact]
    public void Pictures_and_texts_fade_together_in_game_time_and_keep_their_colours()
    {
        var (sprite, label) = (Add<Sprite>(new Colour(1, 0, 0, 1)), Add<Label>(new Colour(0, 1, 0, 1)));
        var isComplete = false;
        sprite.Run(DialogUtility.TransitionAlpha(1, 0.5f, 1, [sprite], [label], () => isComplete = true));

        // Halfway from 1 to 0.5 is 0.75. Two seconds with the clock stopped must not finish the
        // fade.
        ui.Wait(0.5f);
        Assert.Equal(0.75f, sprite.Alpha, 0.02f);
        ui.Stage.Clock.Scale = 0;
        ui.Wait(2);
        Assert.False(isComplete);

        ui.Stage.Clock.Scale = 1;
        ui.Wait(1);
        Assert.True(isComplete);
        Assert.Equal((new Colour(1, 0, 0, 0.5f), new Colour(0, 1, 0, 0.5f)), (sprite.Colour, label.Colour));
    }

    private static T Add<T>(Colour colour)
        where T : Graphic, new() => new SceneObject("shown").Add(new T { Colour = colour });
}
