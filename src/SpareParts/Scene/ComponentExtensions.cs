using System.Reflection;
using Tessaro.Engine;

namespace Tessaro.Core;

public static class ComponentExtensions
{
    private const BindingFlags AllFields = BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic;

    /// <summary>Gives another object a component with the same values.</summary>
    /// <param name="alwaysAdd">Whether it gets a second one where it has one already.</param>
    public static T? CopyTo<T>(this T? component, SceneObject? target, bool alwaysAdd)
        where T : Component, new()
    {
        if (component is null || target is null)
            return null;

        var copy = alwaysAdd ? target.Add<T>() : target.GetOrAdd<T>();
        foreach (var field in typeof(T).GetFields(AllFields))
            field.SetValue(copy, field.GetValue(component));
        foreach (var property in typeof(T).GetProperties().Where(IsCopied))
            property.SetValue(copy, property.GetValue(component));
        return copy;
    }

    private static bool IsCopied(PropertyInfo property) =>
        property is { Name: not "name", GetMethod.IsPublic: true, SetMethod.IsPublic: true }
        && property.GetIndexParameters().Length == 0;
}
