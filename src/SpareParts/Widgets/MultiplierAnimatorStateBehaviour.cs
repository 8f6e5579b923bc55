using Tessaro.Engine;

namespace Vantor;

/// <summary>Resets the animator's "Skip" switch when it reaches this state, so skipping one run doesn't skip the next.</summary>
public sealed class MultiplierAnimatorStateBehaviour : Component
{
    [Authored]
    private string state = null!;

    private Animator? animator;

    protected override void OnCreated()
    {
        animator = Object.GetAbove<Animator>();
        if (animator is not null)
            animator.StateEntered += TakeBackSkip;
    }

    protected override void OnDestroyed()
    {
        if (animator is not null)
            animator.StateEntered -= TakeBackSkip;
    }

    private void TakeBackSkip(string entered)
    {
        if (entered == state)
            animator!.SetBool("Skip", false);
    }
}
