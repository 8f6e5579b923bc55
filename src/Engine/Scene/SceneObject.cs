namespace Tessaro.Engine;

/// <summary>A named object in the tree of a stage. What it does is the work of its components.</summary>
public sealed class SceneObject
{
    private readonly List<SceneObject> children = [];
    private readonly List<Component> components = [];
    private bool activeSelf = true;
    private bool isEnding;

    /// <param name="parent">Null puts the object directly below the stage's root.</param>
    public SceneObject(string name, SceneObject? parent = null)
        : this(Stage.Current, name, parent ?? Stage.Current.Root) { }

    internal SceneObject(Stage stage, string name, SceneObject? parent = null)
    {
        Stage = stage;
        Name = name;
        Transform = new Transform(this);
        IsActive = true;
        if (parent is not null)
            SetParent(parent);
    }

    public Stage Stage { get; }

    public string Name { get; set; }

    public Transform Transform { get; }

    public SceneObject? Parent { get; private set; }

    /// <summary>In drawing order: later ones are above earlier ones.</summary>
    public IReadOnlyList<SceneObject> Children => children;

    public IReadOnlyList<Component> Components => components;

    /// <summary>False once the object was destroyed. Check this before using an object that was kept.</summary>
    public bool IsAlive { get; private set; } = true;

    /// <summary>The object's own switch, whatever its parents say.</summary>
    public bool IsActiveSelf
    {
        get => activeSelf;
        set
        {
            if (activeSelf == value || !IsAlive)
                return;

            activeSelf = value;
            RefreshActive();
        }
    }

    /// <summary>Active itself and below active parents only.</summary>
    public bool IsActive { get; private set; }

    /// <summary>The names from the top down, for messages.</summary>
    public string Path => Parent is null ? Name : $"{Parent.Path}/{Name}";

    /// <summary>Place among the siblings, 0 is the lowest.</summary>
    public int Place
    {
        get => Parent?.children.IndexOf(this) ?? 0;
        set
        {
            if (Parent is null)
                return;

            Parent.children.Remove(this);
            Parent.children.Insert(Math.Clamp(value, 0, Parent.children.Count), this);
            Parent.ChildrenChanged();
        }
    }

    public T Add<T>()
        where T : Component, new() => Add(new T());

    /// <summary>Adds a component that was made elsewhere, as the reader of authored views does.</summary>
    public T Add<T>(T component)
        where T : Component
    {
        if (!IsAlive)
            throw new InvalidOperationException($"{Path} was destroyed and takes no {typeof(T).Name}.");

        components.Add(component);
        component.Attach(this);
        return component;
    }

    /// <summary>The first component of this class or interface on this object.</summary>
    public T? Get<T>()
        where T : class
    {
        foreach (var component in components)
        {
            if (component is T found)
                return found;
        }

        return null;
    }

    public T GetOrAdd<T>()
        where T : Component, new() => Get<T>() ?? Add<T>();

    /// <summary>All in this object and below, in the tree's order.</summary>
    public IEnumerable<T> GetBelow<T>(bool includeInactive = false)
        where T : class
    {
        if (!includeInactive && !IsActive)
            yield break;

        foreach (var component in components.ToArray())
        {
            if (component is T found)
                yield return found;
        }

        foreach (var child in children.ToArray())
        {
            foreach (var found in child.GetBelow<T>(includeInactive))
                yield return found;
        }
    }

    /// <summary>The nearest on this object or above.</summary>
    public T? GetAbove<T>()
        where T : class
    {
        for (var place = this; place is not null; place = place.Parent)
        {
            if (place.Get<T>() is { } found)
                return found;
        }

        return null;
    }

    /// <summary>A child by its name, or one further down by "child/grandchild".</summary>
    public SceneObject? Find(string path)
    {
        var found = this;
        foreach (var name in path.Split('/'))
        {
            found = found.children.Find(child => child.Name == name);
            if (found is null)
                return null;
        }

        return found;
    }

    /// <summary>Moves the object, as the last child, below another one.</summary>
    /// <param name="keepPlace">Whether it stays where it is on the screen.</param>
    public void SetParent(SceneObject parent, bool keepPlace = false)
    {
        if (parent == this || parent.IsBelow(this))
            throw new ArgumentException($"{Path} can't move below itself.", nameof(parent));

        var (position, rotation, scale) = keepPlace ? (Transform.Position, Transform.Rotation, Transform.WorldScale) : default;

        var before = Parent;
        before?.children.Remove(this);
        Parent = parent;
        parent.children.Add(this);
        Transform.ParentChanged();

        if (keepPlace)
        {
            Transform.Rotation = rotation;
            Transform.WorldScale = scale;
            Transform.Position = position;
        }

        RefreshActive();
        before?.ChildrenChanged();
        parent.ChildrenChanged();
    }

    public bool IsBelow(SceneObject other)
    {
        for (var place = Parent; place is not null; place = place.Parent)
        {
            if (place == other)
                return true;
        }

        return false;
    }

    /// <summary>Ends the object, its components and everything below it, at once.</summary>
    public void Destroy()
    {
        if (isEnding)
            return; // also for a component that destroys its object at its own end

        isEnding = true;
        EndContents();
        EndContents(); // what the first ones have made at their end would run on outside of the tree

        IsAlive = false;
        IsActive = false;
        if (Parent is not { IsAlive: true } parent)
            return;

        parent.children.Remove(this);
        if (!parent.isEnding)
            parent.ChildrenChanged(); // a list that ends needn't be laid out again for each of its rows
    }

    public override string ToString() => Path;

    /// <summary>
    /// An object of an authored view. Its callbacks wait until the whole view stands, see <see cref="Component.Begin"/>,
    /// and the parent is told by <see cref="ChildrenChanged"/> then.
    /// </summary>
    internal static SceneObject MakeAuthored(string name, SceneObject parent, bool active, in Layout layout)
    {
        var made = new SceneObject(parent.Stage, name)
        {
            Parent = parent,
            activeSelf = active,
            IsActive = active && parent.IsActive,
        };
        made.Transform.Place(layout);
        parent.children.Add(made);
        return made;
    }

    internal void AddAuthored(Component component)
    {
        components.Add(component);
        component.Join(this);
    }

    internal void RectChanged()
    {
        for (var i = 0; i < components.Count; i++)
            components[i].RectChanged();
        for (var i = 0; i < children.Count; i++)
            children[i].Transform.ParentChanged();
    }

    internal void ChildrenChanged()
    {
        Stage.DrawOrder.Invalidate();
        for (var i = 0; i < components.Count; i++)
            Stage.Guard(components[i].OnChildrenChanged, components[i]);
    }

    private void EndContents()
    {
        foreach (var child in children.ToArray())
            child.Destroy();
        foreach (var component in components.ToArray())
            component.Kill();
    }

    private void RefreshActive()
    {
        var active = activeSelf && IsAlive && (Parent?.IsActive ?? true);
        if (active == IsActive)
            return;

        IsActive = active;
        using var ownComponents = new Snapshot<Component>(components);
        foreach (var component in ownComponents.All)
        {
            if (!active)
                Stage.Sequences.StopAll(component);
            component.RefreshRunning();
        }

        using var below = new Snapshot<SceneObject>(children);
        foreach (var child in below.All)
            child.RefreshActive();
    }
}
