using Tessaro.Engine;

namespace Vantor;

/// <summary>Whoever skips one run of a clip sees the next: it takes back "Skip" when the animator around it gets there.</summary>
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
