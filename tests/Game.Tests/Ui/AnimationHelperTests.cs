using Tessaro.Engine;

namespace Vantor.Tests;

public sealed class AnimationHelperTests : IDisposable
{
    private readonly WidgetStage stage = new();

    public void Dispose() => stage.Dispose();

    [Fact]
    public void A_clip_has_several_things_done_and_a_wrong_number_is_only_logged()
    {
        var sender = stage.Make<AnimationEventSender>(
            """
            <AnimationEventSender>
              <event calls="first.Disable, second.Disable"/>
              <Button name="first"><clip name="Pressed" while="Pressed" alpha="1"/></Button>
              <Button name="second"><clip name="Pressed" while="Pressed" alpha="1"/></Button>
              <clip name="Ring" scale="0: 1, .5: 1" calls=".2: HandleEvent 0, .4: HandleEvent 1"/>
            </AnimationEventSender>
            """
        );
        bool[] Enabled() => [.. sender.Object.GetBelow<TzoButton>().Select(button => button.isEnabled)];

        sender.Play(sender.Object.Get<Animator>()!);
        stage.Wait(0.1);
        Assert.Equal([true, true], Enabled());
        stage.Wait(0.4);

        Assert.Equal([false, false], Enabled());
        Assert.Equal(["[AnimationEventSender] Index is out range."], stage.Log);
    }

    [Fact]
    public void What_was_switched_off_comes_back_as_its_clip_begins()
    {
        var reset = stage
            .Make<AnimationEventSender>(
                """
                <AnimationEventSender plays="Rise">
                  <ResetAnimationOnDisable/>
                  <Object name="sun"/>
                  <clip name="Rise" sun.scale="0: .2, 1: 3"/>
                </AnimationEventSender>
                """
            )
            .Object;
        stage.Wait(0.5);

        reset.IsActiveSelf = false;

        Assert.Equal(0.2f, reset.Find("sun")!.Transform.LocalScale.X);
    }

    [Fact]
    public void A_clip_that_was_skipped_once_is_seen_the_next_time()
    {
        var animator = stage
            .Make<MultiplierAnimatorStateBehaviour>(
                """
                <MultiplierAnimatorStateBehaviour state="Idle">
                  <clip name="Count" on="Count" scale="0: 1, 1: 2" then="Idle"/>
                  <clip name="Idle" scale="1"/>
                </MultiplierAnimatorStateBehaviour>
                """
            )
            .Object.Get<Animator>()!;
        animator.SetTrigger("Count");
        animator.SetBool("Skip", true);

        stage.Wait(0.5);
        Assert.True(animator.GetBool("Skip"));
        stage.Wait(0.6);
        Assert.False(animator.GetBool("Skip"));
    }
}
