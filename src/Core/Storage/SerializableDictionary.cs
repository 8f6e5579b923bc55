/*
 * Keeps a map as two parallel lists, where the value at a place belongs to the key at the same
 * place. Lookups search the key list from the front, so their cost grows with the number of
 * entries, and then read the value list at the place found. Adding, removing and clearing change
 * both lists together, and the enumerator walks them side by side. Whoever touches the public
 * lists directly has to keep them equally long and in the same order.
 */
using System.Collections;

namespace Tessaro.Core;

/// <summary>A map that is stored as two lists and searches them.</summary>
[Obsolete("Use ArraySerializedDictionary: it is stored the same way and finds its entries at once.")]
public class SerializableDictionary<TKey, TValue> : IDictionary<TKey, TValue>, ICollection
    where TKey : notnull
{
    public List<TKey> keys = [];
    public List<TValue> values = [];
    /// <summary>
    /// Only handed out through ICollection.SyncRoot. The class takes no lock itself, so callers
    /// that share a map must lock.
    /// </summary>
    private readonly object syncRoot = new();

    public int Count => keys.Count;

    /// <summary>
    /// The live list, not a copy: later changes to the map show in it, and adding to it alone would
    /// break the pairing.
    /// </summary>
    public ICollection<TKey> Keys => keys;

    public ICollection<TValue> Values => values;

    public bool IsReadOnly => false;

    bool ICollection.IsSynchronized => false;

    object ICollection.SyncRoot => syncRoot;

    public TValue this[TKey key]
    {
        get => values[PlaceOf(key, "get")];
        // Replaces only. Unlike Dictionary, it throws KeyNotFoundException for a new key, which
        // has to go through Add.
        set => values[PlaceOf(key, "set")] = value;
    }

    public void Add(TKey key, TValue val)
    {
        // Both checks come before either list changes, so a null or duplicate key leaves the map
        // as it was.
        if (ContainsKey(Check(key)))
            throw new ArgumentException($"Attempted to add duplicate key: {key}");

        keys.Add(key);
        values.Add(val);
    }

    public bool TryGetValue(TKey key, [System.Diagnostics.CodeAnalysis.MaybeNullWhen(false)] out TValue val)
    {
        var place = keys.IndexOf(Check(key));
        val = place >= 0 ? values[place] : default;
        return place >= 0;
    }

    public bool Remove(TKey key)
    {
        var place = keys.IndexOf(Check(key));
        if (place < 0)
            return false;

        // Removes the same place from both lists, and later entries move up together: without b,
        // the keys a, b, c become a, c. An enumeration under way then throws at its next step.
        values.RemoveAt(place);
        keys.RemoveAt(place);
        return true;
    }

    /// <summary>
    /// Answers false for null, where Add, TryGetValue and Remove throw.
    /// </summary>
    public bool ContainsKey(TKey key) => keys.Contains(key);

    public bool ContainsValue(TValue val) => values.Contains(val);

    public void Clear()
    {
        keys.Clear();
        values.Clear();
    }

    public void Add(KeyValuePair<TKey, TValue> item) => Add(item.Key, item.Value);

    public bool Contains(KeyValuePair<TKey, TValue> item) =>
        TryGetValue(item.Key, out var val) && EqualityComparer<TValue>.Default.Equals(val, item.Value);

    /// <summary>
    /// The value must match as well; a pair with the right key and another value removes nothing.
    /// </summary>
    public bool Remove(KeyValuePair<TKey, TValue> item) => Contains(item) && Remove(item.Key);

    public void CopyTo(KeyValuePair<TKey, TValue>[] array, int arrayIndex)
    {
        CheckRoom(array, arrayIndex);
        foreach (var pair in this)
            array[arrayIndex++] = pair;
    }

    void ICollection.CopyTo(Array array, int index)
    {
        // Has to come first, as it rejects a null array before Rank is read.
        CheckRoom(array, index);
        if (array.Rank > 1)
            throw new ArgumentException("array cannot be multidimensional");
        // Lets through arrays of these pairs and of object, for which SetValue boxes each pair. An
        // array of DictionaryEntry is refused.
        if (!array.GetType().GetElementType()!.IsAssignableFrom(typeof(KeyValuePair<TKey, TValue>)))
        {
            throw new ArgumentException(
                $"ICollection type: KeyValuePair<{typeof(TKey).Name},{typeof(TValue).Name}> is not assignable from the array's element type"
            );
        }

        foreach (var pair in this)
            array.SetValue(pair, index++);
    }

    public Enumerator GetEnumerator() => new(keys, values);

    IEnumerator<KeyValuePair<TKey, TValue>> IEnumerable<KeyValuePair<TKey, TValue>>.GetEnumerator() => GetEnumerator();

    IEnumerator IEnumerable.GetEnumerator() => GetEnumerator();

    private static TKey Check(TKey key) => key is null ? throw new ArgumentNullException(nameof(key), "key is null") : key;

    private int PlaceOf(TKey key, string purpose)
    {
        // Should the list hold a key twice, the first place counts.
        var place = keys.IndexOf(key);
        return place >= 0
            ? place
            : throw new KeyNotFoundException($"Attempt to {purpose} a key {key} was attempted and not found");
    }

    private void CheckRoom(Array array, int index)
    {
        if (array is null)
            throw new ArgumentNullException(nameof(array), "array to copy to is null");
        if (index < 0)
            throw new ArgumentOutOfRangeException(nameof(index), "index is less than zero");
        // With length 5 and index 3 there is room for 2, so 3 entries are refused before anything
        // is copied. An index past the end makes the room negative and fails even for an empty
        // map.
        if (array.Length - index < Count)
        {
            throw new ArgumentException(
                "The number of elements in the source ICollection is greater than the available space from 'index' to the end of the destination 'array'"
            );
        }
    }

    /// <summary>Walks through both lists in step.</summary>
    public sealed class Enumerator : IEnumerator<KeyValuePair<TKey, TValue>>, IDictionaryEnumerator
    {
        // Untyped, because only so a list refuses to tell a current item where it has none.
        private readonly IEnumerator keys;
        private readonly IEnumerator values;

        /// <summary>
        /// Storing the lists' struct enumerators as IEnumerator boxes them, so MoveNext advances
        /// the one kept here and not a copy.
        /// </summary>
        internal Enumerator(List<TKey> keys, List<TValue> values) =>
            (this.keys, this.values) = (keys.GetEnumerator(), values.GetEnumerator());

        /// <summary>
        /// Throws InvalidOperationException before the first MoveNext and after the end.
        /// </summary>
        public KeyValuePair<TKey, TValue> Current => new((TKey)keys.Current!, (TValue)values.Current!);

        public DictionaryEntry Entry => new(Current.Key, Current.Value);

        object IDictionaryEnumerator.Key => Current.Key;

        object? IDictionaryEnumerator.Value => Current.Value;

        object IEnumerator.Current => Current;

        /// <summary>
        /// The single &amp; moves the second list even when the first has ended, so neither falls
        /// behind. With lists of unequal length the walk stops at the shorter.
        /// </summary>
        public bool MoveNext() => keys.MoveNext() & values.MoveNext();

        public void Reset()
        {
            keys.Reset();
            values.Reset();
        }

        public void Dispose() { }
    }
}
