using System.Reflection;
using Tessaro.Engine;

namespace Tessaro.Core;

/// <summary>
/// A class by its name, for records in files. Only the game's own classes are found, whatever a file names.
/// </summary>
[Authored]
public sealed class TypeReference
{
    [Authored("typeName")]
    private string typeName = "";
    private Type? typeCache;

    public TypeReference() { }

    public TypeReference(Type type) => this.type = type;

    /// <summary>Null as long as there is no class of that name.</summary>
    public Type? type
    {
        get => typeCache ??= Find(typeName);
        set
        {
            ArgumentNullException.ThrowIfNull(value);
            typeCache = value;
            typeName = value.AssemblyQualifiedName!;
        }
    }

    public static explicit operator Type?(TypeReference reference) => reference.type;

    /// <param name="name">With or without the assembly's name behind it.</param>
    public static Type? Find(string name)
    {
        if (name == "")
            return null;

        try
        {
            var found = Type.GetType(name, FindLoaded, FindIn, throwOnError: false);
            return found is not null && OwnAssemblies().Contains(found.Assembly) ? found : null;
        }
        catch (Exception exception) when (exception is ArgumentException or FileLoadException or InvalidOperationException)
        {
            return null; // no name of a class, or with type arguments that don't fit
        }
    }

    /// <summary>A name in a file never loads an assembly.</summary>
    private static Assembly? FindLoaded(AssemblyName name) =>
        Array.Find(AppDomain.CurrentDomain.GetAssemblies(), assembly => assembly.GetName().Name == name.Name);

    private static Type? FindIn(Assembly? assembly, string name, bool ignoreCase) =>
        (assembly is null ? OwnAssemblies() : [assembly])
            .Select(place => place.GetType(name))
            .FirstOrDefault(static type => type is not null);

    /// <summary>The framework and all that is built on it.</summary>
    private static IEnumerable<Assembly> OwnAssemblies()
    {
        var own = typeof(TaskManager).Assembly;
        return AppDomain
            .CurrentDomain.GetAssemblies()
            .Where(assembly =>
                assembly == own || assembly.GetReferencedAssemblies().Any(used => used.Name == own.GetName().Name)
            );
    }
}
