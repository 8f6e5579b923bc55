using System.Collections.Concurrent;
using System.Reflection;

namespace Tessaro.Engine;

/// <summary>
/// The one table from element to class: component classes by their name, and record classes that are marked
/// <see cref="AuthoredAttribute"/> or added as plain ones. Files can name nothing else. What is added later wins.
/// </summary>
public sealed class AuthoredClasses
{
    private static readonly ConcurrentDictionary<Assembly, Type[]> Scanned = new();

    private readonly Dictionary<string, Type> byElement = [];
    private readonly Dictionary<Type, Func<object, DataAsset>> wrappers = [];

    public AuthoredClasses() => Add(typeof(Component).Assembly);

    internal IEnumerable<string> Names => byElement.Keys;

    /// <summary>All component and record classes of an assembly.</summary>
    public void Add(Assembly assembly)
    {
        foreach (var type in Scanned.GetOrAdd(assembly, Scan))
            Add(type);
    }

    public void Add(Type type)
    {
        byElement[type.Name] = type;
        if (type.GetCustomAttribute<AuthoredAttribute>(inherit: false)?.Name is { } element)
            byElement[element] = type;
    }

    /// <summary>
    /// A record class that knows nothing of authoring. Files may set all of its fields and those of the records inside it;
    /// its <c>id</c> is its name unless the file gives another.
    /// </summary>
    /// <param name="wrap">Makes the asset that holds such a record.</param>
    public void AddPlain(Type type, Func<object, DataAsset> wrap)
    {
        Add(type);
        wrappers[type] = wrap;
    }

    /// <summary>Null for a class that isn't plain.</summary>
    internal Func<object, DataAsset>? FindWrapper(Type type) => wrappers.GetValueOrDefault(type);

    public Type? Find(string element) => byElement.GetValueOrDefault(element);

    /// <summary>Whether an element is an object of a view, not a record.</summary>
    internal bool IsView(string element) => element is "Object" || Find(element)?.IsSubclassOf(typeof(Component)) is true;

    private static Type[] Scan(Assembly assembly) =>
        [
            .. assembly
                .GetTypes()
                .Where(type =>
                    type is { IsAbstract: false, IsGenericTypeDefinition: false, IsNested: false }
                    && type.GetConstructor(BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic, []) is not null
                    && (type.IsSubclassOf(typeof(Component)) || type.IsDefined(typeof(AuthoredAttribute), inherit: false))
                ),
        ];
}
