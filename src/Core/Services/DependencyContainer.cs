namespace Tessaro.Core;

/// <summary>The game's managers by their interfaces. Filled once by the composition root, read during start-up.</summary>
public sealed class DependencyContainer
{
    private readonly Dictionary<Type, object?> dependencies = [];

    /// <summary>Each type once: a second one throws.</summary>
    public void Bind<T>(object? implementation) => dependencies.Add(typeof(T), implementation);

    /// <summary>Throws for a type that was never bound. A type that was bound to null gives null.</summary>
    public T Resolve<T>()
        where T : class => (T)dependencies[typeof(T)]!;
}

/// <summary>The composition root: decides which implementation stands behind each interface.</summary>
public interface IContext
{
    DependencyContainer Bind();
}
