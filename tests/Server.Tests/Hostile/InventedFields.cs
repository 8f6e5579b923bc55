using System.Collections;

namespace Vantor.Server.Tests;

/// <summary>The fields of a call that no test knows: whichever the server asks for is there, and is noted.</summary>
internal sealed class InventedFields(IReadOnlyDictionary<string, string> given) : IReadOnlyDictionary<string, string>
{
    private readonly Dictionary<string, string> values = new(given);

    public List<string> AskedFor { get; } = [];

    public IEnumerable<string> Keys => values.Keys;

    public IEnumerable<string> Values => values.Values;

    public int Count => values.Count;

    public string this[string key]
    {
        get
        {
            AskedFor.Add(key);
            values.TryAdd(key, HostileValues.LikelyText(key));
            return values[key];
        }
    }

    public bool ContainsKey(string key) => true;

    public bool TryGetValue(string key, out string value)
    {
        value = this[key];
        return true;
    }

    public IEnumerator<KeyValuePair<string, string>> GetEnumerator() => values.GetEnumerator();

    IEnumerator IEnumerable.GetEnumerator() => GetEnumerator();
}
