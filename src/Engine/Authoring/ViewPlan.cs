namespace Tessaro.Engine;

/// <summary>A view as a flat list of objects and values, which is replayed to make it.</summary>
internal sealed class ViewPlan
{
    /// <summary>Parents stand before their children.</summary>
    public required ObjectPlan[] Objects { get; init; }

    public required ComponentPlan[] Components { get; init; }

    public required AnimatorPlan[] Animators { get; init; }

    public SceneObject Make(SceneObject parent, out Making making)
    {
        making = new Making(new SceneObject[Objects.Length], new Component[Components.Length]);
        for (var i = 0; i < Objects.Length; i++)
        {
            var plan = Objects[i];
            making.Objects[i] = SceneObject.MakeAuthored(
                plan.Name,
                plan.Parent < 0 ? parent : making.Objects[plan.Parent],
                plan.IsActive,
                plan.Layout
            );
        }

        for (var i = 0; i < Components.Length; i++)
        {
            var component = (Component)Components[i].Class.Make();
            making.Components[i] = component;
            making.Objects[Components[i].On].AddAuthored(component);
        }

        for (var i = 0; i < Components.Length; i++)
        {
            foreach (var assignment in Components[i].Assignments)
                assignment.Apply(making.Components[i], making);
        }

        foreach (var animator in Animators)
            animator.Apply(making);
        foreach (var component in making.Components)
            component.Begin();

        parent.ChildrenChanged();
        return making.Objects[0];
    }

    /// <summary>Puts what conditions may change into a view that was made from another plan of the same file.</summary>
    public void Adapt(Making making)
    {
        for (var i = 0; i < Objects.Length; i++)
        {
            if (Objects[i].Adapts is not { } names || !making.Objects[i].IsAlive)
                continue;

            making.Objects[i].Transform.PlaceAgain(Objects[i].Layout);
            if (names.Contains("active"))
                making.Objects[i].IsActiveSelf = Objects[i].IsActive;
            for (var j = 0; j < Components.Length; j++)
            {
                if (Components[j].On != i)
                    continue;

                foreach (var assignment in Components[j].Assignments)
                {
                    if (names.Contains(assignment.Member.Name))
                        assignment.Apply(making.Components[j], making);
                }
            }
        }
    }

    /// <summary>Gives clips and pictures to an object that was made from a plan with the same names.</summary>
    public bool PutOn(SceneObject root)
    {
        var making = new Making(new SceneObject[Objects.Length], new Component[Components.Length]);
        for (var i = 0; i < Objects.Length; i++)
        {
            making.Objects[i] = Objects[i].Parent < 0 ? root : making.Objects[Objects[i].Parent]?.Find(Objects[i].Name)!;
        }

        for (var i = 0; i < Components.Length; i++)
        {
            var type = Components[i].Class.Type;
            making.Components[i] = making
                .Objects[Components[i].On]
                ?.Components.FirstOrDefault(component => component.GetType().IsAssignableTo(type))!;
        }

        if (!Array.TrueForAll(Animators, animator => animator.Fits(making)))
            return false;

        // A running clip may have changed pictures. It puts the old ones back when it ends, so that comes before the new ones.
        foreach (var animator in Animators)
            ((Animator)making.Components[animator.Animator]).Rest();
        for (var i = 0; i < Components.Length; i++)
        {
            foreach (var assignment in Components[i].Assignments)
            {
                if (making.Components[i] is { } component && assignment.Value is ConstantValue { Value: Picture })
                    assignment.Apply(component, making);
            }
        }

        foreach (var animator in Animators)
            animator.Apply(making);
        return true;
    }
}

/// <param name="Adapts">Attributes that conditions may change.</param>
internal sealed record ObjectPlan(string Name, int Parent, bool IsActive, Layout Layout, List<string>? Adapts);

/// <summary>The objects of one view while it is made.</summary>
internal readonly record struct Making(SceneObject[] Objects, Component[] Components);

internal sealed record Assignment(AuthoredMember Member, AuthoredValue Value)
{
    public void Apply(object owner, Making making) => Member.Set(owner, Value.Make(making));
}

internal sealed record ComponentPlan(AuthoredClass Class, int On, Assignment[] Assignments);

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
