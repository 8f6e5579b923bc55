namespace Tessaro.Engine;

/// <summary>
/// The clips and pictures of a look, to be put on an object that was made like another one: the red button's on a green
/// button. Files write the look's name.
/// </summary>
public sealed class AnimatorController
{
    private readonly Lazy<ViewPlan> plan;

    internal AnimatorController(string look, Func<ViewPlan> read)
    {
        Name = look;
        plan = new(read);
    }

    public string Name { get; }

    public override string ToString() => Name;

    internal void PutOn(Animator animator)
    {
        if (!plan.Value.PutOn(animator.Object))
        {
            Log.Error(
                $"The look \"{Name}\" doesn't fit: it moves objects that aren't there. Everything stays as it was.",
                animator
            );
        }
    }
}
