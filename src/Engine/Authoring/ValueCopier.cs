/*
 * Copies field values by kind: Copy picks the way, and CopyRecord, CopyArray, CopyList and CopySet
 * call it again for what they hold. Two dictionaries keep references consistent: the one handed in
 * holds objects and components that were copied beforehand, the other fills up with records on the
 * way. What neither knows and no case copies is shared with the original.
 */
using System.Collections;
using System.Reflection;

namespace Tessaro.Engine;

/// <summary>Copies what authored fields hold: lists and records, also within each other. Pictures and other assets are shared.</summary>
/// <param name="copies">What has a copy already, with that copy.</param>
internal sealed class ValueCopier(IReadOnlyDictionary<object, object>? copies = null)
{
    private const BindingFlags Own =
        BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.DeclaredOnly;

    private static readonly MethodInfo Memberwise = typeof(object).GetMethod(
        nameof(MemberwiseClone),
        BindingFlags.Instance | BindingFlags.NonPublic
    )!;

    /// <summary>The records copied so far. Two fields that hold the same record hold the same copy, and circles end.</summary>
    private readonly Dictionary<object, object> records = new(ReferenceEqualityComparer.Instance);

    public object CopyRecord(object record)
    {
        // The clone is entered before its fields are followed, so a circle of records ends here.
        // The fields still hold the original's values until the loop replaces them one by one.
        var copy = records[record] = Memberwise.Invoke(record, null)!;
        // Private fields of a base class don't show on the derived type, so each level is asked
        // for its own.
        for (var level = record.GetType(); level is not null && level != typeof(object); level = level.BaseType)
        {
            foreach (var field in level.GetFields(Own))
                field.SetValue(copy, Copy(field.GetValue(copy)));
        }

        return copy;
    }

    /// <summary>
    /// The first matching case counts. Copies made beforehand come first, so a component in the
    /// copied tree is replaced though components are otherwise shared. A delegate is bound anew
    /// only if its target has another copy: a call to a panel inside the tree then reaches the
    /// copied panel, while one to an object outside, or to a static method, stays the same
    /// delegate.
    /// </summary>
    public object? Copy(object? value) =>
        value switch
        {
            null or ValueType or DataAsset { IsInline: false } => value,
            _ when copies is not null && copies.TryGetValue(value, out var copy) => copy,
            Delegate { Target: { } target } call when Copy(target) is { } other && other != target => call.Method.CreateDelegate(
                call.GetType(),
                other
            ),
            _ when records.TryGetValue(value, out var copy) => copy,
            DataAsset => CopyRecord(value),
            IDrawnSet set => CopySet(set),
            Array array => CopyArray(array),
            IList { IsFixedSize: false } list => CopyList(list),
            _ => value.GetType().IsDefined(typeof(AuthoredAttribute), inherit: false) && value is not Component
                ? CopyRecord(value)
                : value,
        };

    private Array CopyArray(Array array)
    {
        // The flat clone keeps length and entry type; only the entries are replaced.
        var copy = (Array)array.Clone();
        for (var i = 0; i < copy.Length; i++)
            copy.SetValue(Copy(copy.GetValue(i)), i);
        return copy;
    }

    private IList CopyList(IList list)
    {
        var copy = (IList)Activator.CreateInstance(list.GetType())!;
        foreach (var entry in list)
            copy.Add(Copy(entry));
        return copy;
    }

    /// <summary>
    /// The set is filled in the order of its members. A canvas and a graphic are added through
    /// different overloads, hence the check; a member outside the copied tree goes in as it is.
    /// </summary>
    private IDrawnSet CopySet(IDrawnSet set)
    {
        var copy = (IDrawnSet)Activator.CreateInstance(set.GetType())!;
        foreach (var member in set.Members)
        {
            if (Copy(member) is Canvas canvas)
                copy.Add(canvas);
            else
                copy.Add((Graphic)Copy(member)!);
        }

        return copy;
    }
}
