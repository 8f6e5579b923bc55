using System.Collections.Concurrent;

namespace Tessaro.Engine;

/// <summary>The enabled components that take part in each frame, in the order in which they were enabled.</summary>
internal sealed class CallbackLists
{
    private readonly List<Component> starting = [];

    public CallbackList Update { get; } = new(component => component.OnUpdate());

    public CallbackList LateUpdate { get; } = new(component => component.OnLateUpdate());

    public CallbackList FixedUpdate { get; } = new(component => component.OnFixedUpdate());

    public void Add(Component component)
    {
        var wants = ComponentCallbacks.Of(component.GetType());
        if (wants.Start && !component.IsStarted)
            starting.Add(component);
        if (wants.Update)
            Update.Add(component);
        if (wants.LateUpdate)
            LateUpdate.Add(component);
        if (wants.FixedUpdate)
            FixedUpdate.Add(component);
    }

    public void Remove(Component component)
    {
        var wants = ComponentCallbacks.Of(component.GetType());
        if (wants.Update)
            Update.Remove(component);
        if (wants.LateUpdate)
            LateUpdate.Remove(component);
        if (wants.FixedUpdate)
            FixedUpdate.Remove(component);
    }

    /// <summary>
    /// Starts the components that began to run since the last frame, and those that are added while they start.
    /// </summary>
    public void RunStarts()
    {
        for (var i = 0; i < starting.Count; i++)
        {
            var component = starting[i];
            if (component.IsRunning)
                Stage.Guard(component.EnsureStarted, component);
        }

        starting.Clear();
    }
}

/// <summary>Which per-frame callbacks a component class overrides: the others cost nothing.</summary>
internal sealed record ComponentCallbacks(bool Update, bool LateUpdate, bool FixedUpdate, bool Start)
{
    private static readonly ConcurrentDictionary<Type, ComponentCallbacks> Known = new();

    public static ComponentCallbacks Of(Type type) => Known.GetOrAdd(type, Read);

    private static ComponentCallbacks Read(Type type) =>
        new(
            Overrides(type, nameof(Component.OnUpdate)),
            Overrides(type, nameof(Component.OnLateUpdate)),
            Overrides(type, nameof(Component.OnFixedUpdate)),
            Overrides(type, nameof(Component.OnStart))
        );

    private static bool Overrides(Type type, string method) =>
        type.GetMethod(
            method,
            System.Reflection.BindingFlags.Instance
                | System.Reflection.BindingFlags.NonPublic
                | System.Reflection.BindingFlags.Public,
            []
        )!.DeclaringType != typeof(Component);
}
