using Tessaro.Engine;

namespace Vantor.ContentTools;

/// <summary>
/// Typed values out of a row. Empty entries of a list are left out; since later ones then move up, that is reported.
/// </summary>
public sealed partial class CSVTreeDataBranch
{
    public T GetChild<T>(string key)
        where T : CSVTreeDataNode
    {
        if (!children.TryGetValue(key, out var child))
            LogNullRefException(
                new CSVTreeNullReferenceException($"{this}.GetChild() object at key:{key} is null", LogLevel.Exception)
            );

        return child as T
            ?? throw new CSVTreeImportException(
                $"{this}.GetChild() cast object at key:{key} to CSV object type{typeof(T).Name}",
                LogLevel.Error
            );
    }

    public string? GetString(string childKey) => Leaf(childKey).AsString();

    public int GetInt(string childKey) => Leaf(childKey).AsInt();

    public long GetLong(string childKey) => Leaf(childKey).AsLong();

    public double GetDouble(string childKey) => Leaf(childKey).AsDouble();

    public bool GetBool(string childKey) => Leaf(childKey).AsBool();

    /// <summary>The default stands for a missing column, and for any problem when no listener takes it.</summary>
    public bool GetBool(string childKey, bool defaultValue)
    {
        try
        {
            return GetBool(childKey);
        }
        catch (Exception)
        {
            return defaultValue;
        }
    }

    public T GetEnum<T>(string childKey)
        where T : struct, Enum => Leaf(childKey).AsEnum<T>();

    public string GetId(string childKey, string prepend)
    {
        var leaf = Leaf(childKey);
        return leaf.IsNull()
            ? throw new NullReferenceException(
                $"{this}.GetId(string) has a null string at {leaf}, this will cause errors during serialize"
            )
            : prepend + leaf.value;
    }

    public TData GetValue<TData, TProvider>(string childKey)
        where TProvider : CSVTreeDataProvider<TData>, new()
    {
        var child = Branch(childKey);
        if (child.IsNull())
            LogNullRefException(
                new CSVTreeNullReferenceException(
                    $"{this}.GetValue(string)<TData,TProvider> cannot find child of:{childKey}",
                    LogLevel.Exception
                )
            );

        return new TProvider().ReadData(child);
    }

    public string[] GetStringArray() => Cells("GetStringArray", leaf => leaf.value!, Fault);

    public string[] GetIdArray(string key, string prepend) => Branch(key).GetIdArray(prepend);

    public string[] GetIdArray(string prepend)
    {
        if (IsNull())
            length = 0;

        return Entries<CSVTreeDataLeaf, string>("GetIdArray", (leaf, _) => prepend + leaf.value);
    }

    public int[] GetIntArray(string key) => Branch(key).GetIntArray();

    public int[] GetIntArray() => Cells("GetIntArray", leaf => leaf.AsInt(), Mention);

    public double[] GetDoubleArray(string key) => Branch(key).GetDoubleArray();

    public double[] GetDoubleArray() => Cells("GetDoubleArray", leaf => leaf.AsDouble(), Mention);

    public float[] GetFloatArray(string key) => Branch(key).GetFloatArray();

    public float[] GetFloatArray() => Cells("GetFloatArray", leaf => leaf.AsFloat(), Mention);

    public T[] GetEnumArray<T>(string childKey)
        where T : struct, Enum
    {
        if (IsNull())
            length = 0;

        return Branch(childKey).Cells("GetEnumArray", leaf => leaf.AsEnum<T>(), Fault);
    }

    public T[] GetArray<T, TProvider>(string key)
        where TProvider : CSVTreeDataProvider<T>, new() => Branch(key).GetArray<T, TProvider>();

    /// <summary>Values that are equal to an earlier one are left out; objects are all kept.</summary>
    public T[] GetArray<T, TProvider>()
        where TProvider : CSVTreeDataProvider<T>, new()
    {
        var provider = new TProvider();
        var records = new List<T>();
        var hasGap = false;
        for (var position = 0; position < length; position++)
        {
            var entry = Branch(Key(position));
            if (entry.IsNull())
            {
                hasGap = true;
                continue;
            }

            var record = provider.ReadData(entry);
            if (record is not ValueType || !records.Contains(record))
                records.Add(record);
            if (hasGap)
                Mention($"{this} GetArray() index has changed due to null values");
        }

        return [.. records];
    }

    public ModifierData[] GetModifiers(string key, string modifiableId) => Branch(key).GetModifiers(modifiableId);

    /// <summary>Each modifier takes the amount at its own position in the sheet.</summary>
    public ModifierData[] GetModifiers(string modifiableId)
    {
        var provider = new ModifierCSVTreeDataProvider();
        return Entries<CSVTreeDataBranch, ModifierData>("GetModifiers", (entry, position) =>
        {
            var modifier = provider.ReadData(entry, modifiableId);
            modifier.Init(Guid.NewGuid().ToString(), () => position);
            return modifier;
        });
    }

    private static string Key(int position) => position.ToString(System.Globalization.CultureInfo.InvariantCulture);

    private static void Mention(string text) => Log.Warning(text);

    private void Fault(string text) => LogImportException(new CSVTreeImportException(text, LogLevel.Error));

    private CSVTreeDataLeaf Leaf(string key) => GetChild<CSVTreeDataLeaf>(key);

    private CSVTreeDataBranch Branch(string key) => GetChild<CSVTreeDataBranch>(key);

    /// <summary>The filled cells of this list; every one that has moved up is reported.</summary>
    private T[] Cells<T>(string reader, Func<CSVTreeDataLeaf, T> read, Action<string> report)
    {
        if (IsNull())
            length = 0;

        var values = new List<T>();
        for (var position = 0; position < length; position++)
        {
            var leaf = Leaf(Key(position));
            if (leaf.IsNull())
                continue;

            if (values.Count < position)
                report($"{leaf} {reader}() has had empty value at {position} because it was null");
            values.Add(read(leaf));
        }

        return [.. values];
    }

    /// <summary>The filled entries of this list; every gap between them is reported once all are read.</summary>
    private T[] Entries<TNode, T>(string reader, Func<TNode, int, T> read)
        where TNode : CSVTreeDataNode, ICSVNullableObject
    {
        var values = new List<T>();
        var gaps = new List<MissingRange>();
        var lastEmpty = -1;
        for (var position = 0; position < length; position++)
        {
            var entry = GetChild<TNode>(Key(position));
            if (entry.IsNull())
            {
                lastEmpty = position;
                continue;
            }

            if (lastEmpty == position - 1 && lastEmpty >= 0)
                gaps.Add(new MissingRange(lastEmpty, position));
            values.Add(read(entry, position));
        }

        foreach (var gap in gaps)
            Fault($"{this}{reader}() has had null values at {gap} there where removed");
        return [.. values];
    }
}

/// <summary>A run of empty entries in a list: the last of them, and the entry after it.</summary>
public readonly record struct MissingRange(int Start, int End)
{
    public override string ToString() => $"{Start}-{End}";
}
