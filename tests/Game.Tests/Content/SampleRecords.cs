using System.Reflection;
using Tessaro.Services.AudioController;

namespace Vantor.Tests;

/// <summary>Fills records of any class with values that differ from each other and from all defaults.</summary>
internal sealed class SampleRecords
{
    private int last;

    public object Make(Type type)
    {
        if (type == typeof(string))
            return $"text{++last}";
        if (type == typeof(bool))
            return true;
        if (type == typeof(int))
            return 1 + ++last % 100; // some of them lie in a single byte
        if (type == typeof(long))
            return 1000L + ++last;
        if (type == typeof(double))
            return 2000.0 + ++last;
        if (type == typeof(float))
            return 3000f + ++last;
        if (type == typeof(AudioGroup[]))
            return Array.Empty<AudioGroup>(); // sounds are named in view files only
        if (type.IsEnum)
            return Enum.GetValues(type).GetValue(1)!;
        return type.IsArray ? MakeArray(type.GetElementType()!) : MakeRecord(type);
    }

    private Array MakeArray(Type element)
    {
        var array = Array.CreateInstance(element, 2);
        for (var i = 0; i < array.Length; i++)
            array.SetValue(Make(element), i);
        return array;
    }

    private object MakeRecord(Type type)
    {
        var parameters = type.GetConstructors()
            .Select(constructor => constructor.GetParameters())
            .Where(parameters => parameters.All(parameter => parameter.ParameterType != type)) // no copy
            .MaxBy(parameters => parameters.Length)
            ?? [];
        var record = Activator.CreateInstance(type, [.. parameters.Select(parameter => Make(parameter.ParameterType))])!;
        foreach (var property in type.GetProperties().Where(IsStored))
            property.SetValue(record, Make(property.PropertyType));
        return record;
    }

    /// <summary>A handler that the running game hooks into a record is not part of its content.</summary>
    private static bool IsStored(PropertyInfo property) =>
        property.SetMethod is { IsPublic: true } && !property.PropertyType.IsSubclassOf(typeof(Delegate));
}
