using System.Collections;
using System.Reflection;

namespace Tessaro.Engine;

/// <summary>What a file gives to a field, ready to be put there once for each object made.</summary>
internal abstract class AuthoredValue
{
    public abstract object? Make(Making making);
}

/// <summary>Shared by all: numbers, texts, pictures.</summary>
internal sealed class ConstantValue(object? value) : AuthoredValue
{
    public object? Value => value;

    public override object? Make(Making making) => value;
}

/// <summary>Made anew each time, since its owner may change it or keep something in it.</summary>
internal sealed class FreshValue(Func<object?> make) : AuthoredValue
{
    public override object? Make(Making making) => make();
}

internal sealed class TransformValue(int sceneObject) : AuthoredValue
{
    public bool Has(Making making) => making.Objects[sceneObject] is not null;

    public override object Make(Making making) => making.Objects[sceneObject].Transform;
}

/// <summary>A component that is made with the same view.</summary>
internal sealed class ComponentValue(int component) : AuthoredValue
{
    public override object Make(Making making) => making.Components[component];
}

internal sealed class ObjectValue(int sceneObject) : AuthoredValue
{
    public override object Make(Making making) => making.Objects[sceneObject];
}

/// <summary>Calls a method without parameters on a component of the same view.</summary>
internal sealed class CallValue(int component, MethodInfo method) : AuthoredValue
{
    public override object Make(Making making) => method.CreateDelegate<Action>(making.Components[component]);
}

internal sealed class ListValue(Type listType, Type entryType) : AuthoredValue
{
    public List<AuthoredValue> Entries { get; } = [];

    public override object Make(Making making)
    {
        if (listType.IsArray)
        {
            var array = Array.CreateInstance(entryType, Entries.Count);
            for (var i = 0; i < array.Length; i++)
                array.SetValue(Entries[i].Make(making), i);
            return array;
        }

        var list = (IList)Activator.CreateInstance(typeof(List<>).MakeGenericType(entryType), Entries.Count)!;
        foreach (var entry in Entries)
            list.Add(entry.Make(making));
        return list;
    }
}

internal sealed class RecordValue(AuthoredClass record) : AuthoredValue
{
    public List<Assignment> Assignments { get; } = [];

    public AuthoredClass Class => record;

    public override object Make(Making making)
    {
        var made = record.Make();
        foreach (var assignment in Assignments)
            assignment.Apply(made, making);
        if (made is DataAsset asset)
            asset.IsInline = true;
        return made;
    }
}
