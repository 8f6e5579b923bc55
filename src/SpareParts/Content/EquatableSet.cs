using Tessaro.Core;

namespace Vantor.ContentTools;

/// <summary>Pairs up two collections by id, for instance the records of two versions, and tells which ids differ.</summary>
public sealed class EquatableSet<T>(string leftName, string rightName)
    where T : class
{
    private readonly Dictionary<string, Pair<T?>> pairs = [];

    public EquatableSet()
        : this("left", "right") { }

    public EquatableSet(IReadOnlyDictionary<string, T> dictionaryA, IReadOnlyDictionary<string, T> dictionaryB)
        : this() => Add(dictionaryA, dictionaryB);

    public EquatableSet(
        IReadOnlyDictionary<string, T> dictionaryA,
        IReadOnlyDictionary<string, T> dictionaryB,
        string leftName,
        string rightName
    )
        : this(leftName, rightName) => Add(dictionaryA, dictionaryB);

    public string leftName { get; } = leftName;

    public string rightName { get; } = rightName;

    public int Count => pairs.Count;

    /// <summary>False when the id has its pair already, which stays.</summary>
    public bool Add(string id, T? itemA, T? itemB) => pairs.TryAdd(id, new Pair<T?>(itemA, itemB));

    public void Add(IReadOnlyDictionary<string, T> dictionaryA, IReadOnlyDictionary<string, T> dictionaryB)
    {
        foreach (var id in dictionaryA.Keys.Union(dictionaryB.Keys))
            Add(id, dictionaryA.GetValueOrDefault(id), dictionaryB.GetValueOrDefault(id));
    }

    public void AddDifferent(IReadOnlyDictionary<string, T> dictionaryA, IReadOnlyDictionary<string, T> dictionaryB)
    {
        foreach (var id in dictionaryA.Keys.Union(dictionaryB.Keys))
            if (!Equals(dictionaryA.GetValueOrDefault(id), dictionaryB.GetValueOrDefault(id)))
                Add(id, dictionaryA.GetValueOrDefault(id), dictionaryB.GetValueOrDefault(id));
    }

    public bool Remove(string id) => pairs.Remove(id);

    public void Compare(string id, Action<string, T?, T?>? OnDifferent, Action<string, T?>? OnSame)
    {
        if (!pairs.TryGetValue(id, out var pair))
            throw new NullReferenceException($"ComparisonSet doesn't have any pair for {id}");

        if (Equals(pair.Left, pair.Right))
            OnSame?.Invoke(id, pair.Left);
        else
            OnDifferent?.Invoke(id, pair.Left, pair.Right);
    }

    public void CompareAll(Action<string, T?, T?>? OnDifferent, Action<string, T?>? OnSame)
    {
        foreach (var id in pairs.Keys)
            Compare(id, OnDifferent, OnSame);
    }

    public void WithEach(Action<string, T?, T?> OnEach)
    {
        foreach (var (id, pair) in pairs)
            OnEach(id, pair.Left, pair.Right);
    }

    public void RemoveSame()
    {
        foreach (var id in pairs.Where(pair => Equals(pair.Value.Left, pair.Value.Right)).Select(pair => pair.Key).ToList())
            pairs.Remove(id);
    }
}
