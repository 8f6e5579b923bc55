namespace Tessaro.Engine.Tests;

public sealed class AnimatorTests : IDisposable
{
    private const string View = """
        <CashView>
          <Object field="attract" at="5 0" plays="Idle">
            <clip name="Idle" loop="true" turn="0: 0 linear, 1: 10 linear"/>
            <clip name="Disabled" while="Disabled" scale="3"/>
            <clip name="Pressed" while="Pressed" scale="2" move="0 -8"/>
            <clip name="Rise" on="Rise" then="Done" scale="0: 1, 1: 5 linear" amount.colour="0: #000000, 1: #FFFFFF linear" calls=".5: ShowReward, 1: Handle 7"/>
            <clip name="Fall" on="Fall" scale="4"/>
            <clip name="Done" amount.plain="ready"/>
            <clip name="Fade" amount.alpha="0: 1, .5: 0 step"/>
            <clip name="Work" loop="always" turn="0: 0 linear, 1: 10 linear"/>
            <Label field="amount" plain="5" size="10 10"/>
          </Object>
        </CashView>
        """;

    private readonly Stage stage = new(new DateTime(2030, 1, 1, 0, 0, 0, DateTimeKind.Utc));
    private readonly CashView view;
    private readonly Animator animator;

    public AnimatorTests()
    {
        var library = stage.Get<AssetLibrary>();
        library.Classes.Add(typeof(CashView));
        library.Add("View.xml", View);
        view = library.Make<CashView>("View", stage.Root);
        animator = view.Attract!;
    }

    public void Dispose() => stage.Dispose();

    [Fact]
    public void A_switch_holds_its_clip_and_the_first_in_the_file_wins()
    {
        Run(0.5f);
        Assert.Equal(("Idle", 5), (animator.State, MathF.Round(animator.Transform.Turn)));

        animator.SetBool("Pressed", true);
        Assert.Equal(("Pressed", 2, -8, 0), (animator.State, Scale, animator.Transform.LocalPosition.Y, animator.Transform.Turn));

        animator.SetBool("Disabled", true);
        Assert.Equal(("Disabled", 3, 0), (animator.State, Scale, animator.Transform.LocalPosition.Y));

        animator.SetBool("Disabled", false);
        Assert.Equal("Pressed", animator.State);

        animator.SetBool("Pressed", false);
        Assert.Equal(("Idle", 1), (animator.State, Scale));
    }

    [Fact]
    public void A_trigger_plays_through_calls_on_its_way_and_goes_on_to_the_next_clip()
    {
        var entered = new List<string>();
        animator.StateEntered += entered.Add;

        animator.SetTrigger("Rise");
        Run(0.5f);
        Assert.Equal((3, 0.5f), (Scale, view.Amount.Colour.R));
        Assert.Equal(["reward"], view.Calls);

        Run(0.5f);
        Assert.Equal(["reward", "handle 7"], view.Calls);
        Assert.Equal(["Rise", "Done"], entered);
        Assert.Equal(("ready", 1, false), (view.Amount.Text, Scale, animator.IsPlaying()));
    }

    [Fact]
    public void Clips_are_played_by_name_queued_sampled_and_stopped_where_they_are()
    {
        animator.Play("Rise");
        animator.NormalisedTime = 0.25f;
        animator.Sample();
        Assert.Equal((2, 0), (Scale, view.Calls.Count));

        animator.Stop();
        Run(1);
        Assert.Equal((2, ""), (Scale, animator.State));

        animator.Play("Fade");
        animator.Queue("Done");
        Run(0.25f);
        Assert.True(animator.IsPlaying("Fade"));
        Assert.Equal(1, view.Amount.Object.Get<Tint>()!.Alpha);
        Run(0.25f);
        Assert.Equal("Done", animator.State);
    }

    [Fact]
    public void An_inactive_animator_lets_triggers_wait_and_comes_back_as_authored()
    {
        animator.SetBool("Pressed", true);
        animator.Object.IsActiveSelf = false;
        Assert.Equal((1, ""), (Scale, animator.State));

        animator.SetTrigger("Fall");
        animator.SetTrigger("Rise");
        animator.SetTrigger("Rise");
        animator.SetTrigger("Fall");
        animator.ResetTrigger("Fall");
        animator.SetBool("Pressed", false);
        var entered = new List<string>();
        animator.StateEntered += entered.Add;
        animator.Object.IsActiveSelf = true;

        Assert.Equal(["Idle", "Rise"], entered);
    }

    [Fact]
    public void Before_nobody_only_clips_that_loop_always_go_on_after_their_round()
    {
        Run(0.5f);
        stage.IsCalm = true;
        Run(0.375f);
        Assert.Equal(8.75f, animator.Transform.Turn, 0.001f); // it stops where it fits, not in the middle
        Run(5);
        Assert.Equal(0, animator.Transform.Turn);

        stage.IsCalm = false;
        Run(0.25f);
        Assert.Equal(2.5f, animator.Transform.Turn, 0.001f);

        stage.IsCalm = true;
        animator.Play("Work");
        Run(5.5f);
        Assert.Equal(5, animator.Transform.Turn, 0.001f);
    }

    private float Scale => animator.Transform.LocalScale.X;

    private void Run(float seconds)
    {
        for (var i = 0; i < seconds * 8; i++)
            stage.Step(0.125);
    }
}
