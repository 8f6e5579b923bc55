namespace Tessaro.Core;

public static class TypeExtensions
{
    /// <summary>Whether a type is a closed form of the generic one, or derives from or implements one.</summary>
    public static bool IsAssignableFromGenericType(this Type? genericType, Type? givenType) =>
        genericType is not null
        && givenType
            .WithBaseTypes()
            .Any(place =>
                place == genericType
                || place.MapsToGenericTypeDefinition(genericType)
                || place.HasInterfaceThatMapsToGenericTypeDefinition(genericType)
            );

    public static bool MapsToGenericTypeDefinition(this Type givenType, Type genericType) =>
        genericType.IsGenericTypeDefinition && givenType.IsGenericType && givenType.GetGenericTypeDefinition() == genericType;

    public static bool HasInterfaceThatMapsToGenericTypeDefinition(this Type givenType, Type genericType) =>
        givenType.GetInterfaces().Any(contract => contract.MapsToGenericTypeDefinition(genericType));
}
