namespace Tessaro.Engine;

/// <summary>An authored view, read once and ready to be made any number of times.</summary>
public sealed class ObjectTemplate
{
    internal ObjectTemplate(string name) => Name = name;

    /// <summary>Where it stands, without the folder of its bundle: "Prefabs/Cards/Card.prefab".</summary>
    public string Name { get; }

    /// <summary>
    /// Makes the view as the parent's last child. Every field is set before the first callback runs, and all have
    /// run when the call returns.
    /// </summary>
    public SceneObject Make(SceneObject parent) => throw new NotImplementedException();

    /// <summary>As <see cref="Make(SceneObject)"/>, and returns the component of the view's root.</summary>
    public T Make<T>(SceneObject parent) where T : class =>
        Make(parent).Get<T>() ?? throw new InvalidOperationException($"{Name} has no {typeof(T).Name} on its root.");

    public override string ToString() => Name;
}
