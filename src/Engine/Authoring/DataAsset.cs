using System.Collections;
using System.Reflection;

namespace Tessaro.Engine;

/// <summary>
/// A record with values from a data file. Each is read once and shared by all who ask for it: who wants to change
/// one takes a <see cref="Clone{T}"/>.
/// </summary>
public abstract class DataAsset
{
    /// <summary>The file's name, or the name of the element in a file with several.</summary>
    public string name = "";

    /// <summary>A copy of its own: lists and records inside are copied, objects, pictures and other assets shared.</summary>
    public T Clone<T>() where T : DataAsset => (T)Copy(this);

    public override string ToString() => name;

    /// <summary>All fields have their values.</summary>
    protected internal virtual void OnLoaded() { }

    private static object Copy(object record)
    {
        var copy = CopyFields(record);
        for (var level = record.GetType(); level is not null && level != typeof(object); level = level.BaseType)
        {
            foreach (var field in level.GetFields(
                BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.DeclaredOnly))
            {
                field.SetValue(copy, CopyInner(field.GetValue(copy)));
            }
        }

        return copy;
    }

    private static object? CopyInner(object? value)
    {
        if (value is Array array)
        {
            array = (Array)array.Clone();
            for (var i = 0; i < array.Length; i++) array.SetValue(CopyInner(array.GetValue(i)), i);
            return array;
        }

        if (value is IList { IsFixedSize: false } list)
        {
            var copy = (IList)Activator.CreateInstance(list.GetType())!;
            foreach (var entry in list) copy.Add(CopyInner(entry));
            return copy;
        }

        return value is not (null or DataAsset or ValueType) && value.GetType().IsDefined(typeof(AuthoredAttribute), inherit: false) ? Copy(value) : value;
    }

    private static readonly MethodInfo Memberwise = typeof(object).GetMethod(nameof(MemberwiseClone), BindingFlags.Instance | BindingFlags.NonPublic)!;

    private static object CopyFields(object record) => Memberwise.Invoke(record, null)!;
}
