/*
 * Makes an array or a list for a field, with each entry made anew for the view in question.
 */
using System.Collections;

namespace Tessaro.Engine;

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

        // Any type but an array gets a List of the entry type, so the field must be able to hold
        // one.
        var list = (IList)Activator.CreateInstance(typeof(List<>).MakeGenericType(entryType), Entries.Count)!;
        foreach (var entry in Entries)
            list.Add(entry.Make(making));
        return list;
    }
}
