namespace Tessaro.Engine;

/// <param name="Targets">What the clips move: components, or where an object itself is moved, its transform.</param>
internal sealed record AnimatorPlan(int Animator, Clip[] Clips, Clip? Plays, AuthoredValue[] Targets)
{
    public bool Fits(Making making) =>
        making.Components[Animator] is not null
        && Array.TrueForAll(Targets, target =>
            target is TransformValue value ? value.Has(making) : target.Make(making) is not null
        );

    public void Apply(Making making)
    {
        var targets = new object[Targets.Length];
        for (var i = 0; i < targets.Length; i++)
            targets[i] = Targets[i].Make(making)!;
        ((Animator)making.Components[Animator]).Load(Clips, Plays, targets);
    }
}
