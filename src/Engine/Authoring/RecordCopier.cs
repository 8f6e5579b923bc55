/*
 * Copies a record by cloning it flat and then replacing what each field holds by the result of
 * CopyValue, which comes back to Copy for records within. Values, shared assets, components and
 * objects of unmarked classes stay as they are.
 */
using System.Collections;
using System.Reflection;

namespace Tessaro.Engine;

/// <summary>Copies a record with the lists and records written inside it. Pictures and other assets are shared.</summary>
internal sealed class RecordCopier
{
    /// <summary>
    /// DeclaredOnly goes with the walk up the base types in Copy: reflection doesn't show a base
    /// class's private fields on a derived type, so each level is asked for its own.
    /// </summary>
    private const BindingFlags Own =
        BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.DeclaredOnly;

    private static readonly MethodInfo Memberwise = typeof(object).GetMethod(
        nameof(MemberwiseClone),
        BindingFlags.Instance | BindingFlags.NonPublic
    )!;

    /// <summary>The records copied so far. Two fields that hold the same record hold the same copy, and circles end.</summary>
    private readonly Dictionary<object, object> records = new(ReferenceEqualityComparer.Instance);

    public object Copy(object record)
    {
        // Entered before the fields are followed; a record that leads back to itself then finds
        // this copy instead of being copied without end.
        var copy = records[record] = Memberwise.Invoke(record, null)!;
        for (var level = record.GetType(); level is not null && level != typeof(object); level = level.BaseType)
        {
            foreach (var field in level.GetFields(Own))
                field.SetValue(copy, CopyValue(field.GetValue(copy)));
        }

        return copy;
    }

    /// <summary>
    /// The order matters: an array is an IList too, but of fixed size, and has its own case. An
    /// inline asset counts as part of its record and is copied, any other asset is shared.
    /// </summary>
    private object? CopyValue(object? value) =>
        value switch
        {
            null or ValueType or DataAsset { IsInline: false } => value,
            _ when records.TryGetValue(value, out var copy) => copy,
            DataAsset => Copy(value),
            Array array => CopyArray(array),
            IList { IsFixedSize: false } list => CopyList(list),
            _ => value.GetType().IsDefined(typeof(AuthoredAttribute), inherit: false) && value is not Component
                ? Copy(value)
                : value,
        };

    private Array CopyArray(Array array)
    {
        var copy = (Array)array.Clone();
        for (var i = 0; i < copy.Length; i++)
            copy.SetValue(CopyValue(copy.GetValue(i)), i);
        return copy;
    }

    /// <summary>
    /// Needs a list type with a parameterless constructor. Lists aren't remembered as records are:
    /// one that two fields share becomes two.
    /// </summary>
    private IList CopyList(IList list)
    {
        var copy = (IList)Activator.CreateInstance(list.GetType())!;
        foreach (var entry in list)
            copy.Add(CopyValue(entry));
        return copy;
    }
}
