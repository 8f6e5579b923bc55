namespace Tessaro.Engine;

/// <summary>A view as a flat list of objects and values, which is replayed to make it.</summary>
internal sealed class ViewPlan
{
    /// <summary>Parents stand before their children.</summary>
    public required ObjectPlan[] Objects { get; init; }

    public required ComponentPlan[] Components { get; init; }

    public required AnimatorPlan[] Animators { get; init; }

    public SceneObject Make(SceneObject parent)
    {
        var making = new Making(new SceneObject[Objects.Length], new Component[Components.Length]);
        for (var i = 0; i < Objects.Length; i++)
        {
            var plan = Objects[i];
            making.Objects[i] = SceneObject.MakeAuthored(plan.Name, plan.Parent < 0 ? parent : making.Objects[plan.Parent], plan.IsActive, plan.Layout);
        }

        for (var i = 0; i < Components.Length; i++)
        {
            var component = (Component)Components[i].Class.Make();
            making.Components[i] = component;
            making.Objects[Components[i].On].AddAuthored(component);
        }

        for (var i = 0; i < Components.Length; i++)
        {
            foreach (var assignment in Components[i].Assignments) assignment.Apply(making.Components[i], making);
        }

        foreach (var animator in Animators) animator.Apply(making);
        foreach (var component in making.Components) component.Begin();

        parent.ChildrenChanged();
        return making.Objects[0];
    }
}

internal sealed record ObjectPlan(string Name, int Parent, bool IsActive, Layout Layout);

internal sealed record ComponentPlan(AuthoredClass Class, int On, Assignment[] Assignments);

/// <param name="Targets">What the clips move: components, or where an object itself is moved, its transform.</param>
internal sealed record AnimatorPlan(int Animator, Clip[] Clips, Clip? Plays, AuthoredValue[] Targets)
{
    public void Apply(Making making)
    {
        var targets = new object[Targets.Length];
        for (var i = 0; i < targets.Length; i++) targets[i] = Targets[i].Make(making)!;
        ((Animator)making.Components[Animator]).Load(Clips, Plays, targets);
    }
}
