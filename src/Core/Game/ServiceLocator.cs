using Tessaro.Engine;

namespace Vantor;

/// <summary>Services that outlive a restart of the game, found by type from anywhere.</summary>
public static class ServiceLocator
{
    private static List<object> Services => Stage.Current.Get<Registry>().Services;

    public static void Initialize() { }

    /// <summary>If there is a service of this type already, both are kept and the first one is found.</summary>
    public static M Add<M>(M service)
        where M : class
    {
        Services.Add(service);
        return service;
    }

    public static void Remove(object service) => Services.Remove(service);

    public static M? Get<M>()
        where M : class => Services.OfType<M>().FirstOrDefault();

    public static bool Has<M>()
        where M : class => Get<M>() is not null;

    public static void Cleanup() => Services.Clear();

    private sealed class Registry
    {
        public List<object> Services { get; } = [];
    }
}
