namespace Tessaro.Engine;

/// <summary>An authored view, read once and ready to be made any number of times.</summary>
public sealed class ObjectTemplate
{
    /// <summary>For a view that looks the same everywhere. What stands in its file isn't needed any more.</summary>
    private readonly ViewPlan? plan;

    private readonly AdaptableView? adaptable;

    internal ObjectTemplate(string name, AdaptableView view)
    {
        Name = name;
        if (view.HasConditions)
            adaptable = view;
        else
            plan = view.PlanFor(0);
    }

    /// <summary>Its whole path: "Assets/AssetBundles/_Global/Prefabs/Cards/Card.prefab".</summary>
    public string Name { get; }

    /// <summary>
    /// Makes the view as the parent's last child. Every field is set before the first callback runs, and all have
    /// run when the call returns.
    /// </summary>
    public SceneObject Make(SceneObject parent)
    {
        if (adaptable is null)
            return plan!.Make(parent, out _);

        var situation = adaptable.Situation;
        var made = adaptable.PlanFor(situation).Make(parent, out var making);
        made.Add(new Adapting(adaptable, making, situation));
        return made;
    }

    /// <summary>As <see cref="Make(SceneObject)"/>, and returns the component of the view's root.</summary>
    public T Make<T>(SceneObject parent)
        where T : class =>
        Make(parent).Get<T>() ?? throw new InvalidOperationException($"{Name} has no {typeof(T).Name} on its root.");

    public override string ToString() => Name;
}

/// <summary>Keeps a view as its file wants it in the window's present shape.</summary>
internal sealed class Adapting(AdaptableView view, Making making, int situation) : Component
{
    private Screen? screen;

    protected internal override void OnCreated()
    {
        screen = Stage.Get<Screen>();
        screen.Resized += Adapt;
    }

    protected internal override void OnDestroyed() => screen!.Resized -= Adapt;

    private void Adapt()
    {
        if (view.Situation == situation)
            return;

        situation = view.Situation;
        view.PlanFor(situation).Adapt(making);
    }
}
