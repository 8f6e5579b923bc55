using System.Collections.Concurrent;

namespace Tessaro.Engine;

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
