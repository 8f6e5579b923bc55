using System.Reflection;

namespace Tessaro.Core;

public static class ReflectionExtensions
{
    public static FieldInfo? GetFieldIncludingBaseTypes(this Type type, string fieldName, BindingFlags flags) =>
        type.WithBaseTypes()
            .TakeWhile(static place => place != typeof(object))
            .Select(place => place.GetField(fieldName, flags))
            .FirstOrDefault(static field => field is not null);

    /// <summary>The type of an array's or a list's elements. Any other type gives itself.</summary>
    public static Type GetSingleElementType(this Type type)
    {
        if (type.IsArray)
            return type.GetElementType()!;

        return type.IsConstructedGenericType && type.GetGenericTypeDefinition() == typeof(List<>)
            ? type.GetGenericArguments()[0]
            : type;
    }

    internal static IEnumerable<Type> WithBaseTypes(this Type? type)
    {
        for (; type is not null; type = type.BaseType)
            yield return type;
    }
}
