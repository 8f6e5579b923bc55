using System.Reflection;

namespace Tessaro.Core;

/// <summary>Questions about the program's own classes. By their names only the game's own ones are found.</summary>
public static class ReflectionUtils
{
    private const BindingFlags AnyField = BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic;
    private const BindingFlags AnyMethod = AnyField | BindingFlags.Static;

    public static bool IsSubclassOfRawGeneric(Type generic, Type toCheck)
    {
        if (!toCheck.IsClass)
            throw new ArgumentException("Type must be a class", nameof(toCheck));

        return toCheck.WithBaseTypes().Any(place => (place.IsGenericType ? place.GetGenericTypeDefinition() : place) == generic);
    }

    public static IEnumerable<FieldInfo> GetFieldsRecursive(Type? t, BindingFlags flags) =>
        t.WithBaseTypes().SelectMany(place => place.GetFields(flags));

    public static List<Type> GetSubclassesFromTypes(Type[] allTypes, Type baseType)
    {
        if (baseType.IsClass)
            return [.. allTypes.Where(type => type.IsSubclassOf(baseType))];

        Debug.LogError("[ReflectionUtils] Cannot check for subclasses of a non-class type");
        return [];
    }

    public static List<Type> GetSubClasses(Type baseType) => GetSubclassesFromTypes(baseType.Assembly.GetTypes(), baseType);

    public static List<Type> GetSubClasses(string className) => GetSubClasses(FindClass(className));

    public static List<Type> GetSubClasses<T>() => GetSubClasses(typeof(T));

    public static List<Type> GetSubClassesFromAssemblies(Type baseType, Assembly[] assemblies) =>
        GetSubclassesFromTypes([.. assemblies.SelectMany(static assembly => assembly.GetTypes())], baseType);

    public static List<Type> GetSubClassesFromAssemblies(string className, Assembly[] assemblies) =>
        GetSubClassesFromAssemblies(FindClass(className), assemblies);

    public static List<Type> GetSubClassesFromAssemblies<T>(Assembly[] assemblies) =>
        GetSubClassesFromAssemblies(typeof(T), assemblies);

    public static List<Type> GetSubClassesFromAllAssemblies(Type baseType) =>
        GetSubClassesFromAssemblies(baseType, AppDomain.CurrentDomain.GetAssemblies());

    public static List<Type> GetSubClassesFromAllAssemblies(string className) =>
        GetSubClassesFromAllAssemblies(FindClass(className));

    public static List<Type> GetSubClassesFromAllAssemblies<T>() => GetSubClassesFromAllAssemblies(typeof(T));

    /// <summary>Calls a generic method for a type that is known only now.</summary>
    /// <param name="caller">Null for a static method.</param>
    public static object? CallGenericUsingType(
        string methodName,
        Type classType,
        Type typeParameter,
        object? caller = null,
        object[]? args = null
    )
    {
        var types = args?.Select(static argument => argument.GetType()).ToArray() ?? [];
        var method = classType.GetMethod(methodName, 1, AnyMethod, null, types, null)
            ?? throw new MissingMethodException(classType.FullName, methodName);
        return method.MakeGenericMethod(typeParameter).Invoke(caller, args);
    }

    public static T? CallGenericUsingType<T>(
        string methodName,
        Type classType,
        Type typeParameter,
        object? caller = null,
        object[]? args = null
    ) => (T?)CallGenericUsingType(methodName, classType, typeParameter, caller, args);

    public static T? CallGenericUsingType<T>(
        string methodName,
        string className,
        Type typeParameter,
        object? caller = null,
        object[]? args = null
    ) => CallGenericUsingType<T>(methodName, FindClass(className), typeParameter, caller, args);

    public static FieldInfo? GetFieldInfo(object target, string fieldName, BindingFlags bindingFflags = AnyField) =>
        target.GetType().GetFieldIncludingBaseTypes(fieldName, bindingFflags);

    /// <summary>Takes a static method by the name "Namespace.Class.Method".</summary>
    /// <param name="assemblyName">Null looks in all of the game's own assemblies.</param>
    public static T GetDelegateFromString<T>(string delegateName, string? assemblyName = null)
        where T : Delegate
    {
        var point = delegateName.LastIndexOf('.');
        var className = delegateName[..point];
        var owner = FindClass(assemblyName is null ? className : $"{className}, {assemblyName}");
        return (T)Delegate.CreateDelegate(typeof(T), owner, delegateName[(point + 1)..]);
    }

    private static Type FindClass(string className) =>
        TypeReference.Find(className) ?? throw new TypeLoadException($"The game has no class {className}.");
}
